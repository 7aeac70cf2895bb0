import { PixelRatio } from 'react-native';

import type { TextSpace } from './textSpace.types';

/**
 * Android shows what reaches out of the lines only if the box has exactly the height of the lines and
 * the padding, in pixels. React Native rounds a padding down, so it gets a little more.
 */
const toPixels = (space: number) => PixelRatio.roundToNearestPixel(space) + 0.000005;

export const textSpace: TextSpace = (extra, { paddingTop, paddingBottom }) => {
  const half = (extra.top + extra.bottom) / 2;
  return {
    paddingTop: toPixels(paddingTop + half),
    paddingBottom: toPixels(paddingBottom + half),
    borderBottomWidth: 0,
  };
};
