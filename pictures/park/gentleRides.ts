/*
 * Draws six gentle rides as SVG markup, painted from back to front by the order in which the parts
 * are joined. Swans, bumper cars and mirror visitors are built round a local origin so that place
 * can repeat, mirror or stretch them; the vintage car and the house are mostly written straight in
 * scene coordinates, about 1200 wide and 800 high. In hauntedHouse the window grid skips row 1,
 * index 2, since that window would start at x 616, where the door stands between 596 and 680.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { GROUND, halo, lamp, lantern } from './scenery';

/**
 * Hats are separate half circles drawn with the same radius, so they must change with the face:
 * radius 28 at x -70 goes with a hat from -98 to -42. In vintageCar the same helper also draws the
 * hand at the end of the arm.
 */
const face = (x: number, y: number, r = 10) => circle(x, y, r, inks.skin);

/**
 * The y is that of the axle, so y plus r has to meet the ground. In parkTrain 592 + 48 and 598 +
 * 42 both give 640, the line of the rail. The spokes reach 0.7 of the radius, just inside the pale
 * disc of 0.72, and their width grows with the wheel.
 */
const wheel = (x: number, y: number, r: number) =>
  circle(x, y, r, inks.night) +
  circle(x, y, r * 0.72, inks.paper) +
  times(8, (index) =>
    stroke(`M${x} ${y}L${around(x, y, r * 0.7, index * 45).join(' ')}`, inks.goldDeep, r / 12),
  ) +
  circle(x, y, r * 0.2, paints.gold);

/** A boat shaped like a swan, among water lilies. */
export const swanBoat = () => {
  const swan =
    path(
      'M-250 10Q-260 -110 -150 -92Q-40 -74 70 -70Q130 -76 132 -150Q130 -260 196 -276Q262 -286 262 -226L232 -216Q196 -226 190 -170Q190 -60 250 -20Q240 60 130 70H-120Q-220 70 -250 10z',
      inks.paper,
    ) +
    path('M262 -240l58 16l-60 18z', '#d8823f') +
    circle(236, -246, 7, inks.night) +
    path('M262 -250q-16 -8 -26 4l18 14z', inks.night) +
    stroke('M-230 -30Q-120 20 30 4M-214 0Q-100 44 60 24M-240 -60Q-140 -30 0 -24', '#d9d0b4', 8) +
    rect(-120, -96, 170, 26, { fill: inks.red, rx: 10 }) +
    face(-70, -150, 28) +
    path('M-98 -152a28 28 0 0 1 56 0z', inks.copper) +
    path('M-100 -96q4 -32 30 -32t30 32z', inks.turquoise) +
    face(8, -140, 22) +
    path('M-14 -142a22 22 0 0 1 44 0z', inks.gold) +
    path('M-14 -96q2 -26 22 -26t22 26z', inks.red);
  // The second swan is the reflection: the negative scale turns it upside down and flattens it,
  // while scaleX keeps the full width. A replace with a string changes only the first match, so
  // the opacity lands on the first group tag. If place stopped writing such a tag, replace would
  // change nothing and the reflection would be fully opaque.
  return (
    place(swan, { x: 560, y: 590, scale: 1.15 }) +
    place(swan, { x: 560, y: 680, scale: -0.35, scaleX: 1.15 }).replace('<g', '<g opacity=".16"') +
    times(7, (index) => {
      // Seven lily pads 176 apart, from x 90 to 1146, at three heights in turn: index 2 lies at
      // 442, 760.
      const [x, y] = [90 + index * 176, 700 + (index % 3) * 30];
      // Only the pads with an odd index carry a flower. Its five petals share one base and fan out
      // from -56 to 56 degrees in steps of 28.
      return (
        path(`M${x} ${y}l46 -10a50 16 0 1 1 -4 -6z`, inks.moss) +
        (index % 2
          ? times(5, (leaf) =>
              place(ellipse(0, -16, 7, 18, leaf % 2 ? inks.rose : inks.paper), {
                x,
                y: y - 6,
                turn: -56 + leaf * 28,
              }),
            )
          : '')
      );
    }) +
    lantern(150, 560, 16) +
    lantern(1050, 600, 18)
  );
};

