// npx tsx pictures/fontFiles.ts: creates the font files in assets/fonts with only the characters that
// the app needs.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import subsetFont from 'subset-font';

const source = join(__dirname, '../node_modules/@expo-google-fonts');
const target = join(__dirname, '../assets/fonts');

const condensed = [
  'barlow-condensed/400Regular/BarlowCondensed_400Regular',
  'barlow-condensed/400Regular_Italic/BarlowCondensed_400Regular_Italic',
  'barlow-condensed/500Medium/BarlowCondensed_500Medium',
  'barlow-condensed/700Bold/BarlowCondensed_700Bold',
  'barlow-condensed/700Bold_Italic/BarlowCondensed_700Bold_Italic',
];

/** Phones use the complete fonts from the package. */
const onlyForBrowsers = [
  'gelasio/400Regular/Gelasio_400Regular',
  'gelasio/400Regular_Italic/Gelasio_400Regular_Italic',
  'gelasio/700Bold/Gelasio_700Bold',
  'gelasio/700Bold_Italic/Gelasio_700Bold_Italic',
  'playfair-display/900Black/PlayfairDisplay_900Black',
  'playfair-display/900Black_Italic/PlayfairDisplay_900Black_Italic',
];

/** Latin letters, and the symbols that the park's texts may use. */
const characters = [...Array(0x17f - 0x20).keys()]
  .map((index) => String.fromCharCode(index + 0x20))
  .concat([...'–—‘’‚“”„†•…‹›€™−→←×↑↓′″⁄∕ʻʼˆ˚˜\u2002\u2009\u200b'])
  .join('');

/** What browsers and phones apply to every text, and `lining-nums`, which the app asks for. */
const keepFeatures = [...['calt', 'ccmp', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'rlig'], 'lnum'];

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

/** The condensed font leaves a gap after Ø, a common letter in Danish titles. */
function closeGap(font: Buffer) {
  const table = readTables(font);
  const width = (character: string) => table('hmtx') + 4 * glyphOf(font, table('cmap'), character);
  font.writeUInt16BE(font.readUInt16BE(width('O')), width('Ø'));
  return font;
}

async function make(font: Buffer, name: string, format: 'ttf' | 'woff2') {
  const targetFormat: 'sfnt' | 'woff2' = format === 'ttf' ? 'sfnt' : format;
  // In the call itself, `keepFeatures` would not compile: the package's types do not know it.
  const options = { targetFormat, keepFeatures };
  const file = await subsetFont(font, characters, options);
  writeFileSync(join(target, `${basename(name)}.${format}`), file);
}

async function makeAll() {
  mkdirSync(target, { recursive: true });
  const read = (name: string) => readFileSync(join(source, `${name}.ttf`));
  for (const name of condensed) {
    await make(closeGap(read(name)), name, 'ttf');
    await make(closeGap(read(name)), name, 'woff2');
  }
  for (const name of onlyForBrowsers) await make(read(name), name, 'woff2');
}

void makeAll();
