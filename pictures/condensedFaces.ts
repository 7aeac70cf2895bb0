// npx tsx pictures/condensedFaces.ts: creates the condensed fonts, with less space after the letter
// Ø.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const source = join(__dirname, '../node_modules/@expo-google-fonts/barlow-condensed');
const target = join(__dirname, '../assets/fonts');

const faces = ['400Regular', '400Regular_Italic', '500Medium', '700Bold', '700Bold_Italic'];

/** Latin letters, and the symbols that the park's texts use. */
const characters = [...Array(0x17f - 0x20).keys()]
  .map((index) => String.fromCharCode(index + 0x20))
  .concat([...'–—‘’‚“”„†•…‹›€™−→←×'])
  .join('');

function readTables(font: Buffer) {
  const tables = new Map<string, number>();
  for (let index = 0; index < font.readUInt16BE(4); index++) {
    const row = 12 + index * 16;
    tables.set(font.toString('latin1', row, row + 4), font.readUInt32BE(row + 8));
  }
  return (name: string) => {
    const start = tables.get(name);
    if (start === undefined) throw new Error(`The typeface has no table ${name}`);
    return start;
  };
}

/** The index of a character's glyph, read from the font's character map. */
function glyphOf(font: Buffer, cmap: number, character: string) {
  const code = character.charCodeAt(0);
  for (let index = 0; index < font.readUInt16BE(cmap + 2); index++) {
    const map = cmap + font.readUInt32BE(cmap + 8 + index * 8);
    if (font.readUInt16BE(map) !== 4) continue;
    const size = font.readUInt16BE(map + 6);
    for (let end = map + 14; end < map + 14 + size; end += 2) {
      if (font.readUInt16BE(end) < code) continue;
      const offset = end + 2 + 3 * size;
      const shift = font.readUInt16BE(end + 2 + 2 * size);
      const range = font.readUInt16BE(offset);
      if (range === 0) return (code + shift) & 0xffff;
      const first = font.readUInt16BE(end + 2 + size);
      return (font.readUInt16BE(offset + range + 2 * (code - first)) + shift) & 0xffff;
    }
  }
  throw new Error(`The typeface has no ${character}`);
}

/** The original font leaves a gap after Ø, a common letter in Danish titles. */
function closeGap(font: Buffer) {
  const table = readTables(font);
  const width = (character: string) => table('hmtx') + 4 * glyphOf(font, table('cmap'), character);
  font.writeUInt16BE(font.readUInt16BE(width('O')), width('Ø'));
  return font;
}

async function make() {
  mkdirSync(target, { recursive: true });
  for (const face of faces) {
    const name = `BarlowCondensed_${face}`;
    const font = closeGap(readFileSync(join(source, face, `${name}.ttf`)));
    for (const [format, ending] of [
      ['sfnt', 'ttf'],
      ['woff2', 'woff2'],
    ] as const) {
      const file = await subsetFont(font, characters, { targetFormat: format });
      writeFileSync(join(target, `${name}.${ending}`), file);
    }
  }
}

void make();