/** A small open car with a large horn. */
export const vintageCar = () =>
  ellipse(600, 650, 430, 26, { fill: inks.night, opacity: 0.6 }) +
  path('M230 560Q220 470 330 456L520 446L560 360H780L800 450H900Q960 460 960 560z', inks.red) +
  path('M250 556Q246 486 340 470L540 460V556z', '#8f3f37') +
  stroke('M560 360L520 300M520 300L520 450', inks.gold, 10) +
  rect(796, 462, 40, 90, { fill: paints.gold, rx: 8 }) +
  stroke('M330 462v88M360 458v92M390 456v94M420 454v96', '#6f2f29', 6) +
  circle(250, 474, 34, paints.gold) +
  circle(243, 474, 22, inks.lantern) +
  halo(230, 474, 170) +
  stroke('M210 580H980', paints.gold, 18) +
  wheel(352, 590, 76) +
  wheel(850, 590, 76) +
  face(650, 300, 44) +
  path('M604 296a46 46 0 0 1 92 0l20 6h-112z', inks.brown) +
  path('M596 420q6 -76 54 -76t56 76z', inks.turquoise) +
  circle(560, 396, 42, { fill: 'none', stroke: inks.night, strokeWidth: 9 }) +
  stroke('M640 380L566 400', inks.turquoise, 20) +
  face(566, 400, 12) +
  stroke('M470 440q-30 -50 -78 -44', inks.gold, 9) +
  path('M396 376l-46 -10v60l46 -12z', paints.gold) +
  lamp(1080, GROUND, 200);

/** Two cars that are about to collide. */
export const bumperCar = () => {
  // Despite its name, number is a colour: it fills the driver's body and paints the arm. The
  // driver comes after the bodywork and the bumper, and the steering wheel after the arm, so that
  // it lies over the hand.
  const car = (paint: string, number: string) =>
    stroke('M-120 -60V-330', inks.goldPale, 7) +
    path('M-150 -330h60l-22 24h-16z', inks.lantern) +
    path('M-180 30Q-190 -90 -60 -96L20 -60Q150 -60 176 30z', paint) +
    ellipse(0, 34, 206, 40, inks.night) +
    ellipse(0, 24, 200, 34, '#2f2c28') +
    path('M-100 -90q10 -80 60 -80t54 96z', number) +
    face(-42, -196, 42) +
    path('M-84 -198a42 42 0 0 1 84 0z', inks.brown) +
    stroke('M-10 -130L62 -92', number, 22) +
    ellipse(70, -84, 12, 34, { fill: inks.night, transform: 'rotate(-24 70 -84)' }) +
    circle(134, -20, 20, inks.lantern) +
    halo(150, -20, 90);
  // The negative scaleX mirrors the second car so that the two face each other. Their centres at
  // 350 and 870 have their middle at 610, which is where the star is centred, so it has to move
  // when a car does. The star comes last to cover both bumpers.
  return (
    rect(0, 120, 1200, 30, inks.night) +
    times(
      24,
      (index) =>
        circle(26 + index * 50, 152, 9, index % 2 ? inks.lantern : inks.rose) +
        halo(26 + index * 50, 152, 30),
    ) +
    ellipse(600, 690, 640, 110, '#39443d') +
    place(car(inks.red, inks.gold), { x: 350, y: 620, turn: 4, scale: 1.1 }) +
    place(car(inks.turquoise, inks.paper), { x: 870, y: 620, turn: -3, scale: 1.1, scaleX: -1.1 }) +
    path(
      'M610 470l18 44l44 -20l-20 44l46 16l-46 18l20 44l-44 -20l-18 44l-18 -44l-44 20l20 -44l-46 -18l46 -16l-20 -44l44 20z',
      inks.lantern,
    )
  );
};

