/*
 * Draws the pavilion, the Ferris wheel and the balloon as SVG text. Each is built around its own
 * origin, with y negative above it, so that a scene can move and scale it as one piece. Helpers
 * work out outlines and, from the same measures, the spots where lamps sit on them. Parts are
 * listed from back to front, and several joints are hidden only because a later part covers them.
 */
import { between, type Spot } from './geometry';
import { inks, mix } from './inks';
import { glow, bulbs, paperColors } from './lights';
import {
  type Drawing,
  circle,
  clipped,
  group,
  line,
  path,
  place,
  rect,
  round,
  withGradient,
} from './svg';

/**
 * The outline stands on y = 0 and comes to a point at (0, -height). `domeSpots` repeats its
 * factors 0.55, 0.16 and 0.62, so a change here has to be made there too, or the lamps leave the
 * edge.
 */
const dome = (width: number, height: number) =>
  `M${-width / 2} 0C${-width / 2} ${-height * 0.55} ${-width * 0.16} ${-height * 0.62} 0 ${-height}C${width * 0.16} ${-height * 0.62} ${width / 2} ${-height * 0.55} ${width / 2} 0Z`;

const domeSpots = (width: number, height: number, count: number): Spot[] =>
  Array.from({ length: count }, (_, index) => {
    // Runs from -1 at the left foot over 0 at the top to 1 at the right foot. An odd `count` puts
    // a lamp on the very top; it must be at least 2, because of the division.
    const part = (index / (count - 1)) * 2 - 1;
    const side = Math.sign(part);
    const t = 1 - Math.abs(part);
    // The weights of a cubic curve's first three points; the fourth, `t ** 3`, counts only for the
    // height, as the top has x = 0. For a dome of 26 by 18, the fourth of 13 lamps has t = 0.5 and
    // sits at about (-8.06, -10.15).
    const [a, b, c] = [(1 - t) ** 3, 3 * (1 - t) ** 2 * t, 3 * (1 - t) * t ** 2];
    return [
      side * (a * (width / 2) + b * (width / 2) + c * width * 0.16),
      -(b * height * 0.55 + c * height * 0.62 + t ** 3 * height),
    ];
  });

/** The pavilion, 120 wide and about 100 high, with its foot at (0, 0). */
export const pavilion = (): Drawing => {
  const wall = mix(inks.greenDeep, inks.goldDeep, 0.3);
  const roof = mix(inks.greenDeep, inks.turquoise, 0.32);
  const trim = inks.gold;
  const arch = (x: number, width: number, height: number) => {
    // Straight sides with a half circle on top. A width of 14 and height of 31 give sides up to
    // -24 and a curve of radius 7. The height must be at least half the width.
    const d = `M${x - width / 2} 0V${-height + width / 2}A${width / 2} ${width / 2} 0 0 1 ${x + width / 2} ${-height + width / 2}V0Z`;
    return (
      withGradient(
        [
          [0, inks.flame, 0.9],
          [0.5, inks.lantern],
          [1, '#fff3cf'],
        ],
        (paint) => path(d, paint),
      ) +
      path(d, { fill: 'none', stroke: trim, strokeWidth: 0.7 }) +
      line(x, 0, x, -height, { stroke: wall, strokeWidth: 0.6 })
    );
  };
  const finial = (x: number, y: number) =>
    line(x, y, x, y - 6, { stroke: trim, strokeWidth: 0.9 }) +
    circle(x, y - 2.2, 1.3, trim) +
    circle(x, y - 6.4, 0.9, inks.lantern);
  // `side` only moves the wing and does not mirror it, which works because everything in it is
  // symmetrical.
  const wing = (side: number) =>
    place(
      rect(-14, -28, 28, 28, wall) +
        arch(-7, 8.5, 19) +
        arch(7, 8.5, 19) +
        rect(-16, -31, 32, 3.4, trim) +
        place(path(dome(26, 18), roof) + bulbs(domeSpots(26, 18, 13), 0.6) + finial(0, -18), {
          y: -31,
        }) +
        bulbs(between([-15, -29.3], [15, -29.3], 11), 0.55),
      { x: side * 40 },
    );
  // The wings reach in to 24 from the middle and the central wall out to 26, so the wall has to
  // come after them to hide the overlap. The ground comes last and covers the feet of the arches.
  return group(
    {},
    glow(0, -34, 92, inks.lantern, 0.34),
    wing(-1),
    wing(1),
    rect(-26, -40, 52, 40, wall),
    arch(-16, 11, 27),
    arch(0, 14, 31),
    arch(16, 11, 27),
    rect(-29, -44, 58, 4.4, trim),
    bulbs(between([-28, -41.8], [28, -41.8], 17), 0.6),
    rect(-17, -55, 34, 11, wall),
    ...[-11, -3.7, 3.7, 11].map((x) => place(arch(0, 4.4, 8.4), { x, y: -45 })),
    rect(-19, -57.4, 38, 2.6, trim),
    place(
      path(dome(34, 32), roof) +
        path(`M0 -32C-4 -18 -9 -17 -8.6 0M0 -32C4 -18 9 -17 8.6 0`, {
          fill: 'none',
          stroke: mix(roof, trim, 0.5),
          strokeWidth: 0.5,
        }) +
        bulbs(domeSpots(34, 32, 23), 0.65) +
        finial(0, -32) +
        path('M0 -45V-38.6M0 -45L8 -43L0 -41Z', { fill: inks.red, stroke: trim, strokeWidth: 0.5 }),
      { y: -57.4 },
    ),
    rect(-62, -1, 124, 3, mix(wall, inks.black, 0.2)),
  );
};

