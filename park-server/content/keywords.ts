import type { KeywordWire } from '../../src/features/park/places/placeWire';
import type { Both } from '../parkTypes';

import type { Asked } from './dataLists';

type Row = { id: string; label: Both };

const group = (parent: string, rows: Record<string, Row>) => ({ parent, rows });

/** Every ride has this keyword and that of its kind. */
export const RIDE_KINDS = '{83C73393-4DE3-434A-BCDB-9C46DF9ADE0E}';

/** The keywords of places. The app knows these ids. */
export const rideKinds = {
  kids: {
    id: '{DCA38AB5-3614-4B3A-BB87-65CBDEEC6DEB}',
    label: { da: 'For børn', en: 'For children' },
  },
  family: {
    id: '{86FEE747-BCE0-496F-8085-6E9094F4E1D9}',
    label: { da: 'For familien', en: 'For the family' },
  },
  wild: {
    id: '{6DEF5E94-2907-4E6D-AF3D-0BC771621D56}',
    label: { da: 'De vilde', en: 'Thrills' },
  },
} satisfies Record<string, Row>;

export const foodKinds = {
  restaurant: {
    id: '{893B9323-6B0E-4C65-AB70-FB44645F018C}',
    label: { da: 'Restaurant', en: 'Restaurant' },
  },
  bar: { id: '{86C98F45-EF8E-4A27-BA15-1F95C5435C27}', label: { da: 'Bar', en: 'Bar' } },
  cafe: { id: '{D9E0216D-8A0D-4419-9ACE-4EDC812650E3}', label: { da: 'Café', en: 'Café' } },
} satisfies Record<string, Row>;

export const kitchens = {
  danish: {
    id: '{842037ED-3449-47D8-8005-5DFC8D89BB41}',
    label: { da: 'Dansk', en: 'Danish' },
  },
  asian: {
    id: '{1A93FDF4-4260-431F-8847-873EDC32CC27}',
    label: { da: 'Asiatisk', en: 'Asian' },
  },
  french: {
    id: '{354E5EEB-F91A-49FC-8E65-5528076DF22F}',
    label: { da: 'Fransk', en: 'French' },
  },
  gourmet: {
    id: '{3261B67A-FB4D-484B-9A10-39877C121593}',
    label: { da: 'Gourmet', en: 'Gourmet' },
  },
  international: {
    id: '{E27995F1-1591-40B5-8587-1E2C54FACB2D}',
    label: { da: 'Internationalt', en: 'International' },
  },
  italian: {
    id: '{CD4AE36C-A218-4BCB-93F6-5DFC68BDAD53}',
    label: { da: 'Italiensk', en: 'Italian' },
  },
} satisfies Record<string, Row>;

export const services = {
  entry: {
    id: '{2CD1A63A-D5AB-4501-B788-540C97BE8136}',
    label: { da: 'Indgange', en: 'Entrances' },
  },
  toilet: {
    id: '{F4266CA9-4FD4-424A-85E8-85608BBD1602}',
    label: { da: 'Toiletter', en: 'Toilets' },
  },
  atm: {
    id: '{3E8A8688-2A82-4474-8FE1-F4B3DCC7919A}',
    label: { da: 'Kontantautomat', en: 'Cash machine' },
  },
  information: {
    id: '{3C55DD6D-233C-431A-89B2-E9741ED42BA4}',
    label: { da: 'Information', en: 'Information' },
  },
  tickets: {
    id: '{1644E7C0-D7B9-4C4E-8BAF-87A68FCC33B1}',
    label: { da: 'Kort og billetter', en: 'Tickets' },
  },
  luggage: {
    id: '{CAC4A720-49E6-4F86-90C7-6F825098961B}',
    label: { da: 'Bagage og hittegods', en: 'Luggage and lost property' },
  },
  recycling: {
    id: '{BAC7C5FD-5852-4001-BC65-4C3A34354FD7}',
    label: { da: 'Genbrugsbægre', en: 'Reusable cups' },
  },
} satisfies Record<string, Row>;

/** Kinds of places without a filter. */
export const placeKinds = {
  stall: {
    id: '{7C978BA3-82A7-4E40-BDFE-417948DBC053}',
    label: { da: 'Boder', en: 'Stalls' },
  },
  sweets: {
    id: '{2F9363BC-A673-439B-A643-FF867159B064}',
    label: { da: 'Is og slik', en: 'Ice cream and sweets' },
  },
  shop: {
    id: '{B5979E4B-F527-4B8A-9A8A-0C03A7A47405}',
    label: { da: 'Butikker', en: 'Shops' },
  },
  stage: {
    id: '{CA549DD1-7471-4A8F-AF42-AC8FB6023DB0}',
    label: { da: 'Scener', en: 'Stages' },
  },
  retreat: {
    id: '{8A23B1DE-CED2-433A-8160-2C065108E6CD}',
    label: { da: 'Skønne steder', en: 'Quiet corners' },
  },
} satisfies Record<string, Row>;

export const games = {
  game: { id: '{0DB0B8B6-6933-4384-AFDD-468629E6CA7E}', label: { da: 'Spil', en: 'Games' } },
} satisfies Record<string, Row>;

const groups = [
  group(RIDE_KINDS, rideKinds),
  group('{BF55811B-825A-499A-A042-542C3C5540EF}', { ...foodKinds, ...kitchens }),
  group('{40C34C47-BD7B-49AD-8C05-77F7DE859B30}', services),
  group('{9C074869-FC9D-4918-B26B-D3B8237EEFD0}', { ...games, ...placeKinds }),
];

export const keywords = ({ language }: Asked): KeywordWire[] =>
  groups.flatMap(({ parent, rows }) =>
    Object.values(rows).map(({ id, label }) => ({
      Id: id,
      Label: label[language],
      Parent: parent,
    })),
  );
