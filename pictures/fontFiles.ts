// npx tsx pictures/fontFiles.ts: creates the font files in assets/fonts with only the characters that
// the app needs.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { parse } from 'opentype.js';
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
const keepFeatures = ['calt', 'ccmp', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'rlig', 'lnum'];

/** Where the table with the widths of the letters starts. */
function widthsStart(font: Buffer) {
  for (let row = 12; row < 12 + 16 * font.readUInt16BE(4); row += 16)
    if (font.toString('latin1', row, row + 4) === 'hmtx') return font.readUInt32BE(row + 8);
  throw new Error('The font has no table of widths');
}

/** The condensed font leaves a gap after Ø, a common letter in Danish titles. */
function closeGap(font: Buffer) {
  const letters = parse(new Uint8Array(font).buffer);
  const start = widthsStart(font);
  const width = (letter: string) => start + 4 * letters.charToGlyphIndex(letter);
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
