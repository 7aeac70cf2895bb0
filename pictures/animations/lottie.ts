import type { Drawing } from '../svg';

import { fixed, type Shape, toShapes } from './shapes';

type Value = number | number[];
/** A fixed value, or keyframes: `[[0, 0], [20, 100]]` moves from 0 to 100 in twenty frames. */
type Motion<V extends Value = Value> =
  | V
  | { stops: [frame: number, value: V][]; ease?: keyof typeof eases };

const eases = {
  soft: [0.42, 0, 0.4, 1],
  /** Starts fast and slows down at the end. */
  out: [0.16, 0.6, 0.3, 1],
  even: [0.33, 0.33, 0.67, 0.67],
} as const;

export const along = <V extends Value>(
  stops: [frame: number, value: V][],
  ease?: keyof typeof eases,
): Motion<V> => ({ stops, ease });

function animated(motion: Motion): Shape {
  if (typeof motion === 'number' || Array.isArray(motion)) return fixed(motion);
  const [x1, y1, x2, y2] = eases[motion.ease ?? 'soft'];
  return {
    a: 1,
    k: motion.stops.map(([t, value], index) => ({
      t,
      s: Array.isArray(value) ? value : [value],
      ...(index < motion.stops.length - 1 && { o: { x: [x1], y: [y1] }, i: { x: [x2], y: [y2] } }),
    })),
  };
}

export type Layer = Shape;

type LayerMotion = {
  opacity?: Motion<number>;
  x?: number;
  y?: number;
  /** The position, in place of `x` and `y`, for layers that move. */
  at?: Motion<number[]>;
  /** In percent. */
  scale?: Motion<number>;
  turn?: Motion<number>;
  /** How much of the lines' length is drawn, in percent. */
  drawn?: Motion<number>;
  drawnFrom?: Motion<number>;
};

const both = (motion: Motion<number>): Motion<number[]> =>
  typeof motion === 'number'
    ? [motion, motion]
    : { ...motion, stops: motion.stops.map(([frame, value]) => [frame, [value, value]]) };

/** A layer that turns and scales around its point (0, 0). */
export const layer = (
  drawing: Drawing,
  {
    opacity = 100,
    x = 0,
    y = 0,
    at = [x, y],
    scale = 100,
    turn = 0,
    drawn,
    drawnFrom = 0,
  }: LayerMotion = {},
  style?: Record<string, string>,
): Layer => ({
  ty: 4,
  ks: {
    o: animated(opacity),
    p: animated(at),
    a: fixed([0, 0]),
    s: animated(both(scale)),
    r: animated(turn),
  },
  shapes: [
    ...toShapes(drawing, style),
    ...(drawn === undefined
      ? []
      : [{ ty: 'tm', s: animated(drawnFrom), e: animated(drawn), o: fixed(0), m: 1 }]),
  ],
});

/** An animation file. The first layer is drawn first. */
export const animation = (width: number, height: number, frames: number, layers: Layer[]) => ({
  v: '5.9.0',
  fr: 30,
  ip: 0,
  op: frames,
  w: width,
  h: height,
  ddd: 0,
  assets: [],
  layers: [...layers].reverse().map((one, index) => ({
    ...one,
    ind: index + 1,
    ip: 0,
    op: frames,
    st: 0,
    sr: 1,
    bm: 0,
    ddd: 0,
  })),
});
