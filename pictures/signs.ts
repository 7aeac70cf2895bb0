import { iconAt } from './icons';
import { inks } from './inks';
import { letters } from './letters';
import { fleur } from './ornaments';
import { type Drawing, circle, clipped, group, line, path, place, rect, times } from './svg';

const strokes = (color: string, weight: number, ...drawings: Drawing[]) =>
  group(
    {
      fill: 'none',
      stroke: color,
      strokeWidth: weight,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    ...drawings,
  );

/** A disc with a sign cut out of it, so that tinting colours only the disc. */
export const disc =
  (size: number, cut: string, color = inks.gold) =>
  (): Drawing => {
    const half = size / 2;
    const radius = half * 0.88;
    return path(
      `M${half} ${half - radius}A${radius} ${radius} 0 1 1 ${half - 0.01} ${half - radius}Z${cut}`,
      { fill: color, fillRule: 'evenodd' },
    );
  };
export const plusCut = 'M14.7 9.6H17.3V14.7H22.4V17.3H17.3V22.4H14.7V17.3H9.6V14.7H14.7Z';
export const minusCut = 'M9.6 14.7H22.4V17.3H9.6Z';
export const checkCut = 'M8.8 13.7L6.1 11L7.4 9.7L8.8 11.1L12.6 7.2L13.9 8.5Z';

export const twoPhones = (): Drawing =>
  strokes(
    inks.gold,
    1.9,
    rect(3.5, 8, 12.5, 21, { rx: 2.6 }),
    path('M8.6 25.4H11'),
    path('M13 4.6A2.6 2.6 0 0 1 15.6 3H25.9A2.6 2.6 0 0 1 28.5 5.6V21.4A2.6 2.6 0 0 1 25.9 24H20'),
    path('M20 20.4H22'),
  );

export const phoneWithCards = (): Drawing =>
  strokes(
    inks.gold,
    1.9,
    path(
      'M16.5 12V5.6A2.6 2.6 0 0 0 13.9 3H5.6A2.6 2.6 0 0 0 3 5.6V26.4A2.6 2.6 0 0 0 5.6 29H13.9A2.6 2.6 0 0 0 16.4 27',
    ),
    rect(10.5, 15, 14.5, 9.4, { rx: 1.8 }),
    path('M10.5 18.4H25M15 11.6H27.2A1.8 1.8 0 0 1 29 13.4V20.6'),
  );

/** Sliders with a light above, which means that filters are set. */
export const setFilter = (): Drawing =>
  place(iconAt('sliders-horizontal', { size: 26 }), { x: 13, y: 14.5 }) +
  circle(21.6, 5, 3.6, inks.gold);

/** The park's gate. */
export const gate = (): Drawing =>
  strokes(
    inks.gold,
    1.8,
    path(
      'M4 28.5H28M6.5 28.5V11M25.5 28.5V11M6.5 11Q16 1.5 25.5 11M10.5 28.5V17A5.5 5.5 0 0 1 21.5 17V28.5M16 11.7V28.5',
    ),
    circle(6.5, 8.4, 1.1),
    circle(25.5, 8.4, 1.1),
    circle(16, 4.2, 1.1),
  );

/** A roller coaster with its train, 73 by 60. */
export const rollerCoaster = (): Drawing => {
  const track = 'M3 50C12 50 14 13 25 13S38 40 47 40S56 26 70 26';
  const posts = [
    [9, 41],
    [14, 25],
    [19.5, 15.5],
    [25, 13],
    [30.5, 18],
    [36, 29],
    [41.5, 37.6],
    [47, 40],
    [53, 36],
    [59, 30],
    [65, 27],
  ];
  return strokes(
    inks.gold,
    0.9,
    path(track, { strokeWidth: 2.4 }),
    ...posts.map(([x = 0, y = 0]) => line(x, y + 2, x, 55)),
    path('M2 55H71', { strokeWidth: 1.4 }),
    ...[
      [28.6, 14.1, 32],
      [33.3, 19.5, 60],
      [36.8, 26.5, 66],
    ].map(([x = 0, y = 0, turn = 0]) =>
      place(
        rect(-3.1, -5.2, 6.2, 3.2, { rx: 1, fill: inks.gold, stroke: 'none' }) +
          circle(0, -7.2, 1.5, { fill: inks.gold, stroke: 'none' }),
        { x, y, turn },
      ),
    ),
  );
};

/** Four corners that frame the area of a scanner. */
export const focus = (width: number, height: number, inset: number) => (): Drawing => {
  const [right, bottom, arm, round] = [width - inset, height - inset, 30, 16];
  const corner = (x: number, y: number, turnX: number, turnY: number) =>
    `M${x} ${y + turnY * (arm + round)}V${y + turnY * round}Q${x} ${y} ${x + turnX * round} ${y}H${x + turnX * (arm + round)}`;
  const d = [
    corner(inset, inset, 1, 1),
    corner(right, inset, -1, 1),
    corner(right, bottom, -1, -1),
    corner(inset, bottom, 1, -1),
  ].join('');
  return strokes(inks.white, 4, path(d)) + strokes(inks.gold, 1.3, path(d));
};

/** A small bank card, 36 by 24. */
export const bankCard = (): Drawing =>
  group(
    {},
    rect(0.5, 0.5, 35, 23, { rx: 3, fill: inks.greenDeep, stroke: inks.gold }),
    rect(1, 5, 34, 4, inks.night),
    rect(4.5, 12.5, 6.5, 5, { rx: 1, fill: inks.goldBright }),
    group(
      { fill: inks.paper, fillOpacity: 0.8 },
      rect(14, 13, 17, 1.5, { rx: 0.7 }),
      rect(14, 16.5, 10, 1.5, { rx: 0.7 }),
    ),
  );

/** Payment by phone, 36 by 24. */
export const phonePayment = (blue: string): Drawing =>
  group(
    {},
    rect(0.5, 0.5, 35, 23, { rx: 3, fill: inks.white, stroke: inks.grey }),
    rect(9, 3.5, 10, 17, { rx: 2, fill: blue }),
    rect(10.5, 6, 7, 10.5, { rx: 0.6, fill: inks.white }),
    path('M12 11L13.6 12.8L16.3 9.4', {
      fill: 'none',
      stroke: blue,
      strokeWidth: 1.5,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    }),
    strokes(blue, 1.4, path('M21.8 9.6Q23.4 12 21.8 14.4M24.6 7.6Q27.4 12 24.6 16.4')),
  );

/** An apple with a leaf, 24 by 24. */
export const apple = (): Drawing =>
  group(
    { fill: inks.white },
    path(
      'M12 7.4C13.6 6.3 15.6 5.9 17.4 6.9C19.8 8.2 20.7 11 20 14.1C19.2 17.7 17 21.5 14.6 21.5C13.6 21.5 13 21 12 21S10.4 21.5 9.4 21.5C7 21.5 4.8 17.7 4 14.1C3.3 11 4.2 8.2 6.6 6.9C8.4 5.9 10.4 6.3 12 7.4Z',
    ),
    path('M12.2 5.9C12.1 3.6 13.6 1.9 16 1.6C16.2 4 14.7 5.8 12.2 5.9Z'),
  );

/** A tall letter f, 12 by 21. */
export const friendsLetter = (color: string): Drawing =>
  letters('f', { x: 6, y: 20.6, size: 28, font: 'condensed', fill: color });

/** The social networks of the park, 24 by 24. */
export const socialSigns = {
  facebook: (): Drawing =>
    strokes(inks.gold, 1.5, circle(12, 12, 10)) +
    letters('f', { x: 12.2, y: 18, size: 17, font: 'condensed', fill: inks.gold }),
  youtube: (): Drawing =>
    strokes(inks.gold, 1.5, rect(1.5, 5, 21, 14, { rx: 4 })) +
    path('M10 9L15.2 12L10 15Z', inks.gold),
  instagram: (): Drawing =>
    strokes(inks.gold, 1.5, rect(2.5, 2.5, 19, 19, { rx: 5.5 }), circle(12, 12, 4.4)) +
    circle(17.2, 6.8, 1.2, inks.gold),
};

export const dots = (width: number, height: number, count: number, radius: number) => (): Drawing =>
  group(
    { fill: inks.gold },
    times(count, (index) => circle(((index + 0.5) * width) / count, height / 2, radius)),
  );

export const arrowHead = (width: number, height: number, d: string) => (): Drawing =>
  strokes(inks.black, 1.3, clipped(rect(0, 0, width, height), path(d)));

/** A line with the park's lily in the middle, 249 by 14. */
export const separator = (): Drawing =>
  group(
    { fill: inks.gold },
    path('M0 7L112 6.4V7.6ZM249 7L137 6.4V7.6Z'),
    circle(108, 7, 1.3),
    circle(141, 7, 1.3),
    place(fleur(), { x: 117, y: 0.25, scale: 0.75 }),
  );

/** Two twigs that point away from the text between a pair of them, 64 by 16. */
export const sprig = (): Drawing =>
  place(fleur(), { x: 62, y: 0.5, turn: 90, scale: 0.75 }) +
  group({ fill: inks.gold }, path('M2 8L46 7.3V8.7Z'), circle(44, 8, 1.4), circle(39, 8, 0.9));

/** A row of arches for the upper edge of a benefit, 317 by 22. */
export const arches = (): Drawing =>
  strokes(
    inks.gold,
    0.8,
    path('M4 4H313M4 6.2H313'),
    times(15, (index) => {
      const x = 10.5 + index * 21.14;
      return (
        path(`M${x - 10.57} 6.2Q${x - 10} 15 ${x} 15T${x + 10.57} 6.2`) +
        circle(x, 17.6, 1.1, { fill: inks.gold, stroke: 'none' }) +
        path(`M${x} 8.2L${x + 1.8} 10.8L${x} 13.4L${x - 1.8} 10.8Z`, {
          fill: inks.gold,
          stroke: 'none',
        })
      );
    }),
  );
