import { inks } from '../inks';
import { diamond, fleur, lantern, scroll } from '../ornaments';
import { circle, type Drawing, ellipse, group, line, path, place, rect, withGlow } from '../svg';

import { along, animation, layer, type Layer } from './lottie';

const WIDTH = 300;
const MIDDLE = WIDTH / 2;

const stroke = (strokeWidth: number, color = inks.gold) => ({
  fill: 'none',
  stroke: color,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

const light = (radius: number, strength = 0.8) =>
  withGlow(
    [
      [0, inks.lantern, strength],
      [0.45, inks.lantern, strength * 0.45],
      [1, inks.lantern, 0],
    ],
    (paint) => circle(0, 0, radius, paint),
  );

/** An ornament on each side, so that all alerts have the same frame. */
const scrolls = (y: number, gap: number): Layer[] =>
  [1, -1].map((side) =>
    layer(place(scroll(62, inks.goldPale, 1.1), { scaleX: side }), { x: MIDDLE + side * gap, y }),
  );

/** The wind blows out the lantern's light, which then comes back. */
const generic = () => {
  const swing = {
    x: MIDDLE,
    y: 2,
    turn: along([
      [0, 0],
      [10, 15],
      [22, -12],
      [34, 8],
      [46, -4],
      [59, 0],
    ]),
  };
  const flame = along([
    [0, 100],
    [8, 100],
    [13, 15],
    [17, 60],
    [21, 0],
    [36, 0],
    [44, 80],
    [48, 55],
    [56, 100],
  ]);
  return animation(WIDTH, 140, 60, [
    ...scrolls(74, 62),
    layer(place(light(66), { y: 66 }), { ...swing, opacity: flame }),
    layer(place(lantern({ radius: 36, weight: 6.5, cord: 24, tassel: 24 }), { y: 66 }), swing),
  ]);
};

const bulb = (lit: boolean): Drawing =>
  group(
    {},
    lit ? light(17, 0.9) : '',
    rect(-2.6, -9, 5.2, 5, { rx: 1, fill: inks.goldDeep }),
    ellipse(0, 2, 5.6, 6.6, {
      fill: lit ? inks.lantern : inks.white,
      stroke: inks.gold,
      strokeWidth: 1.4,
    }),
  );

/** Two ends of a string of lights that almost touch. */
const noData = () => {
  const y = 62;
  const reach = [
    [0, 0],
    [14, 12],
    [18, 9],
    [22, 12],
    [34, 0],
    [59, 0],
  ] as const;
  const half = (side: 1 | -1, end: Drawing): Layer[] => {
    const at = along(
      reach.map(([frame, near]) => [frame, [MIDDLE - side * (24 - near), y]]),
      'soft',
    );
    const cord =
      path('M0 0C-24 2 -32 34 -62 38C-90 42 -108 18 -114 -20', stroke(2.4, inks.goldDeep)) +
      circle(-114.6, -23.5, 3.6, stroke(2.2));
    const spots = [
      [-40, 36],
      [-68, 46],
      [-95, 32],
    ] as const;
    const lights = (lit: boolean) =>
      spots.map(([x, down]) => place(bulb(lit), { x, y: down })).join('');
    const turned = (drawing: Drawing) => place(drawing, { scaleX: side });
    return [
      layer(turned(cord), { at }),
      layer(turned(lights(false)), { at }),
      layer(turned(lights(true)), {
        at,
        opacity: along(
          [
            [0, 0],
            [13, 0],
            [16, 100],
            [19, 25],
            [22, 100],
            [30, 0],
            [59, 0],
          ],
          'even',
        ),
      }),
      layer(turned(end), { at }),
    ];
  };
  const plug =
    path('M-14 -10H0V10H-14C-19 10 -22 6 -22 0C-22 -6 -19 -10 -14 -10Z', inks.gold) +
    path('M0 -5H10M0 5H10', stroke(3.2, inks.goldDeep));
  const socket =
    path('M-18 -12H0V12H-18C-24 12 -27 7 -27 0C-27 -7 -24 -12 -18 -12Z', inks.gold) +
    rect(-3, -13.5, 5, 27, { rx: 2, fill: inks.goldDeep });
  const spark = [-58, -90, -122]
    .map((turn) => place(line(12, 0, 21, 0, stroke(2.4, inks.flame)), { turn }))
    .join('');
  return animation(WIDTH, 190, 60, [
    ...half(1, plug),
    ...half(-1, socket),
    layer(spark + place(spark, { scale: -1, scaleX: 1 }), {
      x: MIDDLE + 2,
      y,
      opacity: along(
        [
          [0, 0],
          [12, 0],
          [14, 100],
          [18, 30],
          [21, 100],
          [27, 0],
        ],
        'even',
      ),
      scale: along(
        [
          [12, 60],
          [22, 110],
        ],
        'out',
      ),
    }),
    ...scrolls(160, 12),
    layer(diamond(8, 12, { fill: inks.gold }), { x: MIDDLE, y: 160 }),
  ]);
};

/** An hourglass runs out and turns over. */
const timeOut = () => {
  const turned = {
    x: MIDDLE,
    y: 140,
    turn: along([
      [0, 0],
      [58, 0],
      [86, 180],
    ]),
  };
  const glass =
    'M-44 -88C-44 -40 -7 -24 -7 0C-7 24 -44 40 -44 88H44C44 40 7 24 7 0C7 -24 44 -40 44 -88Z';
  const stand = (side: number) =>
    rect(-60, side * 96 - 6, 120, 12, { rx: 3, fill: inks.gold }) +
    rect(-52, side * 86 - 2, 104, 4, { rx: 2, fill: inks.goldDeep }) +
    place(fleur(inks.goldDeep), {
      x: -10,
      y: side * 104 + (side < 0 ? -18 : 18),
      scale: -side,
      scaleX: 1,
    });
  const pillar = (x: number) =>
    line(x, -88, x, 88, stroke(4)) +
    [-44, 0, 44]
      .map((y) =>
        diamond(9, 13, { fill: inks.goldDeep }).replace(
          '<path',
          `<path transform="translate(${x} ${y})"`,
        ),
      )
      .join('');
  // Both heaps of sand grow and shrink from the narrow middle of the glass.
  const above = path('M-37 -62C-32 -36 -5 -22 -4 0H4C5 -22 32 -36 37 -62Z', inks.lantern);
  const below = path('M-39 0C-26 -8 -12 -36 0 -40C12 -36 26 -8 39 0Z', inks.lantern);
  return animation(WIDTH, 300, 90, [
    layer(place(light(130, 0.5), {}), { x: MIDDLE, y: 140 }),
    layer(path(glass, inks.white), turned),
    layer(above, {
      ...turned,
      scale: along(
        [
          [0, 100],
          [52, 0],
          [86, 0],
          [87, 100],
        ],
        'even',
      ),
    }),
    layer(line(0, -2, 0, 82, stroke(2.4, inks.lantern)), {
      ...turned,
      opacity: along(
        [
          [0, 0],
          [3, 100],
          [50, 100],
          [54, 0],
        ],
        'even',
      ),
    }),
    layer(below, {
      x: MIDDLE,
      y: 226,
      scale: along(
        [
          [2, 0],
          [54, 100],
        ],
        'even',
      ),
      opacity: along([
        [0, 100],
        [58, 100],
        [64, 0],
      ]),
    }),
    layer(path(glass, stroke(3.4)), turned),
    layer(stand(1) + stand(-1) + pillar(54) + pillar(-54), turned),
  ]);
};

/** After three tries the lock closes. */
const tooManyAttempts = () => {
  const shake = along([
    [0, 0],
    [34, 0],
    [37, 5],
    [41, -5],
    [45, 4],
    [49, -2],
    [53, 0],
  ]);
  const tries = [-1, 0, 1].flatMap((place, index) => {
    const spot = { x: MIDDLE + place * 26, y: 128 };
    return [
      layer(diamond(12, 16, { fill: inks.white, stroke: inks.gold, strokeWidth: 1.6 }), spot),
      layer(diamond(12, 16, { fill: inks.redDeep }), {
        ...spot,
        scale: along(
          [
            [index * 9 + 2, 0],
            [index * 9 + 8, 125],
            [index * 9 + 12, 100],
          ],
          'out',
        ),
      }),
    ];
  });
  const body =
    rect(-33, -1, 66, 50, { rx: 8, fill: inks.gold }) +
    rect(-28, 4, 56, 40, { rx: 5, fill: 'none', stroke: inks.paper, strokeWidth: 1.3 }) +
    circle(0, 19, 6.4, inks.brown) +
    path('M-2.6 21H2.6L4.6 35H-4.6Z', inks.brown);
  return animation(WIDTH, 140, 60, [
    ...scrolls(66, 58),
    layer(path('M-20 14V-12C-20 -38 20 -38 20 -12V14', stroke(7.5, inks.goldDeep)), {
      at: along(
        [
          [0, [MIDDLE, 48]],
          [28, [MIDDLE, 48]],
          [33, [MIDDLE, 61]],
        ],
        'out',
      ),
      turn: shake,
    }),
    layer(body, { x: MIDDLE, y: 58, turn: shake }),
    ...tries,
  ]);
};

/** A key that fits into the lock but does not turn. */
const wrongCombination = () => {
  const y = 64;
  const key =
    circle(-58, 0, 17, stroke(6)) +
    [0, 90, 180, 270]
      .map((turn) => place(circle(24, 0, 4.4, inks.gold), { x: -58, turn }))
      .join('') +
    place(diamond(9, 13, { fill: inks.goldDeep }), { x: -58 }) +
    rect(-40, -3.4, 60, 6.8, { rx: 2, fill: inks.gold }) +
    path('M2 2V15H8V9H12V15H18V2Z', inks.gold);
  const plate =
    path(
      'M0 -50C14 -50 15 -38 24 -34C31 -30 30 -14 30 0C30 14 31 30 24 34C15 38 14 50 0 50C-14 50 -15 38 -24 34C-31 30 -30 14 -30 0C-30 -14 -31 -30 -24 -34C-15 -38 -14 -50 0 -50Z',
      {
        fill: inks.paper,
        stroke: inks.gold,
        strokeWidth: 3,
      },
    ) +
    circle(0, -6, 9, inks.brown) +
    path('M-4 -3H4L7 19H-7Z', inks.brown) +
    [-40, 40].map((at) => circle(0, at, 2.4, inks.goldDeep)).join('');
  return animation(WIDTH, 130, 60, [
    layer(plate, {
      x: 212,
      y,
      turn: along([
        [0, 0],
        [20, 0],
        [23, 2.5],
        [27, -2.5],
        [31, 1.5],
        [35, 0],
      ]),
    }),
    layer(key, {
      at: along([
        [0, [118, y]],
        [16, [186, y - 4]],
        [38, [186, y - 4]],
        [54, [118, y]],
      ]),
      turn: along([
        [16, 0],
        [22, 9],
        [26, -7],
        [30, 7],
        [34, -4],
        [38, 0],
      ]),
    }),
  ]);
};

/** One animation for each kind of alert. */
export const alerts = { generic, noData, timeOut, tooManyAttempts, wrongCombination };
