import { balloon } from './buildings';
import { gardenAtNight, strollers } from './garden';
import { dice } from './geometry';
import { inks, mix } from './inks';
import { garland, bulbs } from './lights';
import { diamond, fleur, lattice } from './ornaments';
import {
  type Drawing,
  circle,
  clipped,
  ellipse,
  group,
  path,
  place,
  raised,
  rect,
  times,
  withGlow,
  withGradient,
  withTiles,
} from './svg';

/** The header of the front page when the park sends no picture. Diamonds cover its lower part. */
export const frontPage = (): Drawing =>
  gardenAtNight({ width: 390, height: 495, shore: 318 }) +
  place(balloon(), { x: 84, y: 128, scale: 0.62 }) +
  garland([-12, 16], [206, -4], 34, { lanterns: 5, radius: 4.6 }) +
  garland([196, -4], [404, 22], 32, { lanterns: 5, radius: 4.6, seed: 9 });

/** The splash picture: the garden from across the lake, 320 by 568. */
export const arrival = (): Drawing => {
  const random = dice(5);
  return (
    gardenAtNight({ width: 320, height: 568, shore: 468 }) +
    place(balloon(), { x: 72, y: 150, scale: 0.66 }) +
    garland([-10, 20], [168, -4], 36, { lanterns: 5, radius: 4.6 }) +
    garland([160, -4], [332, 26], 32, { lanterns: 4, radius: 4.8, seed: 9 }) +
    path(
      'M0 520C60 498 150 500 214 512S300 516 320 508V568H0Z',
      mix(inks.night, inks.black, 0.45),
    ) +
    times(60, () => {
      const x = random() * 320;
      return path(`M${x} 520Q${x + 1} 511 ${x + random() * 8 - 4} ${504 + random() * 5}`, {
        fill: 'none',
        stroke: mix(inks.night, inks.black, 0.45),
        strokeWidth: 1.2,
      });
    }) +
    place(strollers(mix(inks.night, inks.black, 0.7)), { x: 78, y: 512, scale: 1.25 }) +
    [46, 274]
      .map(
        (x) =>
          path(`M${x} 522V462`, { stroke: inks.black, strokeWidth: 2, fill: 'none' }) +
          bulbs([[x, 457]], 4),
      )
      .join('')
  );
};

/**
 * The ground around the app in the window of a computer, 1600 by 1000. It is dark, so that the app
 * stands out, and leaves the middle free.
 */
export const computerGround = (): Drawing =>
  gardenAtNight({
    width: 1600,
    height: 1000,
    shore: 690,
    scale: 1.9,
    wheelAt: 345,
    pavilionAt: 1235,
  }) + rect(0, 0, 1600, 1000, { fill: inks.night, opacity: 0.35 });

/** The top of the shop: lanterns over dark green, behind a white heading. */
export const shopFront = (): Drawing => {
  const random = dice(17);
  return group(
    {},
    withGradient(
      [
        [0, inks.night],
        [0.6, inks.green],
        [1, inks.greenDeep],
      ],
      (paint) => rect(0, 0, 390, 400, paint),
    ),
    times(26, () => {
      const [x, y, radius] = [random() * 390, 90 + random() * 280, 5 + random() * 17];
      return circle(x, y, radius, {
        fill: random() > 0.4 ? inks.lantern : inks.goldBright,
        fillOpacity: 0.04 + random() * 0.08,
      });
    }),
    withTiles({ width: 60, height: 84 }, lattice(60, inks.goldBright, { weight: 0.5 }), (paint) =>
      rect(0, 0, 390, 400, { fill: paint, opacity: 0.1 }),
    ),
    garland([-14, 26], [200, 4], 32, { lanterns: 4, radius: 7.5, seed: 12 }),
    garland([190, 4], [404, 30], 30, { lanterns: 4, radius: 7.5, seed: 31 }),
  );
};

/** Paper with a pale lattice, on which texts stay readable. */
const latticedPaper = (width: number, height: number, ground: string, color: string) =>
  rect(0, 0, width, height, ground) +
  withTiles(
    { width: 80, height: 112 },
    lattice(80, color, { weight: 0.9, flowers: false }),
    (paint) => rect(0, 0, width, height, paint),
  );

