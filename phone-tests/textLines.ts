import { readFileSync } from 'node:fs';
import { type Font, type Glyph, parse } from 'opentype.js';
import { Platform, StyleSheet, type TextStyle } from 'react-native';

/** A native view, as React's test renderer stores it. */
export type NativeView = {
  type: string;
  props: Record<string, unknown>;
  children: (NativeView | { type?: undefined; props?: undefined; text: string })[];
  /** React's own record of the view. */
  internalInstanceHandle?: unknown;
};

/** A part of a text that has one style. */
export type Run = {
  text: string;
  font: Font;
  size: number;
  style: TextStyle;
  /** The size of a view within the text. */
  view?: { width: number; height: number };
};

type Line = {
  pieces: { text: string; run: Run; x: number }[];
  width: number;
  height: number;
  baseline: number;
};

type Lines = {
  lines: Line[];
  width: number;
  height: number;
  /** 1, or less if the letters had to shrink. */
  scale: number;
  /** What is wrong with the text. */
  fault?: 'cut' | 'broken within a word';
};

const barlow = (face: string) => `../assets/fonts/BarlowCondensed_${face}.ttf`;
const google = (name: string, face: string) =>
  `../node_modules/@expo-google-fonts/${name.toLowerCase()}/${face}/${name.replace('-D', 'D')}_${face}.ttf`;
const files: [name: RegExp, file: string][] = [
  [/^(DomaineDisplay.*Italic|velora)$/, google('Playfair-Display', '900Black_Italic')],
  [/^DomaineDisplay/, google('Playfair-Display', '900Black')],
  [/^HeroicCondensed.BoldOblique/, barlow('700Bold_Italic')],
  [/^HeroicCondensed.Bold/, barlow('700Bold')],
  [/^HeroicCondensed.Medium/, barlow('500Medium')],
  [/^HeroicCondensed.RegularOblique/, barlow('400Regular_Italic')],
  [/^HeroicCondensed/, barlow('400Regular')],
  [/bold.*italic/i, google('Gelasio', '700Bold_Italic')],
  [/bold/i, google('Gelasio', '700Bold')],
  [/italic/i, google('Gelasio', '400Regular_Italic')],
  [/^/, google('Gelasio', '400Regular')],
];

const fonts = new Map<string, Font>();

/** Also draws texts in the phone's own font, which this computer does not have. */
function fontOf({ fontFamily = '', fontWeight, fontStyle }: TextStyle) {
  // iPhones choose the weight and style of Georgia separately.
  const name = fontFamily === 'Georgia' ? `Georgia${fontWeight}${fontStyle}` : fontFamily;
  const file = files.find(([pattern]) => pattern.test(name))?.[1] ?? '';
  const font =
    fonts.get(file) ?? parse(new Uint8Array(readFileSync(`${__dirname}/${file}`)).buffer);
  fonts.set(file, font);
  return font;
}

const casings: Partial<Record<string, (text: string) => string>> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
};

function runsOf(
  { children }: Pick<NativeView, 'children'>,
  style: TextStyle,
  scale: number,
): Run[] {
  return children.flatMap((child) => {
    if (child.type === 'Text')
      return runsOf(
        child,
        { ...style, ...StyleSheet.flatten(child.props.style as TextStyle) },
        scale,
      );
    const size = (style.fontSize ?? 14) * scale;
    const run = { style, size, font: fontOf(style) };
    if (child.type === undefined)
      return { ...run, text: casings[style.textTransform ?? '']?.(child.text) ?? child.text };
    const { width = 0, height = 0 } = StyleSheet.flatten(child.props.style as Run['view']) ?? {};
    return { ...run, text: '\uFFFC', view: { width, height } };
  });
}

type Letter = { glyph: Glyph; x: number };

/** Places the letters of a text beside each other. */
export function placeLetters(text: string, { font, size, style }: Run) {
  const letters: Letter[] = [];
  let width = 0;
  for (const letter of text.replace(/[\n\u00AD\u200B]/g, '')) {
    const glyph = font.charToGlyph(letter);
    const last = letters.at(-1)?.glyph;
    if (last) width += (font.getKerningValue(last, glyph) * size) / font.unitsPerEm;
    letters.push({ glyph, x: width });
    width += ((glyph.advanceWidth ?? 0) * size) / font.unitsPerEm + (style.letterSpacing ?? 0);
  }
  return { letters, width };
}

