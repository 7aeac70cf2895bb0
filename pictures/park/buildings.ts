/*
 * Draws the buildings of the park as scenes with fixed coordinates, laid out around the middle
 * line x = 600 and standing on `GROUND`. Each scene is one string in which later parts cover
 * earlier ones, so the order of the terms is the depth: the pillars of `bandstand` come after its
 * players and stand in front of them. `times` repeats a part and the index spaces it, or picks the
 * left or right side. `stage` and `theatre` hand their contents to `stageWith` and add what is in
 * front of it.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { crowd, person, stageWith } from './people';
import { GROUND, halo, lamp } from './scenery';

/** Two towers and an arch of lamps. */
export const gate = () =>
  times(2, (side) => {
    // Side 0 is the left tower, from 230 to 350, and side 1 its mirror image, from 850 to 970.
    const x = side ? 850 : 230;
    return (
      rect(x, 270, 120, GROUND - 260, inks.paper) +
      rect(x - 12, 262, 144, 22, paints.gold) +
      path(`M${x - 20} 264L${x + 60} 110L${x + 140} 264z`, inks.moss) +
      circle(x + 60, 104, 11, paints.gold) +
      path(`M${x + 60} 40l58 18l-58 20z`, inks.red) +
      stroke(`M${x + 60} 36v66`, inks.gold, 5) +
      times(2, (index) =>
        path(`M${x + 38} ${430 + index * 130}v-54a22 22 0 0 1 44 0v54z`, inks.lantern),
      )
    );
  }) +
  path('M340 420Q600 130 860 420V340Q600 60 340 340z', inks.moss) +
  stroke('M340 420Q600 130 860 420M340 340Q600 60 860 340', paints.gold, 11) +
  times(13, (index) => {
    const part = index / 12;
    // A parabola that runs midway between the two edges of the arch. At the ends y is 380, halfway
    // between 340 and 420; in the middle it is 380 - 142 = 238, where the edges are at 200 and
    // 275. If the arch changes, these numbers must change too.
    const [x, y] = [340 + 520 * part, 380 - 4 * 142 * part * (1 - part)];
    // The halo comes first, so the lamp stays sharp on top of it.
    return halo(x, y, 44) + circle(x, y, 13, inks.lantern);
  }) +
  path('M350 650V470M850 650', inks.night) +
  times(2, (side) =>
    times(6, (index) =>
      stroke(
        `M${side ? 640 + index * 34 : 390 + index * 34} 650V${480 - (side ? 5 - index : index) * -6}`,
        inks.gold,
        7,
      ),
    ),
  ) +
  times(4, (index) =>
    place(person(index, { coat: [inks.red, inks.turquoise, inks.moss, inks.copper][index] }), {
      x: 470 + index * 92,
      y: 690,
      scale: index % 2 ? 0.42 : 0.56,
    }),
  );

/**
 * The order hides the lower half of the seller: lit window and halo, then the person, then the
 * counter from 510 to 536 and the wall once more from 536 down. The big ticket comes after that
 * wall, or it would be covered.
 */
export const ticketBooth = () =>
  rect(400, 270, 400, GROUND - 262, inks.red) +
  times(5, (index) =>
    rect(440 + index * 80, 270, 12, GROUND - 262, { fill: inks.copper, opacity: 0.4 }),
  ) +
  path('M350 280L600 120L850 280z', inks.moss) +
  circle(600, 112, 18, paints.gold) +
  path('M480 520V390a120 90 0 0 1 240 0v130z', inks.lantern) +
  halo(600, 430, 280, 0.7) +
  place(person(1, { coat: inks.night }), { x: 600, y: 614, scale: 0.86 }) +
  rect(460, 510, 280, 26, { fill: paints.gold, rx: 8 }) +
  rect(400, 536, 400, GROUND - 526, inks.red) +
  place(
    rect(-90, -36, 180, 66, { fill: '#e6cf95', rx: 10 }) +
      circle(-90, -3, 13, inks.red) +
      circle(90, -3, 13, inks.red) +
      stroke('M-44 -30V24', inks.goldDeep, 4, { strokeDasharray: '8 8' }) +
      path('M20 -26l7 16l17 2l-13 11l4 17l-15 -9l-15 9l4 -17l-13 -11l17 -2z', inks.red),
    { x: 600, y: 600, turn: -4 },
  ) +
  lamp(250, GROUND, 230) +
  lamp(950, GROUND, 230);