/** A lit Ferris wheel around (0, 0), with its supports. */
export const ferrisWheel = (radius: number): Drawing => {
  const frame = mix(inks.gold, inks.greenDeep, 0.35);
  // Spots at equal angles, starting at the right. The spokes and the cabins both use 16, so each
  // cabin hangs at the end of a spoke; of the 48 lamps, every third sits there too.
  const rim = (share: number, count: number): Spot[] =>
    Array.from({ length: count }, (_, index) => {
      const angle = (index / count) * 2 * Math.PI;
      return [Math.cos(angle) * radius * share, Math.sin(angle) * radius * share];
    });
  // The supports lie behind the wheel and reach down to 1.28 times the radius, below the rim. The
  // hub comes last, over the crossing of the spokes.
  return group(
    {},
    glow(0, 0, radius * 1.9, inks.lantern, 0.2),
    path(`M${-radius * 0.5} ${radius * 1.28}L0 0L${radius * 0.5} ${radius * 1.28}`, {
      fill: 'none',
      stroke: frame,
      strokeWidth: radius * 0.045,
    }),
    group(
      { fill: 'none', stroke: frame, strokeWidth: radius * 0.018 },
      circle(0, 0, radius),
      circle(0, 0, radius * 0.88),
      ...rim(1, 16).map(([x, y]) => line(0, 0, x, y)),
    ),
    bulbs(rim(1, 48), radius * 0.014),
    bulbs(rim(0.44, 16), radius * 0.012),
    ...rim(1, 16).map(([x, y], index) =>
      place(
        path(
          `M${-radius * 0.055} 0H${radius * 0.055}L${radius * 0.04} ${radius * 0.09}H${-radius * 0.04}Z`,
          paperColors[index % paperColors.length],
        ),
        { x, y: y + radius * 0.015 },
      ),
    ),
    circle(0, 0, radius * 0.08, inks.gold),
  );
};

/** A hot-air balloon, 60 by 88, around (0, 0). */
export const balloon = (): Drawing => {
  const stripes = [inks.redDeep, inks.paper, inks.red, inks.paper, inks.redDeep];
  const envelope =
    'M0 -44C18 -44 29 -31 29 -16C29 0 14 12 7.5 24H-7.5C-14 12 -29 0 -29 -16C-29 -31 -18 -44 0 -44Z';
  // A stripe from the top to the mouth. `from` and `to` are shares of the half width, with -1 at
  // the left and 1 at the right. The five stripes are 0.54 wide and run from -1.35 to 1.35, past
  // the envelope, which clips them.
  const gore = (from: number, to: number) => {
    const edge = (share: number) =>
      `${round(share * 29)} -31 ${round(share * 29)} -2 ${round(share * 7.5)} 24`;
    // The second edge runs back up, so its points come in reverse order. They are the ones that
    // the next stripe starts with, which leaves no gap between the two.
    return `M0 -44C${edge(from)}H${round(to * 7.5)}C${round(to * 29)} -2 ${round(to * 29)} -31 0 -44Z`;
  };
  return group(
    {},
    clipped(
      path(envelope),
      rect(-30, -45, 60, 70, stripes[0]) +
        stripes
          .map((fill, index) => path(gore(-1.35 + index * 0.54, -0.81 + index * 0.54), fill))
          .join('') +
        withGradient(
          [
            [0, inks.black, 0],
            [0.55, inks.black, 0.02],
            [1, inks.black, 0.34],
          ],
          (paint) => rect(-30, -45, 60, 70, paint),
          { turn: 0 },
        ) +
        path('M-30 -13Q0 -5 30 -13V-9Q0 -1 -30 -9Z', inks.gold),
    ),
    path(envelope, { fill: 'none', stroke: inks.gold, strokeWidth: 0.8 }),
    path('M-7.5 24L-5 34M7.5 24L5 34M-2.5 24L-2 34M2.5 24L2 34', {
      stroke: inks.goldDeep,
      strokeWidth: 0.6,
      fill: 'none',
    }),
    path('M-6.4 34H6.4L5.2 43Q0 44.4 -5.2 43Z', inks.brown),
    rect(-7, 33, 14, 2, { rx: 1, fill: inks.gold }),
  );
};
