import type { TextSpace } from './textSpace.types';

export const textSpace: TextSpace = (extra, { paddingTop, paddingBottom }) => ({
  paddingTop: paddingTop + extra.top,
  paddingBottom: paddingBottom + extra.bottom,
  borderBottomWidth: 0,
});
