import type { TextSpace } from './textSpace.types';

/** Android cuts letters off at the bottom padding, so the space below is a transparent border. */
export const textSpace: TextSpace = (extra, { paddingTop, paddingBottom }) => ({
  paddingTop: paddingTop + extra.top,
  paddingBottom,
  borderBottomWidth: extra.bottom,
});
