/*
 * Turns words into SVG outlines with the font files in `node_modules`. `letters` takes a parsed
 * font from `loaded` or reads it once, measures the glyphs, then draws them from left to right.
 */
import { readFileSync } from 'node:fs';
import { type Font, parse } from 'opentype.js';

import { type Drawing, group, path } from './svg';

const fonts = {
  display: 'playfair-display/900Black/PlayfairDisplay_900Black.ttf',
  serif: 'playfair-display/700Bold/PlayfairDisplay_700Bold.ttf',
  italic: 'playfair-display/700Bold_Italic/PlayfairDisplay_700Bold_Italic.ttf',
  condensed: 'barlow-condensed/700Bold/BarlowCondensed_700Bold.ttf',
};

const readFont = (file: string) => {
  // A Node Buffer can be a view into a larger shared ArrayBuffer; the copy's `buffer` holds just
  // this file.
  const { buffer } = new Uint8Array(
    readFileSync(`${__dirname}/../node_modules/@expo-google-fonts/${file}`),
  );
  return parse(buffer);
};
const loaded = new Map<string, Font>();

type LetterStyle = {
  x: number;
  y: number;
  size: number;
  font?: keyof typeof fonts;
  fill: string;
  /** Extra space between letters, in points. */
  spacing?: number;
};

/**
 * Draws a word as outlines, centred on `x`, with its baseline at `y`. So pictures need no installed
 * font.
 */
export const letters = (
  word: string,
  { x, y, size, font = 'display', fill, spacing = 0 }: LetterStyle,
): Drawing => {
  const face = loaded.get(font) ?? readFont(fonts[font]);
  loaded.set(font, face);
  const glyphs = [...word].map((letter) => face.charToGlyph(letter));
  const widths = glyphs.map(
    ({ advanceWidth = 0 }) => (advanceWidth * size) / face.unitsPerEm + spacing,
  );
  // The last letter's spacing is taken off before centring: two advances of 10 with spacing 2 give
  // 24 - 2 = 22, so drawing starts at x - 11.
  let left = x - (widths.reduce((sum, width) => sum + width, 0) - spacing) / 2;
  const drawn = glyphs.map((glyph, index) => {
    const outline = path(glyph.getPath(left, y, size).toPathData(3));
    left += widths[index] ?? 0;
    return outline;
  });
  return group({ fill }, ...drawn);
};
