/*
 * Paints the whole park as one string of SVG markup, from the ground up: meadow, road and station,
 * then lawn, paths, flower beds and lake, and finally everything upright. Plan positions go
 * through at to become canvas points. Edges of paths and lake are made by painting a wider shape
 * first and a narrower one over it, so swapping layers loses them. Each scattered part draws from
 * its own dice with a fixed number, and the order of the draws decides where things land.
 */
import { parkGround } from '../src/features/map/map/parkGround';
import { colors } from '../src/ui/theme/colors';

import { dice, type Spot } from './geometry';
import { inks, mix } from './inks';
import { smooth } from './ornaments';
import { paintDefinitions } from './park/paints';
import { landmarks, type Standing } from './parkLandmarks';
import {
  at,
  height,
  hedgeLine,
  lakeMiddle,
  lampSpots,
  plantTrees,
  RAILS,
  ROAD,
  squares,
  ways,
  width,
} from './parkPlan';
import {
  circle,
  type Drawing,
  el,
  ellipse,
  group,
  line,
  path,
  place,
  rect,
  round,
  times,
} from './svg';

/**
 * Shared base for the lawn, the light meadow patches, one tree colour and the flower beds; a
 * change here shifts them all.
 */
const grass = mix(inks.leaf, colors.identity.goodGreen, 0.4);

/**
 * The meadow colour comes from the app's own map settings, so a change there also changes this
 * picture.
 */
const tints = {
  meadow: parkGround.meadow,
  meadowLight: mix(grass, inks.ivory, 0.5),
  lawn: mix(grass, inks.ivory, 0.62),
  way: inks.paper,
  kerb: mix(inks.gold, inks.ivory, 0.3),
  water: mix(inks.turquoise, inks.white, 0.4),
  deepWater: mix(inks.turquoise, inks.white, 0.18),
  road: mix(inks.grey, inks.ivory, 0.5),
};

/**
 * The position in this list is the second digit of a plant's id.
 */
const crowns = [
  mix(inks.leaf, inks.green, 0.15),
  mix(grass, inks.green, 0.2),
  mix(inks.leaf, inks.green, 0.45),
];

/**
 * Half the height of a crown in metres, so 5.8 gives a tree of 11.6. The position is the first
 * digit of the id.
 */
const sizes = [3.4, 4.6, 5.8];

/** Each plant is drawn once and then used hundreds of times. */
const seedlings = () =>
  sizes
    .flatMap((size, which) =>
      crowns.map((color, hue) =>
        group(
          { id: `t${which}${hue}` },
          ellipse(0.6, 0.2, size * 0.9, size * 0.32, { fill: inks.green, fillOpacity: 0.2 }),
          ellipse(0, -size * 0.95, size * 0.74, size, color),
          ellipse(-size * 0.22, -size * 1.25, size * 0.32, size * 0.46, {
            fill: inks.white,
            fillOpacity: 0.14,
          }),
        ),
      ),
    )
    .join('');

/**
 * The size from the planting plan is a position in the sizes list, not a length. Tree 4 with size
 * 2 refers to t21, and a size without an entry would point to nothing and stay invisible.
 */
const trees = (): Standing[] =>
  plantTrees().map(({ spot, size }, index) => ({
    spot,
    drawing: el('use', { href: `#t${size}${index % crowns.length}` }),
  }));

/**
 * The foot stands at 0, 0 and the post rises into negative y, as with the trees, so both can be
 * moved by their spot alone.
 */
const lamps = (): Standing[] =>
  lampSpots.map((spot) => ({
    spot,
    drawing:
      line(0, 0, 0, -5, { stroke: inks.greenDeep, strokeWidth: 0.5 }) +
      circle(0, -5.6, 1.1, { fill: inks.lantern, stroke: inks.goldDeep, strokeWidth: 0.3 }),
  }));

/**
 * Grows or shrinks the shore by the given metres on each side; -7 gives half axes of 26 and 22.
 */
const lake = (grow: number): Drawing => {
  const [x, y] = at(lakeMiddle);
  const [a, b] = [33 + grow, 29 + grow];
  // Each S takes over the direction of the curve before it, which keeps the joints smooth. The
  // small shifts of 2 and -4 make the shore uneven.
  return `M${x - a} ${y}C${x - a} ${y - b * 0.8} ${x - a * 0.5} ${y - b} ${x + 2} ${y - b * 0.92}S${x + a} ${y - b * 0.6} ${x + a} ${y + 2}S${x + a * 0.4} ${y + b * 1.06} ${x - 4} ${y + b}S${x - a} ${y + b * 0.6} ${x - a} ${y}Z`;
};

/**
 * Three shores from large to small, each leaving a rim of the last. The path around the lake, out
 * to 8.5, must already be there.
 */
const water = (): Drawing => {
  const random = dice(31);
  const [x, y] = at(lakeMiddle);
  return (
    path(lake(2.5), tints.kerb) +
    path(lake(0), tints.water) +
    path(lake(-7), tints.deepWater) +
    group(
      { stroke: inks.white, strokeOpacity: 0.7, strokeWidth: 0.7, strokeLinecap: 'round' },
      ...Array.from({ length: 16 }, () => {
        // Ripples start up to 22 left of the middle and are 3 to 9 long, which ends them at most
        // 27 to the right.
        const [from, down] = [x - 22 + random() * 40, y - 17 + random() * 36];
        return line(from, down, from + 3 + random() * 6, down);
      }),
    )
  );
};

/**
 * All paths get one colour per call. Called with 9 for the kerb and then 7 for the surface, it
 * leaves 1 metre of edge, and crossings stay open because no kerb is painted after a surface.
 */
