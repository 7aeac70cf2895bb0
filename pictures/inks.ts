/*
 * Derives the colours that the drawings share from the app's palette. `mix` splits two colours
 * into red, green and blue with `channels`, blends them and joins the result into a hex string
 * again; `inks` is built with it once, when the module loads.
 */
import { colors } from '../src/ui/theme/colors';

/**
 * Needs `#` and six hex digits: '#ffc65c' gives 255, 198 and 92, while '#fff' would end in NaN.
 */
const channels = (hex: string) =>
  [1, 3, 5].map((start) => parseInt(hex.slice(start, start + 2), 16));

/** Mixes two colours; `share` is the part of `other`, from 0 to 1. */
export const mix = (color: string, other: string, share: number) => {
  const others = channels(other);
  const mixed = channels(color).map((value, index) =>
    Math.round(value + ((others[index] ?? 0) - value) * share),
  );
  // Padding keeps two digits per channel, so 5 becomes '05'.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};

const { identity } = colors;
/**
 * The base of moss, green, greenDeep and night, which add 35 to 84 percent black.
 */
const garden = mix(identity.rideDiamondGreen, identity.darkTurqouise, 0.45);

/**
 * The colours of the pictures: gold and lantern light on dark green and ivory, mixed from the app's
 * palette.
 */
export const inks = {
  white: '#ffffff',
  paper: identity.ivoryLight,
  ivory: identity.ivoryOld,
  sand: identity.ivoryDark,
  gold: identity.gold,
  goldPale: identity.goldLight,
  goldBright: mix(identity.gold, identity.ivoryBlackGold, 0.45),
  goldDeep: identity.goldBrown,
  brown: identity.brown,
  lantern: mix(identity.ivoryBlackGold, '#ffc65c', 0.55),
  flame: mix(identity.badOrange, '#ffc65c', 0.55),
  red: identity.dustyRed,
  redDeep: identity.darkRed,
  rose: mix(identity.dustyRed, identity.ivoryLight, 0.35),
  copper: identity.copper,
  leaf: identity.dustyGreen,
  moss: mix(garden, identity.black, 0.35),
  green: mix(garden, identity.black, 0.5),
  greenDeep: mix(garden, identity.black, 0.7),
  night: mix(garden, identity.black, 0.84),
  blue: identity.dustyBlue,
  turquoise: identity.dustyTurqouise,
  pale: mix(identity.dustyTurqouise, identity.ivoryLight, 0.45),
  skin: '#ecc7a2',
  grey: identity.grey4,
  greyDark: identity.shopButtonGrey,
  black: identity.black,
};
