import type { TextSpace } from './textSpace.types';

/** How far letters such as "g" reach below the middle of the line, as a part of the font size. */
const DESCENT = 0.605;

/**
 * Browsers centre the letters in the line; phones place them higher. So the extra space is divided
 * evenly. Below, only the part that the letters need is padding. The rest is a border, because a line
 * that was cut off would be visible in the padding.
 */
export const textSpace: TextSpace = (extra, measures) => {
  const { fontSize, lineHeight, paddingTop, paddingBottom } = measures;
  const half = (extra.top + extra.bottom) / 2;
  const letters = Math.min(Math.max(fontSize * DESCENT - lineHeight / 2, 0), half);
  const round = (space: number) => (measures.isTakenBack ? Math.ceil(space) : space);
  return {
    paddingTop: round(paddingTop + half),
    paddingBottom: round(paddingBottom + letters),
    borderBottomWidth: round(half - letters),
  };
};
