/*
 * Draws close-up pictures of people on rides, filling an area of 1200 by 800. `screamer` gives
 * each person from the waist up, and `rush` adds streaks of speed behind them in the two pictures
 * with a vehicle. The vehicle or the seat bar follows the people in the string and hides where
 * their bodies end.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { halo } from './scenery';

type Rider = { skin: string; hair: string; coat: string; hasLongHair?: boolean };

/**
 * The pictures pick riders by position and use `!` to assure the compiler that the entry exists.
 * Removing one would make `screamer` fail on undefined, and reordering would change who appears
 * where.
 */
const riders: readonly Rider[] = [
  { skin: inks.skin, hair: '#7a3f22', coat: inks.red, hasLongHair: true },
  { skin: '#8d5f40', hair: '#1d1512', coat: inks.gold },
  { skin: '#f0d2b4', hair: '#d9b25c', coat: inks.turquoise, hasLongHair: true },
];

/** A person from the waist up with raised arms. The chin is at (0, 0). */
function screamer({ skin, hair, coat, hasLongHair }: Rider, isBrave = true) {
  // `side` is -1 or 1 and mirrors every x. Sleeve, forearm, hand and fingers follow each other
  // upwards; subtracting 1.5 centres the four fingers, at offsets of -16.5, -5.5, 5.5 and 16.5.
  const arm = (side: number) =>
    stroke(`M${side * 62} 78Q${side * 128} 10 ${side * 112} -146`, coat, 38) +
    stroke(`M${side * 113} -138L${side * 108} -176`, skin, 26) +
    circle(side * 106, -190, 21, skin) +
    times(4, (finger) => stroke(`M${side * 106} -196l${(finger - 1.5) * 11} -30`, skin, 9));
  // A brave rider has wide open eyes. Otherwise each eye is squeezed shut into an angle whose tip
  // points to the nose, at 16 from the middle.
  const eye = (side: number) =>
    isBrave
      ? circle(side * 27, -76, 15, inks.paper) + circle(side * 27, -73, 7, inks.night)
      : stroke(`M${side * 40} -84l${-side * 24} 10l${side * 24} 10`, inks.night, 6);
  // Strands that the wind lifts from the head. Nine strands at steps of 15.5 or six at steps of 24
  // both cover about the width of the head, from x -62 to x 62 or 58.
  const flying = times(hasLongHair ? 9 : 6, (index) => {
    const x = -62 + index * (hasLongHair ? 15.5 : 24);
    const height = hasLongHair ? 120 : 34;
    // The tip moves sideways by `x / 3 + 14`, so the strands fan out and lean to the right: the
    // leftmost of long hair shifts by about -7, the rightmost by about 35.
    return stroke(`M${x} -112q${x / 6 - 8} ${-height * 0.6} ${x / 3 + 14} ${-height}`, hair, 24);
  });
  // The flying hair comes first to stay behind the head, and the face is built up over the skin
  // from hair to teeth.
  return (
    flying +
    path('M-92 210Q-104 40 -40 24H40Q104 40 92 210z', coat) +
    arm(-1) +
    arm(1) +
    rect(-20, -14, 40, 50, skin) +
    ellipse(0, -66, 66, 76, skin) +
    path('M-68 -74Q-66 -150 0 -150T68 -74Q40 -118 0 -116T-68 -74z', hair) +
    eye(-1) +
    eye(1) +
    stroke('M-42 -104q14 -12 28 -4M14 -108q14 -8 28 4', hair, 6) +
    ellipse(0, -28, 25, 31, '#5b1f1c') +
    ellipse(0, -10, 16, 11, inks.rose) +
    rect(-16, -56, 32, 9, { fill: inks.paper, rx: 4 })
  );
}

/**
 * Streaks start 430 away from (600, 380), which keeps the middle clear for the faces, and end at
 * 980, beyond even the farthest corner.
 */
const rush = (color: string) =>
  times(26, (index) => {
    // Steps of 13.85 degrees spread 26 streaks over a full turn. The extra 0, 3 or 6 degrees makes
    // the gaps uneven: index 4 gives 58.4 instead of 55.4.
    const turn = index * 13.85 + (index % 3) * 3;
    return place(stroke('M430 0H980', color, 4 + (index % 4) * 3, { opacity: 0.22 }), {
      x: 600,
      y: 380,
      turn,
    });
  });

/** Three people in a row, photographed on the first drop. */
export const coasterPhoto = () =>
  rect(0, 0, 1200, 800, { fill: inks.greenDeep, opacity: 0.75 }) +
  rush(inks.lantern) +
  place(screamer(riders[0]!), { x: 330, y: 400, turn: -7, scale: 1.12 }) +
  place(screamer(riders[2]!, false), { x: 870, y: 400, turn: 7, scale: 1.12 }) +
  place(screamer(riders[1]!), { x: 600, y: 410, scale: 1.2 }) +
  path('M130 800Q150 560 330 560H870Q1050 560 1070 800z', inks.red) +
  stroke('M150 720Q170 575 335 575H865Q1030 575 1050 720', paints.gold, 20) +
  stroke('M220 600Q600 520 980 600', inks.night, 26) +
  path('M600 620l28 54l62 8l-46 42l12 60l-56 -30l-56 30l12 -60l-46 -42l62 -8z', paints.gold) +
  times(
    2,
    (side) => halo(side ? 960 : 240, 690, 110) + circle(side ? 960 : 240, 690, 30, inks.lantern),
  );

/** Two people in a log boat, with splashing water. */
export const flumePhoto = () =>
  rect(0, 0, 1200, 800, '#365a4c') +
  rush(inks.paper) +
  place(screamer(riders[2]!), { x: 430, y: 400, turn: -6, scale: 1.2 }) +
  place(screamer(riders[0]!, false), { x: 780, y: 390, turn: 6, scale: 1.2 }) +
  ellipse(600, 700, 350, 170, paints.wood) +
  ellipse(600, 690, 270, 118, '#c69a63') +
  times(3, (ring) =>
    ellipse(600, 690, 210 - ring * 66, 90 - ring * 28, {
      fill: 'none',
      stroke: '#8a6239',
      strokeWidth: 9,
    }),
  ) +
  times(2, (side) =>
    place(
      path(
        'M-230 0Q-230 -330 -70 -420Q-90 -250 0 -300Q40 -470 130 -500Q80 -250 190 0z',
        inks.pale,
      ) + path('M-130 0Q-120 -200 -30 -250Q-20 -140 50 -190Q90 -110 110 0z', inks.paper),
      { x: side ? 950 : 250, y: 800, scaleX: side ? -1 : 1 },
    ),
  ) +
  times(34, (index) =>
    circle((index * 197) % 1200, 140 + ((index * 89) % 480), 6 + (index % 5) * 4, {
      fill: inks.paper,
      opacity: 0.8,
    }),
  );

/** A person on a flying swing, between lanterns. */
export const swingPhoto = () =>
  times(2, (side) => stroke(`M${side ? 730 : 470} 620L${side ? 660 : 540} -20`, inks.goldDeep, 9)) +
  place(screamer(riders[0]!), { x: 600, y: 400, turn: -8, scale: 1.35 }) +
  rect(420, 640, 360, 44, { fill: paints.gold, rx: 20 }) +
  stroke('M430 620Q600 560 770 620', inks.copper, 20);
