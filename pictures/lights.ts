/*
 * Draws things that shine: soft glows, bulbs, paper lanterns, ropes of them and the lit emblem.
 * The light is a gradient that fades to nothing, laid down first so that the solid parts cover it.
 * `garland` joins the pieces: it computes points along a hanging rope, then shares them out
 * between `bulbs` and `paperLantern`.
 */
import { dice, hanging, type Spot } from './geometry';
import { inks, mix } from './inks';
import { diamond, lantern, smooth } from './ornaments';
import { type Drawing, circle, ellipse, group, line, path, place, rect, withGlow } from './svg';

/**
 * Opacity falls quickly and then slowly, so no rim shows: strength 0.5 gives 0.5 in the middle,
 * 0.2 at 35 percent of the radius and 0 at the edge.
 */
export const glow = (x: number, y: number, radius: number, color: string, strength = 0.5) =>
  withGlow(
    [
      [0, color, strength],
      [0.35, color, strength * 0.4],
      [1, color, 0],
    ],
    (paint) => circle(x, y, radius, paint),
  );

/** Small lamps with a glow. */
export const bulbs = (spots: readonly Spot[], radius = 0.9, color = inks.lantern) =>
  group(
    { fill: color },
    ...spots.map(
      ([x, y]) => circle(x, y, radius * 2.6, { fillOpacity: 0.16 }) + circle(x, y, radius),
    ),
  );

export const paperColors = [inks.lantern, inks.red, inks.goldBright, inks.flame];

/** A lit paper lantern that hangs from (0, 0). */
export const paperLantern = (radius: number, color = inks.lantern): Drawing =>
  place(
    glow(0, 0, radius * 3.4, color, 0.42) +
      withGlow(
        [
          [0, '#fff6dc'],
          [0.55, color],
          [1, mix(color, inks.redDeep, 0.35)],
        ],
        (paint) => ellipse(0, 0, radius, radius * 0.92, paint),
      ) +
      group(
        {
          fill: 'none',
          stroke: mix(color, inks.redDeep, 0.45),
          strokeWidth: radius * 0.06,
          strokeOpacity: 0.7,
        },
        ellipse(0, 0, radius * 0.62, radius * 0.92),
        ellipse(0, 0, radius * 0.24, radius * 0.92),
      ) +
      rect(-radius * 0.34, -radius * 1.04, radius * 0.68, radius * 0.18, inks.goldDeep) +
      rect(-radius * 0.28, radius * 0.84, radius * 0.56, radius * 0.16, inks.goldDeep) +
      line(0, radius, 0, radius * 1.5, { stroke: inks.goldDeep, strokeWidth: radius * 0.12 }),
    { y: radius * 1.25 },
  );

/** A rope with paper lanterns and small bulbs. */
export const garland = (
  from: Spot,
  to: Spot,
  sag: number,
  { lanterns = 4, radius = 5, seed = 3 } = {},
): Drawing => {
  // Four points per lantern plus one to close the rope. With 4 lanterns and 17 points, lanterns
  // hang at indexes 2, 6, 10 and 14, and the other 13 points get bulbs, both ends included.
  const cord = hanging(from, to, sag, lanterns * 4 + 1);
  // Each lantern takes two numbers, first for its size and then for its colour. Another draw in
  // between, or a swapped order, changes the look of every garland with that seed.
  const random = dice(seed);
  return group(
    {},
    path(smooth(cord), { fill: 'none', stroke: inks.goldDeep, strokeWidth: 0.6 }),
    bulbs(
      cord.filter((_, index) => index % 4 !== 2),
      0.8,
    ),
    ...cord
      .filter((_, index) => index % 4 === 2)
      .map(([x, y]) =>
        place(
          paperLantern(
            radius * (0.85 + random() * 0.3),
            paperColors[Math.floor(random() * paperColors.length)],
          ),
          { x, y },
        ),
      ),
  );
};

/** The emblem with its light on, for the app icon and medals. */
export const litEmblem = (radius: number): Drawing =>
  glow(0, 0, radius * 2.3, inks.lantern, 0.5) +
  withGlow(
    [
      [0, '#fff3cf', 0.95],
      [0.7, inks.lantern, 0.7],
      [1, inks.flame, 0.35],
    ],
    (paint) => ellipse(0, 0, radius * 0.95, radius * 0.92, paint),
  ) +
  lantern({ radius, color: inks.goldBright }) +
  place(diamond(radius * 0.16, radius * 0.26, { fill: inks.goldBright }), { y: -radius * 1.78 });
