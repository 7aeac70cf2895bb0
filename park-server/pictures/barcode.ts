import { rect } from '../../pictures/svg';
import type { Park } from '../createPark';
import type { ParkAnswer } from '../parkTypes';

/** Widths of bars and gaps in Code 128, by value. */
const WIDTHS =
  '212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212 112232 122132 122231 113222 123122 123221 223211 221132 221231 213212 223112 312131 311222 321122 321221 312212 322112 322211 212123 212321 232121 111323 131123 131321 112313 132113 132311 211313 231113 231311 112133 112331 132131 113123 113321 133121 313121 211331 231131 213113 213311 213131 311123 311321 331121 312113 312311 332111 314111 221411 431111 111224 111422 121124 121421 141122 141221 112214 112412 122114 122411 142112 142211 241211 221114 413111 241112 134111 111242 121142 121241 114212 124112 124211 411212 421112 421211 212141 214121 412121 111143 111341 131141 114113 114311 411113 411311 113141 114131 311141 411131 211412 211214 211232'.split(
    ' ',
  );
/** Start codes of two character sets: one has letters, the other has two digits in each symbol. */
const LETTERS = 104;
const DIGITS = 105;
const STOP = '2331112';

/** The white margin. It must be at least ten times as wide as the thinnest bar. */
const MARGIN = 12;
const HEIGHT = 42;

/** Draws a Code 128 barcode in black on white, with its margin. */
function drawBarcode(text: string): string {
  const isNumber = /^(\d\d)+$/.test(text);
  const start = isNumber ? DIGITS : LETTERS;
  const values = isNumber
    ? (text.match(/../g) ?? []).map(Number)
    : [...text].map((letter) => letter.charCodeAt(0) - 32);
  const check = values.reduce((sum, value, index) => sum + value * (index + 1), start) % 103;
  const widths = [start, ...values, check].map((value) => WIDTHS[value] ?? '').join('') + STOP;
  let x = MARGIN;
  const bars = [...widths].map((digit, index) => {
    const width = Number(digit);
    const bar = index % 2 === 0 ? rect(x, 0, width, HEIGHT, '#000') : '';
    x += width;
    return bar;
  });
  const width = x + MARGIN;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${HEIGHT}" width="${width * 8}" height="${HEIGHT * 8}" shape-rendering="crispEdges">${rect(0, 0, width, HEIGHT, '#fff')}${bars.join('')}</svg>`;
}

/** Answers with the barcode of a text: as PNG if possible, because not all phones show SVG. */
export async function answerBarcode(
  text: string,
  { toBitmap }: Pick<Park, 'toBitmap'>,
): Promise<ParkAnswer> {
  const svg = drawBarcode(text);
  return {
    status: 200,
    headers: {
      'cache-control': 'public, max-age=86400',
      'content-type': toBitmap ? 'image/png' : 'image/svg+xml',
    },
    body: toBitmap ? await toBitmap(svg) : svg,
  };
}
