/** Small words for drawing: each gives a piece of SVG, and pictures are put together from them. */

/** The park's evening: greens of the trees, gold of the lanterns, and a few lights in between. */
export const ink = {
  night: '#0b1713',
  deep: '#11231c',
  tree: '#183228',
  leaf: '#24483a',
  moss: '#3b6350',
  mist: '#6f9380',
  brown: '#4f4431',
  copper: '#7b512a',
  bronze: '#89744f',
  gold: '#b9a372',
  light: '#dcd6bc',
  cream: '#fefdf0',
  glow: '#ffdf9a',
  red: '#b4574d',
  rose: '#d98f83',
  blue: '#6d999f',
  pale: '#a9c6c4',
} as const;

type Point = readonly [x: number, y: number];

const round = (value: number) => Math.round(value * 10) / 10;

export const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(r)}" fill="${fill}" ${more}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}" ${more}/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  corner = 0,
  more = '',
) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${corner}" fill="${fill}" ${more}/>`;

export const area = (d: string, fill: string, more = '') =>
  `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, stroke: string, width = 4, more = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const through = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}`;

/** The same piece elsewhere: moved, then turned around its own zero point, then scaled. */
export const at = (x: number, y: number, piece: string, turn = 0, scale: number | string = 1) =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${scale})">${piece}</g>`;

/** One piece for each number from 0 to `count` - 1. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

export const around = (x: number, y: number, r: number, degrees: number): Point => [
  x + r * Math.cos((degrees * Math.PI) / 180),
  y + r * Math.sin((degrees * Math.PI) / 180),
];

/** Steady chance: the same name gives the same picture at every start. */
export function chance(name: string) {
  let state = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, 7);
  return (from = 0, to = 1) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return from + (((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296) * (to - from);
  };
}