/** A dark house with one lit window. */
export const hauntedHouse = () =>
  path(
    `M330 ${GROUND}L350 330L300 340L460 170L600 240L760 120L900 330L850 322L880 ${GROUND}z`,
    '#16231f',
  ) +
  path(
    'M286 346L460 160L600 236L770 104L916 338L880 342L760 160L604 282L460 204L316 356z',
    '#2e3d35',
  ) +
  rect(700, 130, 40, 100, '#16231f') +
  times(3, (index) =>
    circle(724 + index * 24, 96 - index * 34, 18 + index * 9, {
      fill: inks.leaf,
      opacity: 0.35 - index * 0.08,
    }),
  ) +
  times(2, (row) =>
    times(4, (index) =>
      row === 1 && index === 2
        ? ''
        : rect(392 + index * 112, 350 + row * 120, 58, 78, {
            fill: (index + row) % 3 ? inks.lantern : '#0a120f',
            rx: 4,
          }) +
          stroke(
            `M${421 + index * 112} ${350 + row * 120}v78M${392 + index * 112} ${389 + row * 120}h58`,
            '#16231f',
            5,
          ),
    ),
  ) +
  halo(600, 470, 360, 0.3) +
  path(`M596 ${GROUND}V520a42 42 0 0 1 84 0v${GROUND - 520}z`, inks.copper) +
  circle(664, 590, 7, inks.gold) +
  path('M966 560Q966 430 1040 430T1114 560V640l-25 -24l-24 24l-25 -24l-25 24l-24 -24l-25 24z', {
    fill: inks.paper,
    opacity: 0.92,
  }) +
  circle(1018, 500, 11, inks.night) +
  circle(1064, 500, 11, inks.night) +
  ellipse(1041, 538, 13, 18, inks.night) +
  stroke('M200 470h130', inks.night, 10) +
  stroke('M200 470V650', inks.night, 12) +
  path('M216 486h100v64h-100z', inks.copper) +
  circle(266, 518, 18, inks.gold) +
  times(4, (index) =>
    place(
      path(
        'M0 0q-24 -26 -56 -8q20 2 24 20q18 -10 32 4q14 -14 32 -4q4 -18 24 -20q-32 -18 -56 8z',
        inks.night,
      ),
      { x: 190 + index * 270, y: 150 + (index % 2) * 70 },
    ),
  );

