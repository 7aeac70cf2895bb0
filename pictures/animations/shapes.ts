/*
 * Turns SVG markup into the nested shape lists of a vector animation. `toShapes` parses the text
 * into a tree and gathers the gradients by their id; only then does `convert` walk the tree,
 * because a fill may name a gradient from anywhere in it. Colours and line styles are handed down
 * from groups to their children, while transforms and opacity stay with the element that has them.
 * A drawn element becomes a group of its outlines, its paints and its transform, in that order.
 */
import type { Drawing } from '../svg';

import { pathPoints } from './pathPoints';

/** An item of a vector animation's shape list. */
export type Shape = Record<string, unknown>;

type Element = { tag: string; attributes: Record<string, string>; children: Element[] };

const short = (value: number) => Math.round(value * 1000) / 1000;
/**
 * A value that does not move: `a` is 0 and `k` holds the value itself, where an animated one has
 * `a: 1` and a list of keyframes.
 */
export const fixed = (value: number | number[]) => ({ a: 0, k: value });

/** Parses the markup that `svg.ts` creates. */
function parse(drawing: Drawing): Element[] {
  const top: Element = { tag: '', attributes: {}, children: [] };
  // The elements that are still open, innermost last. A new element becomes a child of the last
  // one.
  const open = [top];
  // Attributes must have double quotes. A tag written in another way does not match and is passed
  // over, as is text between tags.
  const tags = drawing.matchAll(/<(\/?)([a-zA-Z]+)((?:\s+[\w-]+="[^"]*")*)(\/?)>/g);
  for (const [, end, tag = '', written = '', alone] of tags) {
    // The name of the closing tag is not compared, so the markup has to be properly nested.
    if (end) {
      open.pop();
      continue;
    }
    const attributes = Object.fromEntries(
      [...written.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name = '', value = '']) => [
        name,
        value,
      ]),
    );
    const element = { tag, attributes, children: [] };
    open.at(-1)?.children.push(element);
    // A self-closing tag has no closing tag that would remove it from the stack again.
    if (!alone) open.push(element);
  }
  return top.children;
}

const rgb = (color: string) => {
  // Short colours are doubled digit by digit: #fc8 becomes #ffcc88, which gives [1, 0.8, 0.533].
  // Only hex colours can be read.
  const hex = color.length === 4 ? color.replace(/[0-9a-f]/gi, '$&$&') : color;
  return [1, 3, 5].map((start) => short(parseInt(hex.slice(start, start + 2), 16) / 255));
};

type Paints = Map<string, Element>;

/**
 * An SVG gradient is relative to the shape that it fills, so its points are calculated from the
 * shape's size.
 */
