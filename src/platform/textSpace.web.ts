import type { TextSpace } from './textSpace.types';

/** Phones set letters high in a low line, browsers in its middle: the same room, shared evenly. */
export const textSpace: TextSpace = ({ top, bottom }, paddingTop, paddingBottom) => ({
  paddingTop: paddingTop + (top + bottom) / 2,
  paddingBottom: paddingBottom + (top + bottom) / 2,
  borderBottomWidth: 0,
});
