import { foodRows } from '../park-server/content/foodRows';
import { locationRows } from '../park-server/content/locations';
import { rideRows } from '../park-server/content/rideRows';
import { parkGround } from '../src/features/map/map/parkGround';

import { dice, type Spot } from './geometry';

// The ground plan of the park. Spots are in metres to the right and upwards from its middle.

export const { left, top, width, height } = parkGround;

/** The position of a spot in the picture, where one point is one metre. */
export const at = ([right, up]: Spot): [number, number] => [right - left, top - up];

const distance = ([x1, y1]: Spot, [x2, y2]: Spot) => Math.hypot(x1 - x2, y1 - y2);

/** The road and the railway outside the main gate. */
export const ROAD = -252;
export const RAILS = -282;

export const ways: readonly (readonly Spot[])[] = [
  [
    [0, ROAD],
    [0, -156],
    [-2, -124],
    [-8, -92],
    [-12, -66],
    [0, -36],
    [10, -14],
  ],
  [
    [-6, 4],
    [-34, 8],
    [-80, 20],
    [-122, 30],
    [-152, 62],
    [-172, 84],
    [-236, 112],
    [-430, 140],
  ],
  [
    [58, 12],
    [96, 10],
    [134, 14],
    [176, 18],
    [262, 24],
  ],
  [
    [-2, -122],
    [34, -108],
    [70, -108],
    [96, -82],
    [86, -46],
    [62, -14],
    [50, 2],
  ],
  [
    [90, -54],
    [124, -26],
    [152, -20],
    [170, 16],
  ],
  [
    [134, 14],
    [138, 58],
    [124, 108],
    [92, 108],
    [50, 112],
    [14, 126],
    [-22, 120],
  ],
  [
    [26, 56],
    [10, 78],
    [2, 100],
    [0, 124],
  ],
  [
    [60, 30],
    [84, 62],
    [104, 92],
    [112, 108],
  ],
  [
    [-22, 120],
    [-56, 116],
    [-100, 122],
    [-134, 104],
    [-152, 62],
  ],
  [
    [-12, -66],
    [-46, -74],
    [-88, -60],
    [-118, -30],
    [-148, -2],
    [-142, 34],
  ],
  [
    [-6, 4],
    [-26, -18],
    [-30, -42],
    [-14, -62],
  ],
  [
    [-34, 8],
    [-46, 46],
    [-54, 84],
    [-56, 116],
  ],
];

/** Open squares with their radius. */
export const squares: readonly (readonly [Spot, number])[] = [
  [[0, -140], 20],
  [[-26, -30], 13],
  [[134, 14], 11],
  [[-22, 120], 11],
  [[-134, 30], 11],
];

export const lakeMiddle: Spot = [25, 20];

/** The corners of the hedge, which roughly follows the fence. */
const hedge: readonly Spot[] = [
  [-128, -186],
  [-60, -194],
  [60, -194],
  [128, -186],
  [186, -110],
  [206, 20],
  [212, 92],
  [158, 166],
  [60, 206],
  [-40, 204],
  [-140, 172],
  [-208, 100],
  [-206, 10],
  [-184, -100],
];

/** The hedge as a closed line with rounded corners. */
export const hedgeLine: readonly Spot[] = hedge.flatMap((from, index) => {
  const pick = (step: number) => hedge[(index + step + hedge.length) % hedge.length] ?? from;
  const [before, to, after] = [pick(-1), pick(1), pick(2)];
  return Array.from({ length: 16 }, (_, step): Spot => {
    const t = step / 16;
    const along = (axis: 0 | 1) =>
      0.5 *
      (2 * from[axis] +
        (to[axis] - before[axis]) * t +
        (2 * before[axis] - 5 * from[axis] + 4 * to[axis] - after[axis]) * t ** 2 +
        (3 * from[axis] - before[axis] - 3 * to[axis] + after[axis]) * t ** 3);
    return [along(0), along(1)];
  });
});

const isInside = ([x, y]: Spot) =>
  hedgeLine.reduce((inside, [x1, y1], index) => {
    const [x2, y2] = hedgeLine[(index + 1) % hedgeLine.length] ?? [x1, y1];
    const crosses = y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1;
    return crosses ? !inside : inside;
  }, false);

const toLine = (spot: Spot, from: Spot, to: Spot) => {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const part = ((spot[0] - from[0]) * dx + (spot[1] - from[1]) * dy) / (dx * dx + dy * dy || 1);
  const near = Math.max(0, Math.min(1, part));
  return distance(spot, [from[0] + dx * near, from[1] + dy * near]);
};

const toWays = (spot: Spot) =>
  Math.min(
    ...ways.flatMap((way) => way.slice(1).map((to, index) => toLine(spot, way[index] ?? to, to))),
  );

const places = [...rideRows, ...foodRows, ...locationRows].flatMap(({ at: spot }): Spot[] =>
  spot ? [spot] : [],
);

type Tree = { spot: Spot; size: number };

const isFree = (spot: Spot) => {
  const [x, y] = spot;
  if (toWays(spot) < 8 || distance(spot, lakeMiddle) < 48) return false;
  if (y < ROAD + 16 && y > RAILS - 40) return false;
  if (x > 250 && x < 372 && y > -46 && y < 78) return false;
  return places.every(([px, py]) => Math.hypot(px - x, (py - 2 - y) * 1.1) > 19);
};

/** The woods around the park, groups of trees inside it, and its hedge. */
export function plantTrees(): Tree[] {
  const random = dice(17);
  const trees: Tree[] = [];
  for (let tries = 0; tries < 9000; tries += 1) {
    const spot: Spot = [left + random() * width, top - random() * height];
    const [x, y] = spot;
    const wood =
      Math.sin(x / 52 + 1) + Math.sin(y / 47) + Math.sin((x + y) / 83) + (y > 0 ? 0.5 : 0);
    const inside = isInside(spot);
    const chance = inside ? (wood > 0.2 ? 0.5 : 0.08) : wood > 0.7 ? 0.75 : 0.02;
    if (random() > chance || !isFree(spot)) continue;
    if (trees.some((tree) => distance(tree.spot, spot) < (inside ? 8 : 7))) continue;
    trees.push({ spot, size: Math.floor(random() * 3) });
  }
  const hedgeTrees = hedgeLine
    .filter((spot, index) => index % 2 === 0 && toWays(spot) > 9)
    .map((spot): Tree => ({ spot, size: Math.floor(random() * 2) }));
  return [...trees, ...hedgeTrees];
}

/** Lamps on both sides of the paths. */
export const lampSpots = ways.flatMap((way) =>
  way.slice(1).flatMap((to, index): Spot[] => {
    const from = way[index] ?? to;
    const length = distance(from, to);
    const [nx, ny] = [(to[1] - from[1]) / length, (from[0] - to[0]) / length];
    const side = index % 2 ? 5.4 : -5.4;
    const spot: Spot = [(from[0] + to[0]) / 2 + nx * side, (from[1] + to[1]) / 2 + ny * side];
    return isInside(spot) ? [spot] : [];
  }),
);
