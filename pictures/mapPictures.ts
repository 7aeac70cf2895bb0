/*
 * Builds the pictures of the map, keyed by file path: pins, information signs, round category
 * signs and the location button. The `pins` table drives most of them, as one entry gives both an
 * inactive and an active picture. An entry with `activeFile` uses another name for the second, so
 * `stalls` gives 'map/pin-inactive-stalls' and 'map/pin-active-stall'.
 */
import { colors } from '../src/ui/theme/colors';

import { type PinSign, pin, sign, zulEmblem } from './badges';
import { iconAt } from './icons';
import { inks, mix } from './inks';
import { middle, row } from './picture';
import { circle, place, raised } from './svg';

const { identity } = colors;

/**
 * One colour per category, used by the pins and by the round signs alike: changing `ride`
 * recolours the ride and game pins and 'map/rides' together. The star pins take their red straight
 * from the palette.
 */
const kinds = {
  ride: mix(identity.darkRed, inks.black, 0.08),
  food: identity.shopButtonBronze,
  service: mix(identity.darkTurqouise, inks.black, 0.25),
  scene: mix(identity.vividViolet, inks.black, 0.12),
};

/** By the file name after "pin-inactive-" and "pin-active-". */
const pins: Record<string, PinSign & { activeFile?: string }> = {
  ride: { icon: 'roller-coaster', color: kinds.ride },
  game: { icon: 'target', color: kinds.ride },
  food: { icon: 'utensils', color: kinds.food },
  ice: { icon: 'ice-cream-cone', color: kinds.food },
  stalls: { icon: 'popcorn', color: kinds.food, activeFile: 'stall' },
  toilets: { icon: 'toilet', color: kinds.service },
  info: { icon: 'info', color: kinds.service },
  atm: { icon: 'banknote', color: kinds.service },
  recycle: { icon: 'recycle', color: kinds.service },
  entrance: { icon: 'door-open', color: kinds.service },
  lugage: { icon: 'luggage', color: kinds.service },
  tickets: { icon: 'ticket', color: kinds.service },
  shop: { icon: 'shopping-bag', color: kinds.scene },
  place: { icon: 'trees', color: kinds.scene },
  scene: { icon: 'drama', color: kinds.scene },
  star: { icon: 'star', color: identity.badRed },
  eventtoday: { icon: 'star', color: identity.badRed, word: 'I DAG' },
  'eventtoday-en': { icon: 'star', color: identity.badRed, word: 'TODAY' },
};

/**
 * File name on the left, key in `pins` on the right. Just icon and colour are taken from there. A
 * key that `pins` lacks raises no error but shows the info icon in the service colour.
 */
const informationPins = {
  bagage: 'lugage',
  scene: 'scene',
  information: 'info',
  atm: 'atm',
  recycle: 'recycle',
  ticket: 'tickets',
  toilet: 'toilets',
  entrance: 'entrance',
};

/**
 * The fixed entries come after the spread ones, so they would win if a table produced the same
 * path.
 */
export const mapPictures = {
  ...Object.fromEntries(
    Object.entries(pins).flatMap(([name, look]) => [
      [`map/pin-inactive-${name}`, row(44, 56, pin(look, false))],
      [`map/pin-active-${look.activeFile ?? name}`, row(44, 56, pin(look, true))],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(informationPins).map(([file, name]) => [
      `map/informationpins/${file}`,
      row(64, 64, sign(64, pins[name]?.icon ?? 'info', pins[name]?.color ?? kinds.service)),
    ]),
  ),
  'map/rides': row(35, 35, sign(35, 'ferris-wheel', kinds.ride)),
  'map/food': row(35, 35, sign(35, 'utensils', kinds.food)),
  'map/service': row(35, 35, sign(35, 'info', kinds.service)),
  'map/scenes': row(35, 35, sign(35, 'drama', kinds.scene)),
  'map/zul': row(
    35,
    35,
    middle(35, circle(0, 0, 17, inks.green) + zulEmblem(14, inks.goldBright, 16)),
  ),
  'map/returnToLocation': row(
    55,
    55,
    middle(
      55,
      raised(circle(0, -1, 23, inks.white), { blur: 1.4 }) +
        place(iconAt('locate-fixed', { size: 24 }), { y: -1 }),
    ),
  ),
};