const widthOf = (text: string, run: Run) => run.view?.width ?? placeLetters(text, run).width;

/** Words with the space or hyphen after them. A word can consist of parts with different styles. */
function wordsOf(runs: Run[]) {
  const words: { text: string; run: Run }[][] = [[]];
  for (const run of runs)
    for (const text of run.text.split(/(?<=[\n\t \-–—\u00AD\u200B])|(?=\n)/)) {
      words.at(-1)?.push({ text, run });
      if (/[\n\t \-–—\u00AD\u200B]$/.test(text)) words.push([]);
    }
  return words.filter((word) => word.length > 0);
}

function breakText(runs: Run[], room: number, maxLines: number): Lines {
  let line: Line = { pieces: [], width: 0, height: 0, baseline: 0 };
  let lines = [line];
  let fault: Lines['fault'];
  const startLine = () => lines.push((line = { pieces: [], width: 0, height: 0, baseline: 0 }));
  const fits = (width: number) => !line.width || !width || line.width + width <= room + 0.01;
  const add = (text: string, run: Run) => {
    const last = line.pieces.at(-1);
    if (last?.run === run) last.text += text;
    else line.pieces.push({ text, run, x: line.width });
    line.width += widthOf(text, run);
  };
  for (const word of wordsOf(runs)) {
    const width = word.reduce((sum, { text, run }) => sum + widthOf(text.trimEnd(), run), 0);
    if (!fits(width)) startLine();
    for (const { text, run } of word) {
      if (width <= room + 0.01) add(text, run);
      else {
        fault = 'broken within a word';
        for (const letter of text) {
          if (!fits(widthOf(letter, run))) startLine();
          add(letter, run);
        }
      }
      if (text.endsWith('\n')) startLine();
    }
  }
  if (maxLines && lines.length > maxLines) {
    fault = 'cut';
    lines = lines.slice(0, maxLines);
    const last = lines.at(-1)?.pieces.at(-1);
    if (last) {
      const end = () => `${last.text.trimEnd()}…`;
      while (last.text && last.x + widthOf(end(), last.run) > room)
        last.text = last.text.slice(0, -1);
      last.text = end();
    }
  }
  let height = 0;
  for (const one of lines) {
    const parts = one.pieces.length > 0 ? one.pieces.map(({ run }) => run) : runs.slice(-1);
    const highest = (measure: (run: Run) => number) => Math.max(0, ...parts.map(measure));
    const scaled = (run: Run) => run.size / run.font.unitsPerEm;
    const ascent = highest((run) => run.view?.height ?? run.font.ascender * scaled(run));
    const descent = highest((run) => -run.font.descender * scaled(run));
    one.height = highest(({ style }) => style.lineHeight ?? 0) || ascent + descent;
    // Letters are in the middle of their line. On iPhones they do not reach out below it.
    const space = (one.height - ascent - descent) / 2;
    one.baseline =
      height + one.height - descent - (Platform.OS === 'ios' ? Math.max(0, space) : space);
    height += one.height;
    // Spaces at the end of a line do not count, except in the last one.
    const last = one.pieces.at(-1);
    if (last && (one !== lines.at(-1) || one.width > room || fault === 'cut'))
      one.width = last.x + widthOf(last.text.trimEnd(), last.run);
  }
  return { lines, fault, height, width: Math.max(...lines.map(({ width }) => width)), scale: 1 };
}

/**
 * Breaks a text into lines. With `adjustsFontSizeToFit` it gets the largest letters that fit. Phones do
 * not shrink a text because a word breaks.
 */
export function layOutText(view: NativeView, room: number, height = Infinity): Lines {
  const { adjustsFontSizeToFit, minimumFontScale, numberOfLines } = view.props;
  const style = StyleSheet.flatten(view.props.style as TextStyle) ?? {};
  const smallest = adjustsFontSizeToFit ? Number(minimumFontScale ?? 0.3) : 1;
  for (let scale = 1; ; scale -= 0.02) {
    const found = breakText(runsOf(view, style, scale), room, Number(numberOfLines ?? 0));
    if ((found.fault !== 'cut' && found.height <= height + 0.5) || scale - 0.02 < smallest)
      return { ...found, scale };
  }
}
