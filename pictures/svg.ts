/** A drawing is SVG markup in points; (0, 0) is the picture's upper left corner. */
export type Drawing = string;

type Attributes = Record<string, string | number | undefined>;

/** `el('path', { d, fill })`: a tag with its attributes, `strokeWidth` written as `stroke-width`. */
export const el = (tag: string, attributes: Attributes = {}, ...children: Drawing[]): Drawing => {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(
      ([name, value]) => ` ${dashed(name)}="${typeof value === 'number' ? round(value) : value}"`,
    )
    .join('');
  return `<${tag}${written}>${children.join('')}</${tag}>`;
};

const camelNames = [
  'viewBox',
  'gradientUnits',
  'gradientTransform',
  'patternUnits',
  'patternTransform',
  'linearGradient',
  'clipPathUnits',
  'stdDeviation',
];
const dashed = (name: string) =>
  camelNames.includes(name) ? name : name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export const round = (value: number) => Math.round(value * 1000) / 1000;

export const path = (d: string, attributes: Attributes = {}) => el('path', { d, ...attributes });
export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  attributes: Attributes = {},
) => el('rect', { x, y, width, height, ...attributes });
export const circle = (cx: number, cy: number, r: number, attributes: Attributes = {}) =>
  el('circle', { cx, cy, r, ...attributes });
export const ellipse = (
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  attributes: Attributes = {},
) => el('ellipse', { cx, cy, rx, ry, ...attributes });
export const line = (x1: number, y1: number, x2: number, y2: number, attributes: Attributes = {}) =>
  el('line', { x1, y1, x2, y2, ...attributes });
export const group = (attributes: Attributes, ...children: Drawing[]) =>
  el('g', attributes, ...children);

/** Moves, then turns and scales around the drawing's own (0, 0). */
export const place = (
  drawing: Drawing,
  {
    x = 0,
    y = 0,
    scale = 1,
    scaleX = scale,
    turn = 0,
  }: { x?: number; y?: number; scale?: number; scaleX?: number; turn?: number },
) =>
  group(
    {
      transform: `translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${round(scaleX)} ${round(scale)})`,
    },
    drawing,
  );

export const times = (count: number, draw: (index: number) => Drawing) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

let definitions = 0;
type Stop = [offset: number, color: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(([offset, stopColor, stopOpacity]) => el('stop', { offset, stopColor, stopOpacity }))
    .join('');

/** Draws with a paint from top to bottom (or left to right) of what it fills. */
export const withGradient = (
  list: Stop[],
  draw: (paint: string) => Drawing,
  { turn = 90 }: { turn?: number } = {},
): Drawing => {
  const id = `paint${++definitions}`;
  return (
    el('linearGradient', { id, gradientTransform: `rotate(${turn} .5 .5)` }, stops(list)) +
    draw(`url(#${id})`)
  );
};

/** Draws with a paint that spreads from the middle of what it fills. */
export const withGlow = (list: Stop[], draw: (paint: string) => Drawing): Drawing => {
  const id = `paint${++definitions}`;
  return el('radialGradient', { id }, stops(list)) + draw(`url(#${id})`);
};

/** Shows of `drawing` what lies inside `shape`. */
export const clipped = (shape: Drawing, drawing: Drawing): Drawing => {
  const id = `clip${++definitions}`;
  return el('clipPath', { id }, shape) + group({ clipPath: `url(#${id})` }, drawing);
};

/** Fills `shape` (drawn with the given paint) with a repeated tile. */
export const withTiles = (
  { width, height, turn = 0 }: { width: number; height: number; turn?: number },
  tile: Drawing,
  draw: (paint: string) => Drawing,
): Drawing => {
  const id = `tile${++definitions}`;
  return (
    el(
      'pattern',
      { id, width, height, patternUnits: 'userSpaceOnUse', patternTransform: `rotate(${turn})` },
      tile,
    ) + draw(`url(#${id})`)
  );
};

/** Lets a drawing stand a little above its ground. */
export const raised = (
  drawing: Drawing,
  { blur = 2.4, down = 1.2, strength = 0.3, color = '#3b3020' } = {},
): Drawing => {
  const id = `shadow${++definitions}`;
  return (
    el(
      'filter',
      { id, x: '-20%', y: '-20%', width: '140%', height: '150%' },
      el('feDropShadow', {
        dx: 0,
        dy: down,
        stdDeviation: blur,
        floodColor: color,
        floodOpacity: strength,
      }),
    ) + group({ filter: `url(#${id})` }, drawing)
  );
};
