import type { TextSpace } from './textSpace.types';

/** Android draws no letter into the padding below: that room is a border that nobody sees. */
export const textSpace: TextSpace = (extra, { paddingTop, paddingBottom }) => ({
  paddingTop: paddingTop + extra.top,
  paddingBottom,
  borderBottomWidth: extra.bottom,
});
