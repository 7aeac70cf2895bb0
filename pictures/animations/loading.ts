import { inks } from '../inks';
import { letters } from '../letters';
import { paperLantern } from '../lights';
import { diamond, lantern, scroll } from '../ornaments';
import { circle, place, withGlow } from '../svg';

import { along, animation, layer, type Layer } from './lottie';

const WIDTH = 390;
const HEIGHT = 844;
/**
 * The loading screen plays frames 0 to 75 forwards and backwards, so the animation must slow down
 * at both ends.
 */
const LAST = 75;

/** Scales the park's logo (116 by 37), which is in the middle like that of the splash pictures. */
const LOGO = 2.4;
const onLogo = (x = 0, y = 0) => ({
  x: WIDTH / 2 + (x - 58) * LOGO,
  y: HEIGHT / 2 + (y - 18) * LOGO,
});

/** How bright the letters are at first, in percent. */
const HALF_LIT = 50;

const light = (radius: number, strength: number, color = inks.lantern) =>
  withGlow(
    [
      [0, color, strength],
      [0.4, color, strength * 0.36],
      [1, color, 0],
    ],
    (paint) => circle(0, 0, radius, paint),
  );

/** Letters that are half lit at first. */
const sign = (text: string, x: number, start: number): Layer =>
  layer(letters(text, { size: 25.4, x, y: 26.9, spacing: 0.4, fill: inks.goldBright }), {
    ...onLogo(),
    scale: LOGO * 100,
    opacity: along([
      [start, HALF_LIT],
      [start + 30, 100],
    ]),
  });

/** The O of the name is a lantern that swings until its light is on. */
const litLantern = (): Layer[] => {
  const hook = onLogo(64, 1.5);
  const drawing = place(
    lantern({ radius: 9.1, color: inks.goldBright, weight: 2.4, cord: 6, tassel: 6.6 }),
    { y: 16.4 },
  );
  const swing = {
    ...hook,
    scale: LOGO * 100,
    turn: along([
      [0, 0],
      [14, 7],
      [32, -5],
      [48, 2.5],
      [62, -1],
      [LAST, 0],
    ]),
  };
  const flame = place(light(8.4, 0.95, '#fff0c4'), { y: 16.4 });
  return [
    layer(light(190, 0.42), {
      ...onLogo(64, 18),
      scale: along(
        [
          [4, 30],
          [52, 100],
          [LAST, 108],
        ],
        'out',
      ),
      opacity: along([
        [0, 30],
        [50, 100],
      ]),
    }),
    layer(flame, {
      ...swing,
      opacity: along([
        [2, 0],
        [14, 70],
        [20, 45],
        [34, 100],
      ]),
    }),
    layer(drawing, swing),
  ];
};

/**
 * An ornament on each side of a small diamond below the lantern, drawn from the middle outwards.
 */
const filigree = (): Layer[] => {
  const { x, y } = onLogo(64, 43);
  const grown = {
    drawn: along(
      [
        [20, 0],
        [62, 100],
      ],
      'out',
    ),
    opacity: along([
      [20, 0],
      [30, 90],
    ]),
  };
  return [
    ...[1, -1].map((side) =>
      layer(place(scroll(74, inks.gold, 1), { scaleX: side }), { x: x + side * 11, y, ...grown }),
    ),
    layer(diamond(7, 11, { fill: inks.goldBright }), {
      x,
      y,
      scale: along(
        [
          [14, 0],
          [34, 100],
        ],
        'out',
      ),
    }),
  ];
};

/** Paper lanterns that rise over the water. */
const afloat = (): Layer[] =>
  (
    [
      [52, 560, 7, 0],
      [112, 470, 5, 8],
      [318, 500, 6, 4],
      [352, 610, 8, 12],
      [212, 640, 6, 6],
    ] as const
  ).map(([x, y, radius, start]) =>
    layer(paperLantern(radius, inks.lantern), {
      at: along([
        [0, [x, y + 46]],
        [LAST, [x + radius - 6, y - 20]],
      ]),
      opacity: along([
        [start, 0],
        [start + 26, 95],
      ]),
    }),
  );

export const loading = () =>
  animation(WIDTH, HEIGHT, LAST + 1, [
    ...afloat(),
    ...litLantern(),
    sign('VEL', 27.6, 14),
    sign('R', 83.6, 14),
    sign('A', 104.4, 22),
    ...filigree(),
  ]);
