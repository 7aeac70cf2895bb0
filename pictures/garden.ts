import { pavilion, ferrisWheel } from './buildings';
import { dice, between } from './geometry';
import { inks, mix } from './inks';
import { glow, bulbs } from './lights';
import {
  type Drawing,
  circle,
  clipped,
  ellipse,
  group,
  path,
  place,
  rect,
  times,
  withGradient,
} from './svg';

/** A row of treetops with its lower edge at y = 0. */
const trees = (width: number, height: number, color: string, seed: number): Drawing => {
  const random = dice(seed);
  let crowns = rect(0, -height * 0.47, width, height * 0.48);
  for (let x = -height * 0.2; x < width + height * 0.1; x += height * (0.3 + random() * 0.25)) {
    const [tall, wide] = [height * (0.6 + random() * 0.4), height * (0.15 + random() * 0.09)];
    const [middle, half] = [-tall * 0.58, tall * 0.36];
    crowns += ellipse(x, middle, wide, half);
    crowns += times(14, (index) => {
      const angle = (index / 14) * 2 * Math.PI;
      return circle(
        x + Math.cos(angle) * wide * 0.92,
        middle + Math.sin(angle) * half * 0.92,
        height * (0.05 + random() * 0.035),
      );
    });
  }
  return group({ fill: color }, crowns);
};

const stars = (width: number, height: number, count: number, seed: number) => {
  const random = dice(seed);
  return group(
    { fill: '#fff6dc' },
    times(count, () =>
      circle(random() * width, random() ** 1.3 * height, 0.35 + random() * 0.6, {
        fillOpacity: 0.35 + random() * 0.55,
      }),
    ),
  );
};

type Scene = {
  width: number;
  height: number;
  /** The y position of the shore. */
  shore: number;
  scale?: number;
  /** The x positions of the Ferris wheel and the pavilion. */
  wheelAt?: number;
  pavilionAt?: number;
};

/** The garden on a summer night, reflected in its lake. */
export const gardenAtNight = ({
  width,
  height,
  shore,
  scale = width / 320,
  wheelAt = width / 2 - 100 * scale,
  pavilionAt = width / 2 + 26 * scale,
}: Scene): Drawing => {
  const lake = height - shore;
  const random = dice(11);
  const garden = group(
    {},
    place(ferrisWheel(52 * scale), { x: wheelAt, y: shore - 74 * scale }),
    place(trees(width, 66 * scale, mix(inks.night, inks.greenDeep, 0.6), 5), { y: shore }),
    place(pavilion(), { x: pavilionAt, y: shore - 2 * scale, scale: 1.28 * scale }),
    place(trees(width * 0.26, 40 * scale, inks.night, 8), { x: -width * 0.02, y: shore + 1 }),
    place(trees(width * 0.16, 44 * scale, inks.night, 21), { x: width * 0.88, y: shore + 1 }),
    bulbs(between([0, shore - 1.4], [width, shore - 1.4], Math.round(width / 9)), 0.9 * scale),
  );
  return group(
    {},
    withGradient(
      [
        [0, inks.night],
        [0.5, inks.greenDeep],
        [0.8, inks.green],
        [1, mix(inks.green, inks.gold, 0.55)],
      ],
      (paint) => rect(0, 0, width, shore + 1, paint),
    ),
    stars(width, shore * 0.72, 70, 4),
    place(circle(0, 0, 13 * scale, '#fff3d2') + glow(0, 0, 60 * scale, '#fff3d2', 0.35), {
      x: width * 0.8,
      y: shore * 0.26,
    }),
    garden,
    clipped(
      rect(0, shore, width, lake),
      rect(0, shore, width, lake, inks.green) +
        place(group({ opacity: 0.6 }, garden), { y: shore * 2, scale: -1, scaleX: 1 }) +
        withGradient(
          [
            [0, inks.greenDeep, 0.2],
            [0.45, inks.greenDeep, 0.72],
            [1, inks.night],
          ],
          (paint) => rect(0, shore, width, lake, paint),
        ) +
        times(46, () => {
          const down = random() ** 1.6;
          const half = (4 + random() * 16) * scale * (0.5 + down);
          return ellipse(random() * width, shore + 4 + down * lake * 0.9, half, 0.5 * scale, {
            fill: inks.lantern,
            fillOpacity: 0.05 + random() * 0.2,
          });
        }),
    ),
  );
};

/** Silhouettes of visitors at the water, with their feet at (0, 0). */
export const strollers = (color = inks.black): Drawing =>
  group(
    { fill: color },
    circle(0, -25, 2.6),
    rect(-2.9, -31.6, 5.8, 4.6, { rx: 0.6 }),
    rect(-4.4, -27.6, 8.8, 1.1, { rx: 0.5 }),
    path('M-3.4 -21.6Q0 -23.6 3.4 -21.6L4.2 -9H2.8V0H.6V-9H-.6V0H-2.8V-9H-4.2Z'),
    circle(11, -23.4, 2.4),
    path('M7.4 -25Q11 -29.4 14.6 -25L15.4 -24H6.6Z'),
    path('M8.6 -20.4Q11 -21.8 13.4 -20.4L13.2 -13.4Q17 -6 17.6 0H4.4Q5 -6 8.8 -13.4Z'),
    path('M3 -19L7 -14.6L9.4 -17.6L8.6 -19L7 -17L4.2 -20.6Z'),
  );
