/*
 * Draws the small signs of the app as SVG text: medals, emblems, map pins, a calendar page and
 * framed icons. Most are built around (0, 0) from sizes relative to a radius, and `place` then
 * moves them to the middle of their frame. Within a drawing the later parts cover the earlier
 * ones, so the order of the arguments is the order of the layers. Several functions take their
 * settings first and return a function that makes the drawing when it is called.
 */
import { type IconStyle, iconAt } from './icons';
import { inks, mix } from './inks';
import { letters } from './letters';
import { diamond, fleur } from './ornaments';
import {
  type Drawing,
  circle,
  clipped,
  ellipse,
  group,
  line,
  path,
  place,
  raised,
  rect,
  times,
  withGlow,
  withGradient,
} from './svg';

/**
 * Places dots at equal angles on a circle around (0, 0). The 36 of a medal are 10 degrees apart.
 */
const beads = (radius: number, count: number, size: number, color: string) =>
  times(count, (index) => {
    // Dividing by `count` and not by `count - 1` keeps a dot from landing on the first one after a
    // full turn.
    const angle = (index / count) * 2 * Math.PI;
    return circle(Math.cos(angle) * radius, Math.sin(angle) * radius, size, color);
  });

/** A green medal with lamps along its edge, around (0, 0). */
export const medal = (radius: number, sign: Drawing): Drawing =>
  group(
    {},
    withGradient(
      [
        [0, inks.goldBright],
        [1, inks.goldDeep],
      ],
      (paint) => circle(0, 0, radius, paint),
    ),
    circle(0, 0, radius * 0.9, inks.night),
    beads(radius * 0.95, 36, radius * 0.018, inks.paper),
    withGlow(
      [
        [0, mix(inks.green, inks.lantern, 0.3)],
        [0.65, inks.greenDeep],
        [1, inks.night],
      ],
      (paint) => circle(0, 0, radius * 0.88, paint),
    ),
    circle(0, 0, radius * 0.81, { fill: 'none', stroke: inks.gold, strokeWidth: radius * 0.013 }),
    sign,
  );

export const iconMedal =
  (size: number, icon: string, style: IconStyle = {}) =>
  (): Drawing =>
    place(
      medal(
        size / 2 - 1,
        iconAt(icon, { size: size * 0.46, color: inks.lantern, weight: size / 46, ...style }),
      ),
      {
        x: size / 2,
        y: size / 2,
      },
    );

/** The emblem of the loyalty programme around (0, 0): its letter in a ring of rays. */
export const zulEmblem = (radius: number, color = inks.gold, rays = 24): Drawing =>
  group(
    {},
    group(
      { fill: color },
      times(rays, (index) => {
        // Long and short rays take turns. With an odd number of rays, two long ones would meet
        // where the circle closes.
        const long = index % 2 === 0;
        // Half the width of a ray's base. The bases together measure 3.8 times the radius, less
        // than the 4.65 around the circle on which they stand, so gaps remain for any number of
        // rays.
        const half = (radius * 1.9) / rays;
        // The base lies at 0.74 of the radius, just outside the ring below, whose outer edge is at
        // 0.69. The ray is drawn pointing up, and the rotation around (0, 0) brings it to its
        // place, so its points must stay relative to the centre.
        return path(
          `M${-half} ${-radius * 0.74}L0 ${-radius * (long ? 1 : 0.88)}L${half} ${-radius * 0.74}Z`,
          {
            transform: `rotate(${(index * 360) / rays})`,
          },
        );
      }),
    ),
    circle(0, 0, radius * 0.66, { fill: 'none', stroke: color, strokeWidth: radius * 0.06 }),
    letters('Z', { x: 0, y: radius * 0.345, size: radius * 0.98, fill: color }),
  );

/** The programme's logo, 55 by 61: the emblem below the park's lily. */
export const zulLogo = (color = inks.gold): Drawing =>
  place(fleur(color), { x: 19.5, y: 0, scale: 0.8 }) +
  place(zulEmblem(22.5, color), { x: 27.5, y: 37.6 });

/** A calendar page, 25 by 27. */
export const calendarLeaf = (day: number) => (): Drawing =>
  group(
    {},
    rect(1.8, 4, 21.4, 21.2, { rx: 2.6, fill: 'none', stroke: inks.gold, strokeWidth: 1.4 }),
    path('M1.8 9.8V6.6A2.6 2.6 0 0 1 4.4 4H20.6A2.6 2.6 0 0 1 23.2 6.6V9.8Z', inks.gold),
    ...[7.6, 17.4].map((x) =>
      line(x, 1.5, x, 5.4, { stroke: inks.gold, strokeWidth: 1.6, strokeLinecap: 'round' }),
    ),
    letters(String(day), { x: 12.4, y: 22.2, size: 14.2, font: 'condensed', fill: inks.gold }),
  );

