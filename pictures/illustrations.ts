/*
 * Composes larger pictures and the pictures for ticket packages from drawings of the neighbouring
 * modules, and keeps them in two objects keyed by picture path. A drawing is a string of SVG, so
 * `+` stacks parts, and what comes later covers what came before. Some sizes must change together:
 * `ridePhoto` shrinks a garden of 152 by 148 to a quarter, which fills its window of 38 by 37
 * exactly. The phone reaches down to 228 but is clipped at 168, where the closing line is drawn.
 * Both upgrade pictures share one function, so the gold card grows while the green one stays put.
 */
import { iconMedal, medal, ringed, window, zulEmblem } from './badges';
import { balloon } from './buildings';
import { seasonCard } from './cards';
import { gardenAtNight } from './garden';
import { iconAt } from './icons';
import { inks } from './inks';
import { logo } from './logo';
import { diamond, fleur, lantern, wheel } from './ornaments';
import { lamplighter, owl } from './people';
import { middle, row } from './picture';
import * as signs from './signs';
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
  withTiles,
} from './svg';
import { ticket } from './tickets';

/**
 * A card that changes from green to gold, in the light of a lantern or, when done, with confetti.
 */
const upgrade = (done: boolean) => (): Drawing =>
  withGlow(
    [
      [0, inks.lantern, 0.6],
      [1, inks.lantern, 0],
    ],
    (paint) => ellipse(130, 92, 128, 88, paint),
  ) +
  place(seasonCard('green'), { x: 88, y: 72, scale: 1.25, turn: -14 }) +
  place(seasonCard('gold'), { x: 152, y: 104, scale: done ? 1.72 : 1.5, turn: done ? -4 : 7 }) +
  (done
    ? confetti(260, 180, 46)
    : place(iconAt('sparkles', { size: 34, weight: 1.8 }), { x: 226, y: 40 }));

/**
 * Scatters `count` small papers over an area without chance: place, colour and turn all follow
 * from the index, so the same arguments give the same picture. The rectangle is drawn around (0,
 * 0), so it turns about its own middle before it is moved. Positions are those of the middles, so
 * a piece near an edge can stick out a little. `upgrade` stands above this constant but reads it
 * only when its inner function runs.
 */
const confetti = (width: number, height: number, count: number) =>
  times(count, (index) => {
    // Both steps are about 61.8, and the remainder wraps them at the width and at the height. In
    // 260 by 180, index 5 gives 309 % 260 = 49 across and 309.04 % 180 = 129.04 down, with the
    // second colour and a turn of 235. The spread comes from the two sides being different: in a
    // square area x and y would stay almost equal, and the pieces would lie along the diagonal.
    const [x, y] = [(index * 61.8) % width, (index * 38.2 * 1.618) % height];
    return place(
      rect(-2.4, -1.2, 4.8, 2.4, {
        rx: 0.5,
        fill: [inks.gold, inks.red, inks.turquoise, inks.lantern][index % 4],
      }),
      { x, y, turn: index * 47 },
    );
  });

/** A printed photo with a white border, 46 by 52 around (0, 0). */
const ridePhoto = raised(
  rect(-23, -26, 46, 52, { rx: 1.5, fill: inks.paper }) +
    clipped(
      rect(-19, -22, 38, 37),
      place(gardenAtNight({ width: 152, height: 148, shore: 122 }), {
        x: -19,
        y: -22,
        scale: 0.25,
      }) + place(balloon(), { x: -9, y: -10, scale: 0.2 }),
    ) +
    rect(-10, 18.6, 20, 1.6, { rx: 0.8, fill: inks.gold }),
);

/** A phone with a letter from the park, cut off at the lower edge, 220 by 170. */
const phoneWithLetter = (): Drawing =>
  withGlow(
    [
      [0, inks.lantern, 0.5],
      [1, inks.lantern, 0],
    ],
    (paint) => ellipse(110, 88, 108, 82, paint),
  ) +
  clipped(
    rect(0, 0, 220, 168),
    rect(55, 8, 110, 220, { rx: 17, fill: inks.night, stroke: inks.gold, strokeWidth: 2.4 }) +
      clipped(
        rect(61, 14, 98, 220, { rx: 12 }),
        place(gardenAtNight({ width: 98, height: 170, shore: 128 }), { x: 61, y: 14 }),
      ) +
      rect(95, 18, 30, 6, { rx: 3, fill: inks.night }),
  ) +
  raised(rect(40, 48, 140, 42, { rx: 9, fill: inks.paper })) +
  place(
    circle(0, 0, 13, inks.gold) + iconAt('mail', { size: 15, color: inks.white, weight: 1.4 }),
    { x: 62, y: 69 },
  ) +
  group(
    { fill: inks.gold },
    rect(83, 60, 62, 4, { rx: 2 }),
    rect(83, 70, 84, 3.4, { rx: 1.7, fillOpacity: 0.45 }),
    rect(83, 77.5, 56, 3.4, { rx: 1.7, fillOpacity: 0.45 }),
  ) +
  path('M20 168.5H200', { stroke: inks.gold, strokeWidth: 1.2, fill: 'none' });

