/*
 * Draws the park's buildings, each exported function returning a string of SVG shapes rather than
 * a whole document. The shapes are joined with + and SVG paints them in that order, so the order
 * is also the depth: a piece moved forward in the sum ends up behind its neighbours. Most measures
 * are fixed numbers around the middle line x = 600, while walls take their height from GROUND and
 * stretch if it changes. The stage and the theatre hand their scenery to stageWith and append the
 * audience or the seats afterwards. A fill such as url(#gold) is a reference, so the document that
 * takes in a piece must define that id.
 */
import { area, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { crowd, person, stageWith } from './people';
import { GROUND, halo, lamp } from './scenery';

/** Two towers and an arch of lamps. */
export const gate = () =>
  repeat(2, (side) => {
    // Side is 0, then 1. The towers mirror each other around x = 600: one spans 230 to 350, the
    // other 850 to 970. The arch runs from 340 to 860 and is painted after them, so it overlaps
    // each by 10; move a tower and the arch must follow.
    const x = side ? 850 : 230;
    return (
      box(x, 270, 120, GROUND - 260, ink.cream) +
      box(x - 12, 262, 144, 22, 'url(#gold)') +
      area(`M${x - 20} 264L${x + 60} 110L${x + 140} 264z`, ink.moss) +
      circle(x + 60, 104, 11, 'url(#gold)') +
      area(`M${x + 60} 40l58 18l-58 20z`, ink.red) +
      line(`M${x + 60} 36v66`, ink.gold, 5) +
      repeat(2, (index) =>
        area(`M${x + 38} ${430 + index * 130}v-54a22 22 0 0 1 44 0v54z`, ink.glow),
      )
    );
  }) +
  area('M340 420Q600 130 860 420V340Q600 60 340 340z', ink.moss) +
  line('M340 420Q600 130 860 420M340 340Q600 60 860 340', 'url(#gold)', 11) +
  repeat(13, (index) => {
    // Thirteen lamps need a divisor of 12, so that part runs from exactly 0 to exactly 1 and both
    // ends of the arch get a lamp. Change the two numbers together.
    const part = index / 12;
    // Follows the middle of the arch's band. The product part * (1 - part) peaks at a quarter, so
    // the factor 4 makes 142 the full rise: y is 380 at both ends, halfway between the curves' 340
    // and 420, and 238 at x = 600, where the curves pass at 200 and 275.
    const [x, y] = [340 + 520 * part, 380 - 4 * 142 * part * (1 - part)];
    return halo(x, y, 44) + circle(x, y, 13, ink.glow);
  }) +
  area('M350 650V470M850 650', ink.night) +
  repeat(2, (side) =>
    repeat(6, (index) =>
      line(
        `M${side ? 640 + index * 34 : 390 + index * 34} 650V${480 - (side ? 5 - index : index) * -6}`,
        ink.gold,
        7,
      ),
    ),
  ) +
  repeat(4, (index) =>
    at(
      470 + index * 92,
      690,
      person(index, { coat: [ink.red, ink.blue, ink.moss, ink.copper][index] }),
      0,
      index % 2 ? 0.42 : 0.56,
    ),
  );

/** A small house with a big window. */
export const ticketBooth = () =>
  box(400, 270, 400, GROUND - 262, ink.red) +
  repeat(5, (index) =>
    box(440 + index * 80, 270, 12, GROUND - 262, ink.copper, 0, 'opacity=".4"'),
  ) +
  area('M350 280L600 120L850 280z', ink.moss) +
  circle(600, 112, 18, 'url(#gold)') +
  area('M480 520V390a120 90 0 0 1 240 0v130z', ink.glow) +
  halo(600, 430, 280, 0.7) +
  at(600, 614, person(1, { coat: ink.night }), 0, 0.86) +
  box(460, 510, 280, 26, 'url(#gold)', 8) +
  box(400, 536, 400, GROUND - 526, ink.red) +
  at(
    600,
    600,
    box(-90, -36, 180, 66, '#e6cf95', 10) +
      circle(-90, -3, 13, ink.red) +
      circle(90, -3, 13, ink.red) +
      line('M-44 -30V24', ink.bronze, 4, 'stroke-dasharray="8 8"') +
      area('M20 -26l7 16l17 2l-13 11l4 17l-15 -9l-15 9l4 -17l-13 -11l17 -2z', ink.red),
    -4,
  ) +
  lamp(250, GROUND, 230) +
  lamp(950, GROUND, 230);

/**
 * Each row stands 44 higher than the last, at 800, 756 and 712. The middle row is shifted by 40
 * and darker, which keeps the seats from lining up in columns. A seat is 72 wide in a step of 96,
 * and thirteen of them run past the right edge of a picture 1200 wide.
 */
const seats = () =>
  repeat(3, (row) =>
    repeat(13, (index) =>
      area(
        `M${-10 + index * 96 + (row % 2) * 40} ${800 - row * 44}v-50q36 -30 72 0v50z`,
        row % 2 ? '#8f3a31' : ink.red,
      ),
    ),
  );

/**
 * Uses microphone, a constant set further down. That works because this body runs when called,
 * after the module has loaded; a call made while the module is still loading, above that constant,
 * would throw. The speakers are drawn upwards from their zero point, so y = 576 puts their feet
 * level with the microphone's.
 */
export const stage = () =>
  stageWith(
    halo(600, 420, 260) +
      microphone +
      repeat(2, (side) =>
        at(
          side ? 860 : 340,
          576,
          box(-44, -170, 88, 170, ink.night, 8) +
            circle(0, -50, 32, '#33413a') +
            circle(0, -122, 22, '#33413a'),
        ),
      ),
    '#24463f',
  ) + crowd(750);

/**
 * A finished string, not a function, with its place in the picture built in. The head at 326 with
 * radius 19 reaches down to 345 and so hides the top end of the stem at 340.
 */
const microphone =
  line('M600 576V340', ink.light, 8) +
  line('M560 576h80', ink.light, 10) +
  circle(600, 326, 19, ink.light);

/**
 * The curtains mirror each other around x = 600 and leave an opening from 480 to 720 at the floor,
 * y = 576. The light is added after them and so falls over their inner edges.
 */
export const theatre = () =>
  stageWith(
    repeat(2, (side) =>
      area(
        side ? 'M1040 130Q780 180 720 576H1040z' : 'M160 130Q420 180 480 576H160z',
        side ? '#8f3a31' : ink.red,
      ),
    ) + halo(600, 430, 200),
    '#12201b',
  ) + seats();

/** Eight pillars and a copper roof. */
export const bandstand = () =>
  ellipse(600, 650, 380, 40, ink.night) +
  box(250, 560, 700, 84, ink.cream, 10) +
  repeat(14, (index) => area(`M${264 + index * 50} 640v-56a17 17 0 0 1 34 0v56z`, ink.moss)) +
  box(236, 548, 728, 18, 'url(#gold)') +
  halo(600, 430, 360, 0.7) +
  repeat(4, (index) =>
    at(
      400 + index * 134,
      550,
      person(index, { coat: ink.night, left: [-20, 20], right: [44, 10] }) +
        at(6, -206, ellipse(0, 0, 20, 26, 'url(#gold)')),
      0,
      0.62,
    ),
  ) +
  repeat(6, (index) => line(`M${280 + index * 128} 550V290`, ink.cream, 15)) +
  area('M220 296Q600 170 980 296Q600 336 220 296z', ink.moss) +
  area('M330 262Q560 230 600 100Q640 230 870 262z', '#4f7d66') +
  circle(600, 92, 16, 'url(#gold)') +
  repeat(13, (index) =>
    circle(240 + index * 60, 300 + 16 * Math.sin((index / 12) * Math.PI), 9, ink.glow),
  );

/** Columns, steps and a row of lit doors. */
export const concertHall = () =>
  box(170, 300, 860, GROUND - 300, ink.cream) +
  area('M140 304L600 130L1060 304z', '#e2d8b8') +
  area('M250 290L600 160L950 290z', ink.moss) +
  at(
    600,
    244,
    line('M-40 24V-36L30 -48V12', ink.gold, 9) +
      ellipse(-52, 26, 17, 13, ink.gold) +
      ellipse(18, 14, 17, 13, ink.gold),
  ) +
  box(150, 296, 900, 26, 'url(#gold)') +
  repeat(5, (index) =>
    area(`M${258 + index * 150} ${GROUND - 20}V440a42 42 0 0 1 84 0v${GROUND - 460}z`, ink.glow),
  ) +
  repeat(
    6,
    (index) =>
      box(200 + index * 150, 322, 46, GROUND - 340, '#d5c9a4') +
      box(192 + index * 150, 322, 62, 18, ink.light),
  ) +
  repeat(4, (index) =>
    box(
      130 - index * 22,
      GROUND - 26 + index * 20,
      940 + index * 44,
      20,
      index % 2 ? ink.light : '#c9bd96',
    ),
  ) +
  halo(600, 540, 420, 0.4);
