import { readFileSync } from 'node:fs';
import { parse } from 'opentype.js';
import { PixelRatio, Platform, type TextStyle } from 'react-native';

import { adjustFontValues, getHtmlSpace } from '@/ui/text/fontSpace';
import { DomaineDisplay, Georgia, HeroicCondensed } from '@/ui/theme/fonts';

// Phones cut off what reaches out of a text's box. If the box is too low by a millionth of a point,
// iPhones also leave out the last line, or shrink the text to 4 points. So these tests calculate the
// boxes with the same rounding as React Native.

const isAndroid = Platform.OS === 'android';
const densities = isAndroid ? [1.5, 1.75, 2, 2.25, 2.55, 2.625, 2.75, 3, 3.375, 3.5, 4] : [2, 3];

type Font = { ascent: number; descent: number; highest: number; lowest: number };

/** The measures of a font, as parts of the font size. */
function readFont(file: string): Font {
  const { buffer } = new Uint8Array(readFileSync(require.resolve(file)));
  const font = parse(buffer);
  const letters = [...'ÅÉÆØgjpqyQ(),;'].map((letter) => font.charToGlyph(letter).getMetrics());
  const part = (measure: number) => measure / font.unitsPerEm;
  return {
    ascent: part(font.ascender),
    descent: -part(font.descender),
    highest: part(Math.max(...letters.map(({ yMax }) => yMax))),
    lowest: -part(Math.min(...letters.map(({ yMin }) => yMin))),
  };
}

const google = '@expo-google-fonts';
const playfair = readFont(`${google}/playfair-display/900Black/PlayfairDisplay_900Black.ttf`);
const barlow = readFont('../assets/fonts/BarlowCondensed_700Bold.ttf');
const gelasio = readFont(`${google}/gelasio/700Bold_Italic/Gelasio_700Bold_Italic.ttf`);
// The Georgia of iPhones has the same letters in lower lines.
const georgia = isAndroid ? gelasio : { ...gelasio, ascent: 0.917, descent: 0.219 };

/** Yoga rounds the edges of a text to whole pixels. */
function roundEdge(edge: number, density: number, round: (pixels: number) => number) {
  const pixels = edge * density;
  const nearest = Math.round(pixels);
  const isWhole = Math.abs(pixels - nearest) < 0.0001;
  return Math.fround((isWhole ? nearest : round(pixels)) / density);
}

/** Where a phone draws the text in its box, in points from the upper edge of the box. */
function draw(style: TextStyle, font: Font, lines: number, top: number, density: number) {
  const number = (value: unknown) => Math.fround(value as number);
  const { fontSize = 0, lineHeight = 0 } = style;
  const above = number(style.paddingTop);
  const below = number(number(style.paddingBottom) + number(style.borderBottomWidth));
  const toPixels = (points: number) => Math.ceil(number(points * density));

  const line = isAndroid ? toPixels(lineHeight) / density : lineHeight;
  const text = line * lines;
  const wanted = number(number(toPixels(text) / density) + above + below);
  const isWhole = Math.abs(wanted * density - Math.round(wanted * density)) < 0.0001;
  const height =
    roundEdge(top + wanted, density, isWhole ? Math.floor : Math.ceil) -
    roundEdge(top, density, Math.floor);

  if (!isAndroid) {
    // Letters that are higher than their line stand on its lower edge. Others are centred.
    const free = Math.max(line - (font.ascent + font.descent) * fontSize, 0);
    const baseline = above + line - font.descent * fontSize - free / 2;
    return { height, line, baseline, missing: text - (height - above - below), end: height };
  }
  const size = toPixels(fontSize);
  const [ascent, descent] = [Math.round(font.ascent * size), Math.round(font.descent * size)];
  const [first, last] = [above, below].map((inset) => Math.floor(number(inset * density)));
  const baseline = first! + ascent + Math.ceil((toPixels(lineHeight) - ascent - descent) / 2);
  const missing = toPixels(lineHeight) * lines - (Math.round(height * density) - first! - last!);
  // If the room for the text has another height than the text, Android cuts at the padding.
  const end = missing ? height - last! / density : height;
  return { height, line, baseline: baseline / density, missing: missing / density, end };
}

test.each([
  [DomaineDisplay.Black, playfair],
  [HeroicCondensed.Bold, barlow],
  [Georgia.normal.fontFamily, georgia],
])('texts in %s fit into their boxes, and stand in the middle', (fontFamily, font) => {
  const faults = new Set<string>();
  const check = (style: TextStyle, lines: number, top: number, density: number) => {
    const { fontSize = 0, lineHeight } = style;
    const { height, line, baseline, missing, end } = draw(style, font, lines, top, density);
    const lastBaseline = baseline + line * (lines - 1);
    const middle = (baseline + lastBaseline - (font.ascent - font.descent) * fontSize) / 2;
    const found = {
      'the box is too low': missing > 0,
      'letters are cut off above': baseline < font.highest * fontSize,
      'letters are cut off below': lastBaseline + font.lowest * fontSize > end,
      'the text is not in the middle': Math.abs(middle - height / 2) > 1.2,
    };
    for (const [fault, isThere] of Object.entries(found))
      if (isThere) faults.add(`${fault}: ${fontSize}/${lineHeight}`);
  };
  for (const density of densities) {
    jest.spyOn(PixelRatio, 'get').mockReturnValue(density);
    for (let fontSize = 9; fontSize <= 42; fontSize += 1) {
      for (const lineHeight of [0.45, 0.95, 1, 1.1, 1.2, 1.4].map((part) => part * fontSize)) {
        const given = { fontFamily, fontSize, lineHeight };
        const styles = [adjustFontValues([given]), adjustFontValues([given], true)];
        if (lineHeight > fontSize) styles.push({ ...given, ...getHtmlSpace(given) });
        for (const style of styles)
          for (const top of [0, 0.37, 100 / 3, 1234.56])
            for (const lines of [1, 3]) check(style, lines, top, density);
      }
    }
  }
  expect([...faults]).toEqual([]);
});
