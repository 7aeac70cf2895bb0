/*
 * Draws the photographs taken on the rides. `screamer` builds a rider from the waist up, and each
 * scene places, tilts and scales riders from the shared list. The car, log or bar is painted after
 * them and hides the cut at the waist. In the coaster picture the middle rider comes last of the
 * three and so overlaps both neighbours. `rush` adds the streaks of speed behind the riders in two
 * of the scenes.
 */
import { area, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { halo } from './scenery';

type Rider = { skin: string; hair: string; coat: string; hasLongHair?: boolean };

/**
 * The scenes pick riders by index and assert that they exist, so keep at least three; a new order
 * would change who sits where.
 */
const riders: readonly Rider[] = [
  { skin: '#e3bd97', hair: '#7a3f22', coat: ink.red, hasLongHair: true },
  { skin: '#8d5f40', hair: '#1d1512', coat: ink.gold },
  { skin: '#f0d2b4', hair: '#d9b25c', coat: ink.blue, hasLongHair: true },
];

/** Somebody from the waist up, arms in the air, at the very moment; the chin is the zero point. */
function screamer({ skin, hair, coat, hasLongHair }: Rider, isBrave = true) {
  // `side` is -1 or 1 and multiplies the x values, so one formula gives both arms. Subtracting 1.5
  // centres the four fingers: their tips spread by -16.5, -5.5, 5.5 and 16.5.
  const arm = (side: number) =>
    line(`M${side * 62} 78Q${side * 128} 10 ${side * 112} -146`, coat, 38) +
    line(`M${side * 113} -138L${side * 108} -176`, skin, 26) +
    circle(side * 106, -190, 21, skin) +
    repeat(4, (finger) => line(`M${side * 106} -196l${(finger - 1.5) * 11} -30`, skin, 9));
  // A brave rider has open eyes; otherwise each eye is squeezed into an angle whose tip points to
  // the nose.
  const eye = (side: number) =>
    isBrave
      ? circle(side * 27, -76, 15, ink.cream) + circle(side * 27, -73, 7, ink.night)
      : line(`M${side * 40} -84l${-side * 24} 10l${side * 24} 10`, ink.night, 6);
  // Count and spacing belong together, so that either style spans the head: nine long strands
  // reach from -62 to -62 + 8 × 15.5 = 62, six short ones from -62 to 58.
  const flying = repeat(hasLongHair ? 9 : 6, (index) => {
    const x = -62 + index * (hasLongHair ? 15.5 : 24);
    const height = hasLongHair ? 120 : 34;
    return line(`M${x} -112q${x / 6 - 8} ${-height * 0.6} ${x / 3 + 14} ${-height}`, hair, 24);
  });
  // The strands go first so that the head covers their roots; the face follows on top of the skin.
  return (
    flying +
    area('M-92 210Q-104 40 -40 24H40Q104 40 92 210z', coat) +
    arm(-1) +
    arm(1) +
    box(-20, -14, 40, 50, skin) +
    ellipse(0, -66, 66, 76, skin) +
    area('M-68 -74Q-66 -150 0 -150T68 -74Q40 -118 0 -116T-68 -74z', hair) +
    eye(-1) +
    eye(1) +
    line('M-42 -104q14 -12 28 -4M14 -108q14 -8 28 4', hair, 6) +
    ellipse(0, -28, 25, 31, '#5b1f1c') +
    ellipse(0, -10, 16, 11, ink.rose) +
    box(-16, -56, 32, 9, ink.cream, 4)
  );
}

const rush = (colour: string) =>
  repeat(26, (index) => {
    // 26 steps of 13.85 degrees make about one full turn, and the extra 0, 3 or 6 degrees breaks
    // the regularity. The lines start 430 units from the centre, which keeps the middle clear.
    const turn = index * 13.85 + (index % 3) * 3;
    return at(600, 380, line('M430 0H980', colour, 4 + (index % 4) * 3, 'opacity=".22"'), turn);
  });

/** Three in a row, as the camera of the first drop sees them. */
export const coasterPhoto = () =>
  box(0, 0, 1200, 800, ink.tree, 0, 'opacity=".75"') +
  rush(ink.glow) +
  at(330, 400, screamer(riders[0]!), -7, 1.12) +
  at(870, 400, screamer(riders[2]!, false), 7, 1.12) +
  at(600, 410, screamer(riders[1]!), 0, 1.2) +
  area('M130 800Q150 560 330 560H870Q1050 560 1070 800z', ink.red) +
  line('M150 720Q170 575 335 575H865Q1030 575 1050 720', 'url(#gold)', 20) +
  line('M220 600Q600 520 980 600', ink.night, 26) +
  area('M600 620l28 54l62 8l-46 42l12 60l-56 -30l-56 30l12 -60l-46 -42l62 -8z', 'url(#gold)') +
  repeat(
    2,
    (side) => halo(side ? 960 : 240, 690, 110) + circle(side ? 960 : 240, 690, 30, ink.glow),
  );

/** Two in a log, and most of the lake. */
export const flumePhoto = () =>
  box(0, 0, 1200, 800, '#365a4c') +
  rush(ink.cream) +
  at(430, 400, screamer(riders[2]!), -6, 1.2) +
  at(780, 390, screamer(riders[0]!, false), 6, 1.2) +
  ellipse(600, 700, 350, 170, 'url(#wood)') +
  ellipse(600, 690, 270, 118, '#c69a63') +
  repeat(3, (ring) =>
    ellipse(600, 690, 210 - ring * 66, 90 - ring * 28, 'none', 'stroke="#8a6239" stroke-width="9"'),
  ) +
  repeat(2, (side) =>
    at(
      side ? 950 : 250,
      800,
      area('M-230 0Q-230 -330 -70 -420Q-90 -250 0 -300Q40 -470 130 -500Q80 -250 190 0z', ink.pale) +
        area('M-130 0Q-120 -200 -30 -250Q-20 -140 50 -190Q90 -110 110 0z', ink.cream),
      0,
      side ? '-1 1' : 1,
    ),
  ) +
  repeat(34, (index) =>
    circle(
      (index * 197) % 1200,
      140 + ((index * 89) % 480),
      6 + (index % 5) * 4,
      ink.cream,
      'opacity=".8"',
    ),
  );

/** One who flies, among the lanterns. */
export const swingPhoto = () =>
  repeat(2, (side) => line(`M${side ? 730 : 470} 620L${side ? 660 : 540} -20`, ink.bronze, 9)) +
  at(600, 400, screamer(riders[0]!), -8, 1.35) +
  box(420, 640, 360, 44, 'url(#gold)', 20) +
  line('M430 620Q600 560 770 620', ink.copper, 20);