function gradient(paint: Element, opacity: number, [x, y, width, height]: Box): Shape {
  const stops = paint.children.map(({ attributes }) => ({
    at: Number(attributes['offset']),
    color: rgb(attributes['stop-color'] ?? '#000000'),
    opacity: Number(attributes['stop-opacity'] ?? 1),
  }));
  const middle = [x + width / 2, y + height / 2];
  // A radial gradient runs from the middle to the right edge, so its radius is half the width
  // whatever the height is.
  const round = paint.tag === 'radialGradient';
  const turn =
    (Number(/rotate\(([-\d.]+)/.exec(paint.attributes['gradientTransform'] ?? '')?.[1] ?? 0) *
      Math.PI) /
    180;
  // Half the way from start to end. In a box of 100 by 40 at (0, 0), a turn of 90 degrees runs
  // from (50, 0) to (50, 40), and no turn from (0, 20) to (100, 20).
  const reach = [(Math.cos(turn) * width) / 2, (Math.sin(turn) * height) / 2];
  const along = (side: number) =>
    middle.map((value, axis) => short(value + side * (reach[axis] ?? 0)));
  // The stops are one flat list: four numbers for each colour, then two for each opacity if a stop
  // is transparent. Two stops make 8 or 12 numbers, and `p` tells where the colours end.
  return {
    ty: 'gf',
    o: fixed(opacity * 100),
    r: 1,
    t: round ? 2 : 1,
    s: fixed(round ? middle.map(short) : along(-1)),
    e: fixed(round ? [short(x + width), short(y + height / 2)] : along(1)),
    g: {
      p: stops.length,
      k: fixed([
        ...stops.flatMap(({ at, color }) => [at, ...color]),
        ...(stops.some((stop) => stop.opacity < 1)
          ? stops.flatMap((stop) => [stop.at, stop.opacity])
          : []),
      ]),
    },
  };
}

type Box = [x: number, y: number, width: number, height: number];

/**
 * Paths count with their corners only, not with their handles. Rectangles and ellipses are stored
 * by middle and size, so their corners are worked out first.
 */
const boxOf = (shapes: Shape[]): Box => {
  const spots = shapes.flatMap((shape) => {
    if (shape['ty'] === 'sh') return (shape['ks'] as { k: { v: number[][] } }).k.v;
    const [x = 0, y = 0] = (shape['p'] as { k: number[] }).k;
    const [width = 0, height = 0] = (shape['s'] as { k: number[] }).k;
    return [
      [x - width / 2, y - height / 2],
      [x + width / 2, y + height / 2],
    ];
  });
  const side = (axis: number) => spots.map((spot) => spot[axis] ?? 0);
  const [left, top] = [Math.min(...side(0)), Math.min(...side(1))];
  return [left, top, Math.max(...side(0)) - left, Math.max(...side(1)) - top];
};

/**
 * The last case takes whatever is not a path, line or rectangle for a circle or ellipse, so
 * `convert` checks the tag against `drawn` before it calls this.
 */
function outlines({ tag, attributes }: Element): Shape[] {
  const number = (name: string) => Number(attributes[name] ?? 0);
  if (tag === 'path') {
    return pathPoints(attributes['d'] ?? '').map((points) => ({
      ty: 'sh',
      ks: { a: 0, k: points },
    }));
  }
  if (tag === 'line') {
    const [from, to] = [
      [number('x1'), number('y1')],
      [number('x2'), number('y2')],
    ];
    const still = [
      [0, 0],
      [0, 0],
    ];
    return [{ ty: 'sh', ks: { a: 0, k: { v: [from, to], i: still, o: still, c: false } } }];
  }
  if (tag === 'rect') {
    const [width, height] = [number('width'), number('height')];
    // SVG gives the upper left corner, an animation the middle: x 10 and width 40 make 30.
    const middle = [short(number('x') + width / 2), short(number('y') + height / 2)];
    return [
      { ty: 'rc', d: 1, p: fixed(middle), s: fixed([width, height]), r: fixed(number('rx')) },
    ];
  }
  const [rx, ry] = tag === 'circle' ? [number('r'), number('r')] : [number('rx'), number('ry')];
  return [
    {
      ty: 'el',
      d: 1,
      p: fixed([number('cx'), number('cy')]),
      s: fixed([short(rx * 2), short(ry * 2)]),
    },
  ];
}

/**
 * Line ends and line joins share one table, as their names do not clash.
 */
const caps: Record<string, number> = { butt: 1, miter: 1, round: 2, square: 3, bevel: 3 };

function paintsFor(style: Record<string, string>, shapes: Shape[], paints: Paints): Shape[] {
  const { fill = '#000000', stroke = 'none' } = style;
  const result: Shape[] = [];
  // The stroke comes before the fill because the first item is on top, and SVG paints strokes over
  // fills.
  if (stroke !== 'none') {
    result.push({
      ty: 'st',
      c: fixed(rgb(stroke)),
      o: fixed(Number(style['stroke-opacity'] ?? 1) * 100),
      w: fixed(Number(style['stroke-width'] ?? 1)),
      lc: caps[style['stroke-linecap'] ?? 'butt'],
      lj: caps[style['stroke-linejoin'] ?? 'miter'],
      ml: 4,
    });
  }
  if (fill !== 'none') {
    const opacity = Number(style['fill-opacity'] ?? 1);
    const named = paints.get(/url\(#(.+)\)/.exec(fill)?.[1] ?? '');
    result.push(
      named
        ? gradient(named, opacity, boxOf(shapes))
        : {
            ty: 'fl',
            c: fixed(rgb(fill)),
            o: fixed(opacity * 100),
            r: style['fill-rule'] === 'evenodd' ? 2 : 1,
          },
    );
  }
  return result;
}

/**
 * Each part is found by its name, so the order in the attribute is not kept: an animation scales
 * first, then turns, then moves. Numbers must be separated by single spaces, and shares become
 * percent, 0.62 to 62.
 */
function transform({ transform = '', opacity = '1' }: Record<string, string>): Shape {
  const values = (name: string, otherwise: number[]) =>
    new RegExp(`${name}\\(([^)]*)\\)`).exec(transform)?.[1]?.split(' ').map(Number) ?? otherwise;
  return {
    ty: 'tr',
    p: fixed(values('translate', [0, 0])),
    a: fixed([0, 0]),
    s: fixed(values('scale', [1, 1]).map((share) => short(share * 100))),
    r: fixed(values('rotate', [0])[0] ?? 0),
    o: fixed(Number(opacity) * 100),
  };
}

/**
 * Children must not inherit these, or they would be applied once by the group and again by each
 * child.
 */
const ownOnly = new Set(['transform', 'opacity']);
const drawn = new Set(['path', 'line', 'rect', 'circle', 'ellipse']);

function convert(element: Element, inherited: Record<string, string>, paints: Paints): Shape[] {
  const { tag, attributes, children } = element;
  // A group moves and fades as a whole; its colours apply to its children.
  const paintsOf = Object.entries(attributes).filter(([name]) => !ownOnly.has(name));
  const style = { ...inherited, ...Object.fromEntries(paintsOf) };
  if (drawn.has(tag)) {
    const shapes = outlines(element);
    return [
      { ty: 'gr', it: [...shapes, ...paintsFor(style, shapes, paints), transform(attributes)] },
    ];
  }
  // Definitions and other tags are dropped together with their children. Gradients still work, as
  // `toShapes` has collected them before.
  if (tag !== 'g') return [];
  const inner = children.flatMap((child) => convert(child, style, paints));
  // Without a transform or opacity the children join the surrounding list in drawing order, and
  // that list is reversed later. Reversing them here too would put them back in the wrong order.
  if (!attributes['transform'] && !attributes['opacity']) return inner;
  return [{ ty: 'gr', it: [...inner.reverse(), transform(attributes)] }];
}

/**
 * Converts a drawing to shapes of an animation; `style` adds attributes that the drawing leaves
 * out. The order is reversed, because an animation lists the top shape first and SVG lists it last.
 */
export function toShapes(drawing: Drawing, style: Record<string, string> = {}): Shape[] {
  const elements = parse(drawing);
  const paints: Paints = new Map();
  const collect = (element: Element) => {
    if (element.tag.endsWith('Gradient')) paints.set(element.attributes['id'] ?? '', element);
    element.children.forEach(collect);
  };
  elements.forEach(collect);
  return elements.flatMap((element) => convert(element, style, paints)).reverse();
}
