import type { TextSpace } from './textSpace.types';

/** How far the deepest letters reach below the middle of their line. */
const DEPTH = 0.605;

/**
 * Phones set letters high in a low line, browsers in its middle: the same room, shared evenly. Below,
 * the letters need some of it as padding; the rest is a border, or a line that was cut off would show.
 */
export const textSpace: TextSpace = (extra, measures) => {
  const { fontSize, lineHeight, paddingTop, paddingBottom } = measures;
  const half = (extra.top + extra.bottom) / 2;
  const letters = Math.min(Math.max(fontSize * DEPTH - lineHeight / 2, 0), half);
  return {
    paddingTop: paddingTop + half,
    paddingBottom: paddingBottom + letters,
    borderBottomWidth: half - letters,
  };
};
