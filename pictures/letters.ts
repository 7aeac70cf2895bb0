import { readFileSync } from 'node:fs';

import { round } from './svg';

const fonts = {
  display: 'playfair-display/900Black/PlayfairDisplay_900Black.ttf',
  serif: 'playfair-display/700Bold/PlayfairDisplay_700Bold.ttf',
  italic: 'playfair-display/700Bold_Italic/PlayfairDisplay_700Bold_Italic.ttf',
  condensed: 'barlow-condensed/700Bold/BarlowCondensed_700Bold.ttf',
};

type Glyph = { d: string; advance: number };

/** Reads outlines from a TrueType file, so that a picture's letters need no installed font. */
const readFont = (file: string) => {
  const data = readFileSync(`${__dirname}/../node_modules/@expo-google-fonts/${file}`);
  const tables = new Map<string, number>();
  for (let index = 0; index < data.readUInt16BE(4); index++) {
    const entry = 12 + index * 16;
    tables.set(data.toString('latin1', entry, entry + 4), data.readUInt32BE(entry + 8));
  }
  const at = (table: string) => tables.get(table) ?? 0;
  const unitsPerEm = data.readUInt16BE(at('head') + 18);
  const longOffsets = data.readInt16BE(at('head') + 50) === 1;
  const metrics = data.readUInt16BE(at('hhea') + 34);

  const glyphIndex = (code: number) => {
    const cmap = at('cmap');
    for (let index = 0; index < data.readUInt16BE(cmap + 2); index++) {
      const table = cmap + data.readUInt32BE(cmap + 8 + index * 8);
      if (data.readUInt16BE(table) !== 4) continue;
      const segments = data.readUInt16BE(table + 6);
      for (let segment = 0; segment < segments; segment += 2) {
        const end = data.readUInt16BE(table + 14 + segment);
        const startAt = table + 16 + segments + segment;
        const start = data.readUInt16BE(startAt);
        if (code < start || code > end) continue;
        const delta = data.readUInt16BE(startAt + segments);
        const rangeAt = startAt + 2 * segments;
        const range = data.readUInt16BE(rangeAt);
        if (range === 0) return (code + delta) & 0xffff;
        return (data.readUInt16BE(rangeAt + range + 2 * (code - start)) + delta) & 0xffff;
      }
    }
    return 0;
  };

  const outline = (glyph: number, dx = 0, dy = 0): string => {
    const offset = (index: number) =>
      longOffsets
        ? data.readUInt32BE(at('loca') + index * 4)
        : data.readUInt16BE(at('loca') + index * 2) * 2;
    if (offset(glyph) === offset(glyph + 1)) return '';
    let cursor = at('glyf') + offset(glyph);
    const contours = data.readInt16BE(cursor);
    cursor += 10;
    if (contours < 0) return composite(cursor, dx, dy);

    const ends = Array.from({ length: contours }, (_, index) =>
      data.readUInt16BE(cursor + index * 2),
    );
    cursor += contours * 2;
    cursor += 2 + data.readUInt16BE(cursor);
    const count = (ends.at(-1) ?? -1) + 1;
    const flags: number[] = [];
    while (flags.length < count) {
      const flag = data.readUInt8(cursor++);
      const repeats = flag & 8 ? data.readUInt8(cursor++) : 0;
      for (let repeat = 0; repeat <= repeats; repeat++) flags.push(flag);
    }
    const readAxis = (short: number, same: number) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & short) value += data.readUInt8(cursor++) * (flag & same ? 1 : -1);
        else if (!(flag & same)) {
          value += data.readInt16BE(cursor);
          cursor += 2;
        }
        return value;
      });
    };
    const xs = readAxis(2, 16);
    const ys = readAxis(4, 32);
    const points = flags.map((flag, index) => ({
      on: (flag & 1) === 1,
      x: (xs[index] ?? 0) + dx,
      y: -((ys[index] ?? 0) + dy),
    }));
    return ends
      .map((end, index) => contour(points.slice((ends[index - 1] ?? -1) + 1, end + 1)))
      .join('');
  };

  /** An accented letter is made of two others. */
  const composite = (start: number, dx: number, dy: number) => {
    let cursor = start;
    let d = '';
    for (;;) {
      const flags = data.readUInt16BE(cursor);
      const glyph = data.readUInt16BE(cursor + 2);
      const wide = flags & 1;
      const x = wide ? data.readInt16BE(cursor + 4) : data.readInt8(cursor + 4);
      const y = wide ? data.readInt16BE(cursor + 6) : data.readInt8(cursor + 5);
      d += outline(glyph, dx + x, dy + y);
      cursor += (wide ? 8 : 6) + (flags & 8 ? 2 : flags & 64 ? 4 : flags & 128 ? 8 : 0);
      if (!(flags & 32)) return d;
    }
  };

  const read = (letter: string): Glyph => {
    const glyph = glyphIndex(letter.codePointAt(0) ?? 0);
    const metric = at('hmtx') + Math.min(glyph, metrics - 1) * 4;
    return { d: outline(glyph), advance: data.readUInt16BE(metric) };
  };
  return { unitsPerEm, read };
};

type Point = { on: boolean; x: number; y: number };

/** Between two control points lies an unwritten point, half way. */
const contour = (points: Point[]) => {
  const middle = (a: Point, b: Point): Point => ({
    on: true,
    x: (a.x + b.x) / 2,
    y: (a.y + b.y) / 2,
  });
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return '';
  const start = first.on ? first : last.on ? last : middle(first, last);
  const write = ({ x, y }: Point) => `${round(x)} ${round(y)}`;
  let d = `M${write(start)}`;
  let control: Point | undefined;
  for (const point of [...points, start]) {
    if (point === start && !control && point === first) continue;
    if (control) {
      d += `Q${write(control)} ${write(point.on ? point : middle(control, point))}`;
      control = point.on ? undefined : point;
    } else if (point.on) d += `L${write(point)}`;
    else control = point;
  }
  return `${d}Z`;
};

const loaded = new Map<string, ReturnType<typeof readFont>>();

type LetterStyle = {
  x: number;
  y: number;
  size: number;
  font?: keyof typeof fonts;
  fill: string;
  /** Extra space between letters, in points. */
  spacing?: number;
  stretch?: number;
};

/** A word as outlines, centred on `x`, standing on `y`. */
export const letters = (
  word: string,
  { x, y, size, font = 'display', fill, spacing = 0, stretch = 1 }: LetterStyle,
) => {
  const face = loaded.get(font) ?? readFont(fonts[font]);
  loaded.set(font, face);
  const scale = size / face.unitsPerEm;
  const glyphs = [...word].map(face.read);
  const width =
    glyphs.reduce((sum, { advance }) => sum + advance * scale + spacing, -spacing) * stretch;
  let left = x - width / 2;
  const drawn = glyphs.map(({ d, advance }) => {
    const placed = `<path transform="translate(${round(left)} ${round(y)}) scale(${round(scale * stretch * 1e3) / 1e3} ${round(scale * 1e3) / 1e3})" d="${d}"/>`;
    left += (advance * scale + spacing) * stretch;
    return placed;
  });
  return `<g fill="${fill}">${drawn.join('')}</g>`;
};
