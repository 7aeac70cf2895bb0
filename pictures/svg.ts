import type { Spot } from './geometry';

/** A drawing is SVG markup in points. (0, 0) is the upper left corner of the picture. */
export type Drawing = string;

type Attributes = Record<string, string | number | undefined>;

/**
 * Creates a tag with its attributes: `el('path', { d, fill })`. `strokeWidth` becomes
 * `stroke-width`.
 */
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
  'preserveAspectRatio',
];
const dashed = (name: string) =>
  camelNames.includes(name) ? name : name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export const round = (value: number) => Math.round(value * 1000) / 1000;

/** The fill colour of a shape, or all its attributes. */
type Look = string | Attributes;
const shape = (tag: string, measures: Attributes, look: Look) =>
  el(tag, { ...measures, ...(typeof look === 'string' ? { fill: look } : look) });

export const path = (d: string, look: Look = {}) => shape('path', { d }, look);
export const rect = (x: number, y: number, width: number, height: number, look: Look = {}) =>
  shape('rect', { x, y, width, height }, look);
export const circle = (cx: number, cy: number, r: number, look: Look = {}) =>
  shape('circle', { cx, cy, r }, look);
export const ellipse = (cx: number, cy: number, rx: number, ry: number, look: Look = {}) =>
  shape('ellipse', { cx, cy, rx, ry }, look);
export const line = (x1: number, y1: number, x2: number, y2: number, attributes: Attributes = {}) =>
  el('line', { x1, y1, x2, y2, ...attributes });
/** A line along a path, with round ends and corners. */
export const stroke = (d: string, color: string, width = 4, attributes: Attributes = {}) =>
  path(d, {
    fill: 'none',
    stroke: color,
    strokeWidth: width,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    ...attributes,
  });
export const group = (attributes: Attributes, ...children: Drawing[]) =>
  el('g', attributes, ...children);

/** Moves a drawing, and turns and scales it around its point (0, 0). */
export const place = (
  drawing: Drawing,
  {
    at = [0, 0],
    x = at[0],
    y = at[1],
    scale = 1,
    scaleX = scale,
    turn = 0,
  }: { at?: Spot; x?: number; y?: number; scale?: number; scaleX?: number; turn?: number },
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
export type Stop = [offset: number, color: string, opacity?: number];

const stops = (list: Stop[]) =>
  list
    .map(([offset, stopColor, stopOpacity]) => el('stop', { offset, stopColor, stopOpacity }))
    .join('');

/** A gradient from top to bottom, or from left to right. */
export const linearPaint = (id: string, list: Stop[], turn = 90) =>
  el('linearGradient', { id, gradientTransform: `rotate(${turn} .5 .5)` }, stops(list));
/** A gradient from the middle outwards. */
export const radialPaint = (id: string, list: Stop[], attributes: Attributes = {}) =>
  el('radialGradient', { id, ...attributes }, stops(list));

/** Draws with a new gradient from top to bottom, or from left to right. */
export const withGradient = (
  list: Stop[],
  draw: (paint: string) => Drawing,
  { turn = 90 }: { turn?: number } = {},
): Drawing => {
  const id = `paint${++definitions}`;
  return linearPaint(id, list, turn) + draw(`url(#${id})`);
};

/** Draws with a new gradient from the middle outwards. */
export const withGlow = (list: Stop[], draw: (paint: string) => Drawing): Drawing => {
  const id = `paint${++definitions}`;
  return radialPaint(id, list) + draw(`url(#${id})`);
};

/** Shows only the part of `drawing` inside `shape`. */
export const clipped = (shape: Drawing, drawing: Drawing): Drawing => {
  const id = `clip${++definitions}`;
  return el('clipPath', { id }, shape) + group({ clipPath: `url(#${id})` }, drawing);
};

/** Fills `shape` with a repeated tile. */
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

/** Adds a shadow, so that the drawing looks slightly raised. */
export const raised = (
  drawing: Drawing,
  { blur = 2.4, down = 1.2, strength = 0.3, color = '#3b3020' } = {},
): Drawing => {
  const id = `shadow${++definitions}`;
  return (
    el(
      'filter',
      { id, x: '-20%', y: '-100%', width: '140%', height: '300%' },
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
