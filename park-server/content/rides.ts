import type { RideWire } from '../../src/features/park/places/placeWire';
import type { Both } from '../parkTypes';
import { priceText } from '../wording';

import type { Asked } from './dataLists';
import { games, RIDE_KINDS, rideKinds } from './keywords';
import { openingPeriods } from './openingPeriods';
import { page } from './page';
import { rideRows, type RideRow } from './rideRows';

const PARK_HOURS = '10.00-22.30';

const words = {
  age: { da: 'Fra {n} år', en: 'From {n} years' },
  allAges: { da: 'Alle aldre', en: 'All ages' },
  height: { da: 'Mindst {n} cm', en: 'At least {n} cm' },
  heightWithAdult: {
    da: '{n} cm sammen med en voksen',
    en: '{n} cm together with an adult',
  },
  anyHeight: { da: 'Ingen højdekrav', en: 'No height limit' },
  free: { da: 'Gratis', en: 'Free' },
  opened: { da: 'Åbnet', en: 'Opened' },
  minutes: { da: 'Varighed', en: 'Duration' },
  minutesValue: { da: '{n} min.', en: '{n} min' },
  speed: { da: 'Topfart', en: 'Top speed' },
  speedValue: { da: '{n} km/t', en: '{n} km/h' },
  tallness: { da: 'Højde', en: 'Height' },
  story: { da: 'Historie', en: 'History' },
  withAdult: {
    da: 'Børn under 8 år kører sammen med en voksen.',
    en: 'Children under 8 ride with an adult.',
  },
  health: {
    da: 'Kør ikke med, hvis du er gravid eller har ondt i ryg, nakke eller hjerte.',
    en: 'Please do not ride if you are pregnant or have trouble with your back, neck or heart.',
  },
} satisfies Record<string, Both>;

function facts(row: RideRow, say: (text: Both, n?: number) => string) {
  const rows: [Both, string][] = [
    [words.opened, String(row.opened)],
    [words.minutes, say(words.minutesValue, row.minutes)],
    [words.speed, row.speed ? say(words.speedValue, row.speed) : ''],
    [words.tallness, row.tallness ? `${row.tallness} m` : ''],
    [words.story, row.story ? say(row.story) : ''],
  ];
  return rows.filter(([, value]) => value).map(([label, Value]) => ({ Label: say(label), Value }));
}

function height(row: RideRow, say: (text: Both, n?: number) => string) {
  if (!row.height) return say(words.anyHeight);
  const alone = say(words.height, row.height);
  // The editors separate two rules like this.
  return row.heightWithAdult
    ? `${alone} <br> ${say(words.heightWithAdult, row.heightWithAdult)}`
    : alone;
}

export const rides = (asked: Asked): RideWire[] => {
  const { language } = asked;
  const say = (text: Both, n?: number) => text[language].replace('{n}', String(n));
  return rideRows.map((row) => {
    const kinds = row.kind === 'game' ? [games.game.id] : [RIDE_KINDS, rideKinds[row.kind].id];
    const notes = [row.age && row.age < 8 && words.withAdult, row.health && words.health];
    return {
      ...page(row, language, kinds),
      AccessAge: row.age ? say(words.age, row.age) : say(words.allAges),
      AccessAgeValue: row.age ?? 0,
      AccessHealthInformation: row.health ?? false,
      AccessMinHeight: height(row, say),
      AccessMinHeightValue: row.height ?? 0,
      AccessNotes: notes.flatMap((note) => (note ? [say(note)] : [])).join('<br>') || null,
      AccessPrice: row.price ? priceText(row.price, language) : say(words.free),
      AccessPriceValue: row.price,
      AccessWheelChair: row.wheelChair ?? false,
      IsGame: row.kind === 'game',
      RideActionRate: row.action,
      RideSpeedRate: row.pace,
      Facts: facts(row, say),
      IsActive: true,
      BookMinutesBeforeClose: 15,
      OpeningHoursPeriods: openingPeriods({ hours: PARK_HOURS, ...row }, asked),
      BarcodeScannerDisabled: row.hasNoScanner ?? false,
    };
  });
};
