export type Spot = readonly [x: number, y: number];

/**
 * Random numbers between `from` and `to`. The same seed always gives the same numbers, so pictures
 * do not change.
 */
export const dice = (seed: number | string) => {
  let state =
    typeof seed === 'number'
      ? seed
      : [...seed].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 2147483647, 7);
  return (from = 0, to = 1) => {
    state = (state * 16807) % 2147483647;
    return from + (state / 2147483647) * (to - from);
  };
};

/** Points on a straight line, including both ends. */
export const between = (from: Spot, to: Spot, count: number): Spot[] =>
  Array.from({ length: count }, (_, index) => {
    const part = index / (count - 1);
    return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part];
  });

/** Points on a rope that hangs between two posts. */
export const hanging = (from: Spot, to: Spot, sag: number, count: number): Spot[] =>
  between(from, to, count).map(([x, y], index) => {
    const part = index / (count - 1);
    return [x, y + sag * 4 * part * (1 - part)];
  });

/** The point on a circle, clockwise from its right side. */
export const around = (x: number, y: number, radius: number, degrees: number): Spot => [
  x + radius * Math.cos((degrees * Math.PI) / 180),
  y + radius * Math.sin((degrees * Math.PI) / 180),
];