/**
 * Rows stand 44 apart, at 800, 756 and 712. A seat is 72 wide in a step of 96, which leaves gaps
 * of 24; the middle row is darker and moved 40 sideways, so its seats cover those gaps.
 */
const seats = () =>
  times(3, (row) =>
    times(13, (index) =>
      path(
        `M${-10 + index * 96 + (row % 2) * 40} ${800 - row * 44}v-50q36 -30 72 0v50z`,
        row % 2 ? '#8f3a31' : inks.red,
      ),
    ),
  );

/**
 * The speakers end at y = 0 of their own drawing, so placing them at 576 sets them on the same
 * floor as the foot of the microphone. The crowd is added last and stands in front.
 */
export const stage = () =>
  stageWith(
    halo(600, 420, 260) +
      microphone +
      times(2, (side) =>
        place(
          rect(-44, -170, 88, 170, { fill: inks.night, rx: 8 }) +
            circle(0, -50, 32, '#33413a') +
            circle(0, -122, 22, '#33413a'),
          { x: side ? 860 : 340, y: 576 },
        ),
      ),
    '#24463f',
  ) + crowd(750);

/**
 * Made once, when the module loads, so `stage` must not be called before this line has run. The
 * head reaches down to 345 and covers the tip of the pole at 340.
 */
const microphone =
  stroke('M600 576V340', inks.goldPale, 8) +
  stroke('M560 576h80', inks.goldPale, 10) +
  circle(600, 326, 19, inks.goldPale);

/**
 * The curtains mirror each other, with x becoming 1200 - x: 480 on the left is 720 on the right,
 * which leaves 240 open at the floor and more above. The seats come last, in front of the stage.
 */
export const theatre = () =>
  stageWith(
    times(2, (side) =>
      path(
        side ? 'M1040 130Q780 180 720 576H1040z' : 'M160 130Q420 180 480 576H160z',
        side ? '#8f3a31' : inks.red,
      ),
    ) + halo(600, 430, 200),
    '#12201b',
  ) + seats();

/** Eight pillars and a copper roof. */
export const bandstand = () =>
  ellipse(600, 650, 380, 40, inks.night) +
  rect(250, 560, 700, 84, { fill: inks.paper, rx: 10 }) +
  times(14, (index) => path(`M${264 + index * 50} 640v-56a17 17 0 0 1 34 0v56z`, inks.moss)) +
  rect(236, 548, 728, 18, paints.gold) +
  halo(600, 430, 360, 0.7) +
  times(4, (index) =>
    place(
      person(index, { coat: inks.night, left: [-20, 20], right: [44, 10] }) +
        place(ellipse(0, 0, 20, 26, paints.gold), { x: 6, y: -206 }),
      { x: 400 + index * 134, y: 550, scale: 0.62 },
    ),
  ) +
  times(6, (index) => stroke(`M${280 + index * 128} 550V290`, inks.paper, 15)) +
  path('M220 296Q600 170 980 296Q600 336 220 296z', inks.moss) +
  path('M330 262Q560 230 600 100Q640 230 870 262z', '#4f7d66') +
  circle(600, 92, 16, paints.gold) +
  times(13, (index) =>
    circle(240 + index * 60, 300 + 16 * Math.sin((index / 12) * Math.PI), 9, inks.lantern),
  );

/** Columns, steps and a row of lit doors. */
export const concertHall = () =>
  rect(170, 300, 860, GROUND - 300, inks.paper) +
  path('M140 304L600 130L1060 304z', '#e2d8b8') +
  path('M250 290L600 160L950 290z', inks.moss) +
  place(
    stroke('M-40 24V-36L30 -48V12', inks.gold, 9) +
      ellipse(-52, 26, 17, 13, inks.gold) +
      ellipse(18, 14, 17, 13, inks.gold),
    { x: 600, y: 244 },
  ) +
  rect(150, 296, 900, 26, paints.gold) +
  times(5, (index) =>
    path(
      `M${258 + index * 150} ${GROUND - 20}V440a42 42 0 0 1 84 0v${GROUND - 460}z`,
      inks.lantern,
    ),
  ) +
  times(
    6,
    (index) =>
      rect(200 + index * 150, 322, 46, GROUND - 340, '#d5c9a4') +
      rect(192 + index * 150, 322, 62, 18, inks.goldPale),
  ) +
  times(4, (index) =>
    rect(
      130 - index * 22,
      GROUND - 26 + index * 20,
      940 + index * 44,
      20,
      index % 2 ? inks.goldPale : '#c9bd96',
    ),
  ) +
  halo(600, 540, 420, 0.4);