/** The larger drawings. */
export const illustrations = {
  'image/veloraCard': row(80, 110, () =>
    window(place(seasonCard('gold'), { x: 40, y: 64, scale: 0.72, turn: -9 })),
  ),
  'image/ridePhotos': row(80, 110, () => window(place(ridePhoto, { x: 40, y: 64, turn: 7 }))),
  'image/tickets': row(80, 110, () =>
    window(
      place(ticket({ gold: true, sign: 'lantern' }), { x: 42, y: 56, scale: 0.68, turn: 14 }) +
        place(ticket(), { x: 39, y: 70, scale: 0.7, turn: -10 }),
    ),
  ),
  'image/phoneHalf': row(220, 170, phoneWithLetter),
  'image/mascot': row(120, 120, () => place(owl(), { x: 3, y: 6, scale: 0.95 })),
  'image/veloraMan': row(240, 300, lamplighter),
  'image/balloon': row(90, 130, () => place(balloon(), { x: 45, y: 66, scale: 1.35 })),
  'image/rollerCoaster': row(73, 60, signs.rollerCoaster),
  'image/shutter': row(
    72,
    72,
    middle(
      72,
      circle(0, 0, 33.5, { fill: 'none', stroke: inks.white, strokeWidth: 4 }) +
        circle(0, 0, 27, inks.white) +
        circle(0, 0, 24.5, { fill: 'none', stroke: inks.gold, strokeWidth: 0.8 }),
    ),
  ),
  'image/exclamation': row(
    153,
    153,
    middle(
      153,
      medal(
        75,
        rect(-5, -34, 10, 42, { rx: 5, fill: inks.lantern }) + circle(0, 24, 6.4, inks.lantern),
      ),
    ),
  ),
  'image/upgradePass1': row(260, 180, upgrade(false)),
  'image/upgradePass2': row(260, 180, upgrade(true)),
  'image/watermark': row(300, 250, () =>
    withTiles(
      { width: 150, height: 62.5, turn: -14 },
      group({ opacity: 0.5 }, place(logo(inks.white), { x: 14, y: 12 })),
      (paint) => rect(0, 0, 300, 250, paint),
    ),
  ),
  'push/info': row(120, 120, iconMedal(120, 'bell-ring')),
  'push/ride': row(120, 120, iconMedal(120, 'roller-coaster')),
  'push/zul': row(120, 120, middle(120, medal(59, zulEmblem(36, inks.lantern)))),
};

/**
 * Serves the package pictures that show one plain icon; the others call `row` with a drawing of
 * their own. The icon stays around (0, 0) when it goes to `ringed`, like the lantern and the
 * diamonds below. Its file is read when the inner function runs, so a name without a file throws
 * then and not when this helper is called.
 */
const packageIcon = (name: string) =>
  row(50, 50, () => ringed(iconAt(name, { size: 25, weight: 1.6 })));
/** The parts of a ticket package. */
export const packagePictures = {
  'digitalPackages/ticket': packageIcon('ticket'),
  'digitalPackages/tourPass': row(50, 50, () =>
    ringed(lantern({ radius: 9.5, weight: 2, cord: 4, tassel: 5 })),
  ),
  'digitalPackages/food': packageIcon('utensils'),
  'digitalPackages/fish': packageIcon('fish'),
  'digitalPackages/ridePhoto': packageIcon('camera'),
  'digitalPackages/wheel': packageIcon('ferris-wheel'),
  'digitalPackages/spinner': row(50, 50, () => place(wheel(24, inks.gold, 8), { x: 25, y: 25 })),
  'digitalPackages/diamonds': row(50, 50, () =>
    ringed(
      [-7.5, 0, 7.5]
        .map((x) => place(diamond(6.5, x ? 10 : 17, { fill: inks.gold }), { x }))
        .join(''),
    ),
  ),
  'digitalPackages/fleur': row(50, 50, () =>
    ringed(place(fleur(), { x: -12, y: -11.5, scale: 1.2 })),
  ),
};
