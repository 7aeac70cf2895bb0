import type { BuiltInTextId } from '@/core/language/textIds';

type WithKeywords = { keywords?: readonly string[] };
type Kind = { keyword: string; titleId: BuiltInTextId };

/**
 * Keywords that mark the kind of a place. A place can have several; the first match gives its
 * screen the title.
 */
export const placeKinds = {
  stall: { keyword: '{7C978BA3-82A7-4E40-BDFE-417948DBC053}', titleId: 'HeaderTitleLocationStall' },
  icecream: {
    keyword: '{2F9363BC-A673-439B-A643-FF867159B064}',
    titleId: 'HeaderTitleLocationIcecream',
  },
  shop: { keyword: '{B5979E4B-F527-4B8A-9A8A-0C03A7A47405}', titleId: 'HeaderTitleLocationStore' },
  scene: { keyword: '{CA549DD1-7471-4A8F-AF42-AC8FB6023DB0}', titleId: 'HeaderTitleLocationScene' },
  place: { keyword: '{8A23B1DE-CED2-433A-8160-2C065108E6CD}', titleId: 'HeaderTitleLocationPlace' },
  entry: { keyword: '{2CD1A63A-D5AB-4501-B788-540C97BE8136}', titleId: 'HeaderTitleLocationEntry' },
  ATM: { keyword: '{3E8A8688-2A82-4474-8FE1-F4B3DCC7919A}', titleId: 'HeaderTitleLocationAtm' },
  information: {
    keyword: '{3C55DD6D-233C-431A-89B2-E9741ED42BA4}',
    titleId: 'HeaderTitleLocationInformation',
  },
  tickets: {
    keyword: '{1644E7C0-D7B9-4C4E-8BAF-87A68FCC33B1}',
    titleId: 'HeaderTitleLocationTickets',
  },
  toilet: {
    keyword: '{F4266CA9-4FD4-424A-85E8-85608BBD1602}',
    titleId: 'HeaderTitleLocationRestroom',
  },
  recycling: {
    keyword: '{BAC7C5FD-5852-4001-BC65-4C3A34354FD7}',
    titleId: 'HeaderTitleLocationRecycling',
  },
  bagage: {
    keyword: '{CAC4A720-49E6-4F86-90C7-6F825098961B}',
    titleId: 'HeaderTitleLocationLuggage',
  },
} satisfies Record<string, Kind>;

export type PlaceKind = keyof typeof placeKinds;

export const isOfKind = (place: WithKeywords, kind: PlaceKind): boolean =>
  place.keywords?.includes(placeKinds[kind].keyword) ?? false;

/** The title of a location's screen, or "" if its kind is not known. */
export const getHeaderTitleForLocation = (location: WithKeywords): BuiltInTextId | '' =>
  Object.values<Kind>(placeKinds).find(({ keyword }) => location.keywords?.includes(keyword))
    ?.titleId ?? '';
