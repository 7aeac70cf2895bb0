import { inks } from '../inks';
import { paperLantern } from '../lights';
import { wheel as lanternWheel } from '../ornaments';
import { bankCard, rollerCoaster } from '../signs';
import { circle, ellipse, group, line, path, place, rect } from '../svg';

import { along, animation, layer, type Layer } from './lottie';

const SIZE = 300;
const MIDDLE = SIZE / 2;

const square = (frames: number, layers: Layer[]) => animation(SIZE, SIZE, frames, layers);
const cord = { fill: 'none', stroke: inks.goldDeep, strokeWidth: 2 };

/** A hanging lantern that swings in the wind. */
const revurozava = () =>
  square(90, [
    layer(line(0, 0, 0, 60, cord) + place(paperLantern(48), { y: 60 }), {
      x: MIDDLE,
      y: 10,
      turn: along([
        [0, 0],
        [15, 12],
        [37, -9],
        [57, 5],
        [75, -2],
        [89, 0],
      ]),
    }),
  ]);

/** A camera flashes and a photo comes out. */
const turfotos = () => {
  const photo =
    rect(-80, -90, 160, 180, { rx: 6, fill: inks.white, stroke: inks.goldPale, strokeWidth: 2 }) +
    rect(-68, -78, 136, 126, inks.greenDeep) +
    place(lanternWheel(46, inks.goldBright), { y: -15 });
  return square(60, [
    layer(photo, {
      x: MIDDLE,
      y: MIDDLE,
      turn: along(
        [
          [0, -16],
          [34, 5],
          [50, 3],
        ],
        'out',
      ),
      scale: along(
        [
          [0, 30],
          [30, 100],
        ],
        'out',
      ),
    }),
    layer(rect(0, 0, SIZE, SIZE, inks.lantern), {
      opacity: along(
        [
          [0, 0],
          [3, 90],
          [22, 0],
        ],
        'even',
      ),
    }),
  ]);
};

/** A train on a roller coaster. */
const varira = () => {
  const scale = 3.8;
  const car = rect(-13, -19, 26, 14, { rx: 4, fill: inks.redDeep }) + circle(0, -25, 6, inks.gold);
  const ride = [
    [0, 3, 50],
    [12, 12, 38],
    [24, 17, 20],
    [36, 25, 13],
    [44, 33, 20],
    [52, 39, 36],
    [60, 47, 40],
    [72, 57, 31],
    [89, 70, 26],
  ] as const;
  const leaning = [
    [0, 0],
    [12, -62],
    [24, -56],
    [36, 0],
    [44, 56],
    [52, 60],
    [60, 0],
    [72, -36],
    [89, 0],
  ] as const;
  return square(90, [
    layer(place(rollerCoaster(), { x: 11, y: 30, scale })),
    layer(car, {
      at: along(
        ride.map(([frame, x, y]) => [frame, [11 + x * scale, 30 + y * scale]]),
        'even',
      ),
      turn: along(
        leaning.map(([frame, turn]) => [frame, turn]),
        'even',
      ),
    }),
  ]);
};

const airBalloon = () => {
  const envelope =
    circle(0, -40, 78, inks.redDeep) +
    ellipse(0, -40, 50, 78, inks.paper) +
    ellipse(0, -40, 22, 78, inks.red);
  const basket =
    path('M-46 24L-14 78M46 24L14 78', cord) + rect(-18, 78, 36, 26, { rx: 5, fill: inks.brown });
  return square(90, [
    layer(basket + envelope, {
      at: along([
        [0, [MIDDLE, 190]],
        [45, [MIDDLE + 8, 158]],
        [89, [MIDDLE, 190]],
      ]),
      turn: along([
        [0, -3],
        [45, 3],
        [89, -3],
      ]),
    }),
  ]);
};

const balloon = () =>
  square(60, [
    layer(
      path('M0 0C-14 -40 14 -70 0 -110', cord) +
        ellipse(0, -170, 50, 62, inks.red) +
        ellipse(-18, -192, 9, 15, { fill: inks.white, fillOpacity: 0.5 }) +
        path('M-8 -106H8L0 -116Z', inks.redDeep),
      {
        x: MIDDLE,
        y: 270,
        turn: along([
          [0, -6],
          [30, 7],
          [59, -6],
        ]),
      },
    ),
  ]);

/** A card is held up to pay. */
const betaling = () =>
  square(60, [
    layer(place(bankCard(), { x: -108, y: -72, scale: 6 }), {
      at: along(
        [
          [0, [MIDDLE, -90]],
          [24, [MIDDLE, MIDDLE]],
        ],
        'out',
      ),
    }),
    layer(circle(0, 0, 34, inks.leaf), {
      x: 240,
      y: 210,
      scale: along(
        [
          [24, 0],
          [36, 115],
          [42, 100],
        ],
        'out',
      ),
    }),
    layer(path('M-14 1L-4 11L15 -10', { fill: 'none', stroke: inks.white, strokeWidth: 6 }), {
      x: 240,
      y: 210,
      drawn: along([
        [36, 0],
        [52, 100],
      ]),
    }),
  ]);

const bumperCars = () => {
  const car = (color: string) =>
    group(
      {},
      path('M-44 0C-44 -26 -20 -30 -8 -30L0 -12H40C46 -12 48 -6 48 0Z', color),
      rect(-54, 0, 108, 16, { rx: 8, fill: inks.black }),
      line(-34, -26, -34, -120, { stroke: inks.goldDeep, strokeWidth: 3 }),
      circle(-12, -46, 14, inks.gold),
    );
  const drive = (from: number, hit: number, back: number) =>
    along([
      [0, [from, 200]],
      [22, [hit, 200]],
      [38, [back, 200]],
      [59, [from, 200]],
    ]);
  return square(60, [
    layer(rect(10, 216, 280, 4, inks.goldPale)),
    layer(car(inks.turquoise), { at: drive(62, 96, 70) }),
    layer(place(car(inks.redDeep), { scaleX: -1 }), { at: drive(238, 204, 230) }),
  ]);
};

const wheel = () =>
  square(120, [
    layer(path('M-62 150L0 0L62 150', { ...cord, strokeWidth: 6 }), { x: MIDDLE, y: 140 }),
    layer(lanternWheel(130), {
      x: MIDDLE,
      y: 140,
      turn: along([
        [0, 0],
        [119, 360],
      ]),
    }),
  ]);

/** The attractions of the park, each as a small square picture. */
export const attractions = {
  revurozava,
  turfotos,
  varira,
  airBalloon,
  balloon,
  betaling,
  bumperCars,
  wheel,
};
