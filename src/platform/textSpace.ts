import { PixelRatio } from 'react-native';

import type { TextSpace } from './textSpace.types';
import { typefaces } from './typefaces';

/** How high the letters of a font are with all their accents, as a part of the font size. */
const letterHeights: Partial<Record<string, number>> = {
  [typefaces.DomaineDisplay.Black]: 1.333,
  [typefaces.VeloraSpecial.Regular]: 1.333,
  Georgia: 1.136,
};

/**
 * iPhones draw letters that are higher than their line above it, instead of in its middle, so there
 * they need more space. If the box is too low by a millionth of a point, iPhones leave out the last
 * line, or shrink the text to 4 points. Whole pixels and a little more prevent that.
 */
export const textSpace: TextSpace = (extra, measures) => {
  const { fontFamily = '', fontSize, lineHeight, paddingTop, paddingBottom } = measures;
  const half = (extra.top + extra.bottom) / 2;
  const letters = fontSize * (letterHeights[fontFamily] ?? 1.2);
  const shift = Math.max(letters - lineHeight, 0) / 2;
  return {
    paddingTop: PixelRatio.roundToNearestPixel(paddingTop + half + shift),
    paddingBottom: PixelRatio.roundToNearestPixel(paddingBottom + half - shift) + 0.1,
    borderBottomWidth: 0,
  };
};