const walks = (stroke: string, strokeWidth: number) =>
  group(
    { fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' },
    ...ways.map((way) => path(smooth(way.map(at)))),
  );

const discs = (fill: string, grow: number) =>
  group(
    { fill },
    ...squares.map(([spot, radius]) => {
      const [x, y] = at(spot);
      // The growth is added after the flattening, so the kerb is equally wide all round: radius 10
      // gives 10 by 8, and its kerb 11 by 9.
      return ellipse(x, y, radius + grow, radius * 0.8 + grow);
    }),
  );

/** Flower beds with roses and tulips. */
const flowers = (): Drawing => {
  const random = dice(41);
  // The radius also sets the number of flowers, five per metre, so 9 gives 45.
  const beds: readonly (readonly [Spot, number])[] = [
    [[-40, 26], 9],
    [[-30, -112], 8],
    [[24, -148], 5],
    [[-24, -148], 5],
    [[112, 52], 7],
    [[-96, 92], 8],
    [[40, 88], 7],
    [[-66, -36], 6],
  ];
  const petals = [inks.red, inks.lantern, inks.white, colors.identity.vividViolet];
  return beds
    .map(([spot, radius]) => {
      const [x, y] = at(spot);
      return (
        ellipse(x, y, radius, radius * 0.7, grass) +
        times(radius * 5, (index) => {
          // An angle up to 7 covers the full circle of about 6.28. The root spreads flowers evenly
          // over the area instead of crowding them in the middle: a draw of 0.25 lands halfway
          // out.
          const [angle, far] = [random() * 7, Math.sqrt(random()) * radius * 0.86];
          return circle(
            x + Math.cos(angle) * far,
            y + Math.sin(angle) * far * 0.7,
            0.75,
            petals[index % petals.length],
          );
        })
      );
    })
    .join('');
};

const parkingLot = (): Drawing => {
  const random = dice(23);
  const [x, y] = at([262, 66]);
  const paints = [inks.white, inks.red, inks.blue, inks.goldPale, inks.greyDark];
  // Four rows of eleven bays; bay 25 is column 3 in row 2. An empty bay uses one draw and a full
  // one two, so changing 0.78 also changes the cars after it.
  return (
    rect(x, y, 98, 92, { rx: 6, fill: tints.road }) +
    times(44, (index) =>
      random() > 0.78
        ? ''
        : rect(x + 8 + (index % 11) * 7.7, y + 6 + Math.floor(index / 11) * 22, 4.4, 8.6, {
            rx: 1.4,
            fill: paints[Math.floor(random() * paints.length)],
          }),
    )
  );
};

/** The station, with a train. */
const station = (): Drawing => {
  const [, rails] = at([0, RAILS]);
  const [middle] = at([0, 0]);
  // One thick dashed line: each dash of 1.2 is a sleeper, 6 long across the track.
  const sleepers = line(0, rails, width, rails, {
    stroke: inks.brown,
    strokeWidth: 6,
    strokeDasharray: '1.2 2.6',
    strokeOpacity: 0.55,
  });
  const rail = (down: number) =>
    line(0, rails + down, width, rails + down, { stroke: inks.greyDark, strokeWidth: 0.7 });
  // Carriages are 26 long and 28 apart, which leaves 2 between them. The last one, at the right
  // end, is darker.
  const carriage = (index: number) =>
    place(
      rect(-13, -8, 26, 8, { rx: 1.6, fill: index === 3 ? inks.redDeep : inks.red }) +
        times(4, (part) => rect(-10.6 + part * 5.6, -6.2, 4, 2.6, { rx: 0.5, fill: inks.lantern })),
      { x: middle - 62 + index * 28, y: rails + 2 },
    );
  return (
    rect(middle - 80, rails - 13, 130, 6, { rx: 1, fill: tints.kerb }) +
    sleepers +
    rail(-1.8) +
    rail(1.8) +
    times(4, carriage)
  );
};

const outside = (): Drawing => {
  const random = dice(29);
  const [, road] = at([0, ROAD]);
  // Three lines on the same middle make the road: 15 for the kerb, 12 for the surface, then the
  // dashes.
  return (
    rect(0, 0, width, height, tints.meadow) +
    times(34, () =>
      ellipse(random() * width, random() * height, 50 + random() * 70, 24 + random() * 34, {
        fill: tints.meadowLight,
        fillOpacity: 0.45,
      }),
    ) +
    line(0, road, width, road, { stroke: tints.kerb, strokeWidth: 15 }) +
    line(0, road, width, road, { stroke: tints.road, strokeWidth: 12 }) +
    line(0, road, width, road, { stroke: tints.way, strokeWidth: 0.8, strokeDasharray: '6 5' }) +
    station() +
    parkingLot()
  );
};

/** The park in summer, seen from above. One point is one metre. */
export const parkGrounds = (): Drawing =>
  paintDefinitions +
  el('defs', {}, seedlings()) +
  outside() +
  path(`M${hedgeLine.map((spot) => at(spot).map(round).join(' ')).join('L')}Z`, {
    fill: tints.lawn,
    stroke: tints.kerb,
    strokeWidth: 2,
  }) +
  walks(tints.kerb, 9) +
  discs(tints.kerb, 1) +
  path(lake(9.5), tints.kerb) +
  walks(tints.way, 7) +
  discs(tints.way, 0) +
  path(lake(8.5), tints.way) +
  flowers() +
  water() +
  [...landmarks, ...trees(), ...lamps()]
    .sort((a, b) => b.spot[1] - a.spot[1])
    .map(({ spot, drawing }) => {
      // The list is sorted by falling second coordinate, so things with a smaller one are painted
      // later and cover those behind.
      const [x, y] = at(spot).map(round);
      return `<g transform="translate(${x} ${y})">${drawing}</g>`;
    })
    .join('');