const sheet = mix(inks.paper, inks.white, 0.35);
const sheetLines = mix(sheet, inks.gold, 0.075);

export const paper = (): Drawing => latticedPaper(480, 853, sheet, sheetLines);
export const nightPaper = (): Drawing =>
  latticedPaper(480, 864, inks.night, mix(inks.night, inks.goldBright, 0.12));

/**
 * The background of the shop's sheet. Its upper edge is an arch, like the one below the front
 * page's header.
 */
export const shopSheet = (): Drawing => {
  const edge = 'M0 26Q14 30 26 25Q195 -22 364 25Q376 30 390 26';
  return (
    clipped(path(`${edge}V900H0Z`), latticedPaper(390, 900, sheet, sheetLines)) +
    path(edge, { fill: 'none', stroke: inks.gold, strokeWidth: 1.4 })
  );
};

/** Transparent diamonds over the picture of a header. */
export const glassDiamonds = (width: number, height: number, step: number) => (): Drawing => {
  const random = dice(23);
  const high = (step * 202.5) / 132.5;
  const spots = Array.from({ length: Math.ceil(width / step) * 2 + 2 }, (_, column) =>
    Array.from(
      { length: Math.ceil(height / high) + 2 },
      (_, row) => [(column * step) / 2, (row + (column % 2) / 2) * high] as const,
    ),
  ).flat();
  return group(
    {},
    ...spots.map(([x, y]) =>
      place(
        diamond(step - 5, high - 7, {
          fill: inks.white,
          fillOpacity: random() > 0.55 ? 0.02 + random() * 0.07 : 0,
        }) +
          diamond(step - 5, high - 7, {
            fill: 'none',
            stroke: inks.paper,
            strokeWidth: 0.7,
            strokeOpacity: 0.2,
          }),
        { x, y },
      ),
    ),
  );
};

/** Darkens a picture towards its lower edge, behind white texts. */
export const dusk = (width: number, height: number) => (): Drawing =>
  withGradient(
    [
      [0, inks.night, 0],
      [0.35, inks.night, 0.45],
      [0.7, inks.night, 0.82],
      [1, inks.night, 0.92],
    ],
    (paint) => rect(0, 0, width, height, paint),
  );

/** Rays of light from the middle, 756 by 758. */
export const rays = (): Drawing =>
  withGlow(
    [
      [0, inks.goldBright, 0.75],
      [0.45, inks.gold, 0.4],
      [1, inks.gold, 0],
    ],
    (paint) =>
      clipped(
        path(
          Array.from({ length: 20 }, (_, index) => {
            const [from, to] = [(index / 20) * 2 * Math.PI, ((index + 0.5) / 20) * 2 * Math.PI];
            return `M378 379L${(378 + 540 * Math.cos(from)).toFixed(1)} ${(379 + 540 * Math.sin(from)).toFixed(1)}L${(378 + 540 * Math.cos(to)).toFixed(1)} ${(379 + 540 * Math.sin(to)).toFixed(1)}Z`;
          }).join(''),
        ),
        ellipse(378, 379, 378, 379, paint),
      ),
  );

/** A tile of the home screen, 153 by 210. */
export const homeDiamond = (fill: string, foot: string, edge: string) => (): Drawing =>
  place(
    withGradient(
      [
        [0, fill],
        [1, foot],
      ],
      (paint) =>
        raised(diamond(143, 197, { fill: paint, stroke: paint, strokeWidth: 3 }), {
          blur: 1.7,
          down: 0.8,
          strength: 0.28,
        }),
    ) +
      diamond(134, 184.6, { fill: 'none', stroke: edge, strokeWidth: 1.3 }) +
      diamond(127.4, 175.6, { fill: 'none', stroke: edge, strokeWidth: 0.6 }) +
      [0, 1]
        .map((end) => place(place(fleur(edge), { x: -6, y: -77, scale: 0.6 }), { turn: end * 180 }))
        .join(''),
    { x: 76.5, y: 105 },
  );