/** An arched window at night, 80 by 110. */
export const window = (inside: Drawing): Drawing => {
  // The outline of the window, moved inwards by `gap` on all sides. The curve is always a half
  // circle around (40, 40), so frames with different gaps run parallel. A gap of 5 gives a radius
  // of 35, sides at 5 and 75 and a foot at 105. The gap must stay below 40.
  const arch = (gap: number) =>
    `M${gap} ${110 - gap}V${40}A${40 - gap} ${40 - gap} 0 0 1 ${80 - gap} 40V${110 - gap}Z`;
  // The golden arch is covered by a dark one 2.1 further in, and what is left of it forms the
  // frame. `inside` is drawn over the stars and the dark strip at the foot, and clipped to the
  // dark arch.
  return group(
    {},
    withGradient(
      [
        [0, inks.goldBright],
        [1, inks.goldDeep],
      ],
      (paint) => path(arch(0.5), paint),
    ),
    withGradient(
      [
        [0, inks.night],
        [1, inks.green],
      ],
      (paint) => path(arch(2.6), paint),
    ),
    clipped(
      path(arch(2.6)),
      withGlow(
        [
          [0, inks.lantern, 0.5],
          [1, inks.lantern, 0],
        ],
        (paint) => ellipse(40, 62, 44, 44, paint),
      ) +
        [
          [16, 34],
          [24, 18],
          [62, 26],
          [55, 13],
          [68, 44],
          [11, 50],
        ]
          .map(([x = 0, y = 0]) => circle(x, y, 0.6, { fill: inks.paper, fillOpacity: 0.8 }))
          .join('') +
        rect(0, 97, 80, 13, { fill: inks.night, fillOpacity: 0.55 }) +
        inside,
    ),
    path(arch(5), { fill: 'none', stroke: inks.gold, strokeWidth: 0.7 }),
  );
};

/** A ribbon with a word across a map pin, for the day's events. */
const ribbon = (word: string) =>
  rect(-21, -10, 42, 13, { rx: 2, fill: inks.white }) +
  letters(word, { x: 0, y: 0.3, size: 11, font: 'condensed', fill: inks.redDeep, spacing: 0.3 });

/**
 * With a `word`, the icon gets smaller and moves up to make room for the ribbon.
 */
export type PinSign = { icon: string; color: string; word?: string };

/** A map pin, 44 by 56, with its point at the lower edge. A selected pin is taller and golden. */
export const pin =
  ({ icon, color, word }: PinSign, chosen: boolean) =>
  (): Drawing => {
    // The point is at (0, 0), and the head is a circle of radius 18 around (0, -31), so the top is
    // at -49. The circles and icons below rely on that centre.
    const drop = 'M0 0C-3.4 -8 -18 -17 -18 -31A18 18 0 0 1 18 -31C18 -17 3.4 -8 0 0Z';
    // A chosen pin loses the colour of its kind; only the icon still tells what it is.
    const head = chosen ? inks.night : color;
    const drawn = group(
      {},
      withGradient(
        chosen
          ? [
              [0, inks.lantern],
              [1, inks.gold],
            ]
          : [[0, inks.white]],
        (paint) =>
          raised(path(drop, paint), {
            blur: 1.3,
            down: 0.8,
            strength: 0.5,
            color: inks.black,
          }),
      ),
      circle(0, -31, 15.4, head),
      chosen ? circle(0, -31, 13.6, { fill: 'none', stroke: inks.gold, strokeWidth: 0.7 }) : '',
      word
        ? place(iconAt(icon, { size: 13, color: inks.white, weight: 1.5, fill: inks.white }), {
            y: -39,
          }) + place(ribbon(word), { y: -25 })
        : place(
            iconAt(icon, { size: 19, color: chosen ? inks.lantern : inks.white, weight: 1.7 }),
            { y: -31 },
          ),
    );
    // The point lands on (22, 54) at both scales, so a pin does not shift on the map when it is
    // chosen. Its top rises from about 10.9 to 4. The ribbon, 42 wide, grows to 42.8 and still
    // fits into the 44.
    return place(drawn, { x: 22, y: 54, scale: chosen ? 1.02 : 0.88 });
  };

/** A round sign for a kind of place. */
export const sign = (size: number, icon: string, color: string) => (): Drawing =>
  place(
    circle(0, 0, size / 2 - 0.5, color) +
      circle(0, 0, size / 2 - 2.2, {
        fill: 'none',
        stroke: inks.white,
        strokeWidth: 0.6,
        strokeOpacity: 0.75,
      }) +
      iconAt(icon, { size: size * 0.56, color: inks.white, weight: size / 21 }),
    { x: size / 2, y: size / 2 },
  );

/** A part of a ticket package: an icon in a thin ring, 50 by 50. */
export const ringed = (icon: Drawing): Drawing =>
  place(
    circle(0, 0, 23.6, { fill: 'none', stroke: inks.gold, strokeWidth: 1.2 }) +
      circle(0, 0, 21.2, { fill: 'none', stroke: inks.gold, strokeWidth: 0.5 }) +
      icon,
    { x: 25, y: 25 },
  );

/** A small word between two options or two times. */
export const wordBetween =
  (word: string, width: number, height: number, size: number) => (): Drawing =>
    group(
      {},
      letters(word, {
        x: width / 2,
        y: height / 2 + size * 0.26,
        size,
        font: 'italic',
        fill: inks.gold,
      }),
      ...[-1, 1].map((side) =>
        place(diamond(size * 0.34, size * 0.22, { fill: inks.gold }), {
          x: width / 2,
          y: height / 2 + side * size * 0.82,
        }),
      ),
    );