/** Golden frames that all show the same person. */
export const mirrorMaze = () => {
  // Only the width is multiplied by stretch, so the figure gets thinner or fatter at the same
  // height. With size 0.88 and stretch 1.5 the horizontal scale is 1.32. Position is left to the
  // outer place call.
  const visitor = (size: number, stretch: number) =>
    place(
      face(0, -100, 26) +
        path('M-27 -102a27 27 0 0 1 54 0z', inks.copper) +
        path('M-34 20q0 -92 34 -92t34 92z', inks.red) +
        stroke('M-14 20v66M14 20v66', inks.night, 16) +
        stroke('M-32 -40l-24 50M32 -40l30 -44', inks.red, 13),
      { scale: size, scaleX: size * stretch },
    );
  // The floor lines start 240 apart at the front edge and end 48 apart at y 420, which gives the
  // room its depth.
  return (
    rect(0, 0, 1200, 800, '#13251f') +
    path('M0 800L420 420H780L1200 800z', '#3a4a3c') +
    times(6, (index) => stroke(`M${index * 240} 800L${480 + index * 48} 420`, '#243a2f', 4)) +
    times(7, (index) => {
      // Runs from -3 to 3, with 0 for the mirror in the middle.
      const side = index - 3;
      const near = Math.abs(side);
      // Mirrors grow towards the sides as if they stood nearer: 100 by 280 in the middle and 178
      // by 550 at both ends.
      const [width, height] = [100 + near * 26, 280 + near * 90];
      // The step stays 164 while the widths grow, so the two outermost frames on each side overlap
      // by about 25, and the one with the higher index lies on top.
      const x = 600 + side * 164;
      // Keeps all mirrors centred on y 430, so the tops run from 290 in the middle to 155 at the
      // ends.
      const top = 430 - height / 2;
      // The frame reaches 12 beyond the glass on all sides. The list holds one stretch factor for
      // each of the seven mirrors, and an added mirror without an entry would show the visitor
      // undistorted, with factor 1.
      return (
        rect(x - width / 2 - 12, top - 12, width + 24, height + 24, { fill: paints.gold, rx: 16 }) +
        rect(x - width / 2, top, width, height, {
          fill: index % 2 ? '#7fa39b' : '#5f857d',
          rx: 8,
        }) +
        path(
          `M${x - width / 2 + 12} ${top + height * 0.5}L${x + width / 2 - 30} ${top + 10}h18L${x - width / 2 + 12} ${top + height * 0.66}z`,
          { fill: inks.paper, opacity: 0.3 },
        ) +
        place(visitor(0.72 + near * 0.16, [1, 0.6, 1.5, 1, 0.7, 1.45, 0.8][index] ?? 1), {
          x,
          y: top + height * 0.62,
        })
      );
    }) +
    times(7, (index) => lantern(130 + index * 157, 60 + (index % 2) * 30, 13))
  );
};

/** A steam engine with two open coaches. */
export const parkTrain = () =>
  stroke('M-20 650H1220', '#4b3220', 22, { strokeDasharray: '12 26' }) +
  stroke('M-20 640H1220', inks.gold, 8) +
  times(5, (index) =>
    circle(770 + index * -70, 190 - index * 26, 34 + index * 13, {
      fill: inks.paper,
      opacity: 0.7 - index * 0.13,
    }),
  ) +
  times(2, (index) =>
    place(
      rect(0, 470, 260, 110, { fill: index ? inks.turquoise : inks.red, rx: 14 }) +
        rect(-8, 350, 276, 26, { fill: paints.gold, rx: 10 }) +
        stroke('M14 376v96M246 376v96M130 376v96', inks.gold, 8) +
        times(
          3,
          (seat) =>
            face(52 + seat * 78, 440, 24) +
            path(
              `M${28 + seat * 78} 438a24 24 0 0 1 48 0z`,
              [inks.copper, inks.gold, inks.brown][seat] ?? inks.gold,
            ),
        ) +
        wheel(60, 606, 33) +
        wheel(200, 606, 33),
      { x: 40 + index * 290 },
    ),
  ) +
  rect(640, 380, 150, 200, { fill: inks.moss, rx: 10 }) +
  rect(624, 350, 182, 34, { fill: inks.night, rx: 12 }) +
  rect(668, 410, 84, 70, { fill: inks.lantern, rx: 8 }) +
  face(710, 452, 24) +
  path('M684 444h54v-18q-26 -16 -54 0z', inks.night) +
  rect(786, 440, 240, 130, { fill: inks.moss, rx: 40 }) +
  times(3, (index) => rect(820 + index * 62, 438, 13, 134, paints.gold)) +
  path('M930 440l-16 -130h70l-18 130z', inks.night) +
  rect(900, 300, 96, 22, { fill: paints.gold, rx: 8 }) +
  path('M850 440q0 -46 26 -46t26 46z', paints.gold) +
  circle(1036, 500, 30, inks.lantern) +
  halo(1060, 500, 190) +
  path('M1010 572h60l30 60h-110z', inks.red) +
  wheel(700, 592, 48) +
  wheel(830, 598, 42) +
  wheel(950, 598, 42) +
  stroke('M700 592H950', paints.gold, 12);
