/*
 * Draws seven tall attractions as strings of SVG markup, painted from back to front in the order
 * in which the pieces are joined. Everything that stands on the earth measures its legs, walls or
 * trunk down to the shared GROUND height, while the balloons float free of it. The two swinging
 * rides and the balloons are drawn upright around their own 0, 0 and then moved, turned or scaled
 * as a whole, so their inner numbers are not canvas positions. Riders are plain heads, to which
 * each ride adds arms, legs or hats.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { GROUND, halo, lamp } from './scenery';

/**
 * Only a disc without eyes or mouth, as riders are small. The caller paints whatever belongs to
 * it, before or after: a hat that comes later covers the upper half of the head, and a seat that
 * comes earlier stays behind it.
 */
const face = (x: number, y: number, r = 10) => circle(x, y, r, inks.skin);

/** A tower with a ring of seats, and lightning. */
export const dropTower = () =>
  path('M250 40l-90 170h64l-60 160l190 -210h-74l56 -120z', { fill: inks.lantern, opacity: 0.9 }) +
  halo(250, 190, 250, 0.6) +
  rect(556, 30, 88, GROUND - 30, '#27463a') +
  times(11, (index) =>
    stroke(
      `M560 ${60 + index * 54}l80 54M640 ${60 + index * 54}l-80 54M558 ${60 + index * 54}h84`,
      inks.gold,
      5,
    ),
  ) +
  rect(530, 16, 140, 40, { fill: inks.red, rx: 8 }) +
  times(5, (index) => circle(548 + index * 26, 36, 7, inks.lantern)) +
  rect(420, 318, 360, 34, { fill: paints.gold, rx: 12 }) +
  times(7, (index) => {
    // Seven seats, 42 wide and 52 apart, leave gaps of 10. They reach from 423 to 777 and so just
    // fit the gold ring, which spans 420 to 780; an eighth seat would hang over its end.
    const x = 444 + index * 52;
    // The head comes after the seat because it overlaps the seat's upper edge at y 340. Arms rise
    // from 360 to 298, thrown up as in a fall, and legs start at 396, exactly where the seat ends,
    // so a change to the seat height must move them too.
    return (
      rect(x - 21, 340, 42, 56, { fill: index % 2 ? inks.red : inks.turquoise, rx: 10 }) +
      face(x, 334, 17) +
      stroke(`M${x - 11} 360l-9 -62M${x + 11} 360l9 -62`, inks.skin, 7) +
      stroke(`M${x - 9} 396l-3 46M${x + 9} 396l3 46`, inks.night, 10)
    );
  }) +
  times(6, (index) =>
    stroke(`M${440 + index * 64} 220v${-40 - (index % 3) * 26}`, inks.paper, 4, { opacity: 0.4 }),
  ) +
  path(`M480 ${GROUND}l50 -60h140l50 60z`, inks.night);

/** A small tower for children. */
export const frogHop = () =>
  rect(545, 120, 110, GROUND - 120, { fill: inks.copper, rx: 10 }) +
  times(7, (index) => stroke(`M545 ${180 + index * 68}h110`, inks.gold, 6)) +
  ellipse(600, 110, 170, 96, inks.moss) +
  circle(520, 40, 44, inks.moss) +
  circle(680, 40, 44, inks.moss) +
  circle(520, 36, 27, inks.paper) +
  circle(680, 36, 27, inks.paper) +
  circle(526, 40, 13, inks.night) +
  circle(674, 40, 13, inks.night) +
  stroke('M500 130q100 64 200 0', inks.night, 9) +
  rect(400, 420, 400, 66, { fill: inks.greenDeep, rx: 24 }) +
  stroke('M410 424h380', inks.gold, 7) +
  times(
    5,
    (index) =>
      face(450 + index * 75, 396, 24) +
      path(
        `M${424 + index * 75} 394a26 26 0 0 1 52 0z`,
        [inks.red, inks.turquoise, inks.gold, inks.copper, inks.rose][index] ?? inks.red,
      ),
  ) +
  times(3, (index) =>
    path(`M${150 + index * 24} ${650 - index * 4}q40 -70 80 0z`, inks.greenDeep),
  ) +
  lamp(980, GROUND, 190);

/** A pendulum at its highest point, upside down. */
export const pendulum = () =>
  stroke(`M600 350L400 ${GROUND}M600 350L800 ${GROUND}M450 ${GROUND - 90}h300`, '#2f5646', 30) +
  stroke(`M600 350L400 ${GROUND}M600 350L800 ${GROUND}`, inks.gold, 5, {
    strokeDasharray: '4 26',
  }) +
  stroke('M820 610A330 330 0 0 0 845 130', inks.lantern, 26, { opacity: 0.2 }) +
  place(
    rect(-17, -290, 34, 410, { fill: paints.gold, rx: 12 }) +
      circle(0, 110, 42, inks.red) +
      circle(0, -290, 92, inks.night) +
      circle(0, -290, 92, { fill: 'none', stroke: inks.gold, strokeWidth: 12 }) +
      times(10, (index) => {
        // These points belong to the upright pendulum, whose axle is 0, 0. The centre and radius
        // repeat those of the wheel rim, so all three places must change together. Turning by 48
        // degrees around the axle at 600, 350 then carries the wheel centre to about 815, 156,
        // close to the glow drawn at the end.
        const [x, y] = around(0, -290, 92, index * 36);
        // The head has half the radius of its seat, which leaves a coloured ring of 10 around it.
        // Ten is an even number, so the two colours also alternate where the last seat meets the
        // first; with an odd number two equal colours would touch.
        return circle(x, y, 20, index % 2 ? inks.red : inks.turquoise) + face(x, y, 10);
      }) +
      times(12, (index) =>
        stroke(
          `M${around(0, -290, 50, index * 30).join(' ')}L${around(0, -290, 64, index * 30).join(' ')}`,
          inks.goldPale,
          5,
        ),
      ) +
      stroke('M0 -290l0 -44M0 -290l28 14', inks.goldPale, 7),
    { x: 600, y: 350, turn: 48 },
  ) +
  circle(600, 350, 44, paints.gold) +
  halo(845, 145, 200, 0.4);

/** A swinging ship with a dragon's head, at its highest point. */
export const dragonShip = () =>
  stroke(`M600 130L360 ${GROUND}M600 130L840 ${GROUND}`, '#2f5646', 26) +
  place(
    stroke('M0 0L-190 330M0 0L190 330', inks.gold, 12) +
      path('M-330 250Q-270 440 0 440Q270 440 330 250L290 330Q0 370 -290 330z', paints.wood) +
      stroke('M-300 322Q0 362 300 322', inks.gold, 9) +
      times(
        7,
        (index) =>
          circle(
            -180 + index * 60,
            376 - Math.abs(index - 3) * 7,
            23,
            index % 2 ? inks.red : inks.paper,
          ) + circle(-180 + index * 60, 376 - Math.abs(index - 3) * 7, 8, inks.gold),
      ) +
      times(
        8,
        (index) =>
          face(-210 + index * 60, 318 - Math.abs(index - 3.5) * 2, 17) +
          stroke(`M${-220 + index * 60} 326l-12 -46M${-200 + index * 60} 326l10 -46`, inks.skin, 6),
      ) +
      path(
        'M322 262q10 -120 92 -130q60 -4 66 34l-46 12l44 16q-30 30 -70 18q-16 40 -34 84z',
        inks.moss,
      ) +
      circle(424, 158, 8, inks.lantern) +
      stroke('M340 220l-26 -22M352 184l-26 -24M378 150l-16 -32', inks.gold, 9) +
      stroke('M-326 262q-40 -70 0 -110q30 -24 44 6', inks.moss, 24),
    { x: 600, y: 130, turn: -24 },
  ) +
  circle(600, 130, 38, paints.gold) +
  halo(600, 130, 110);

/** Balloons above the park. */
export const balloon = () => {
  // The first colour fills the envelope and the band across it, the second the middle panel and
  // the mouth. The band must come after the middle panel, which it crosses, and the mouth after
  // the band. The heads, at 176 and 178, look out over the basket edge at 186. From top to basket
  // floor it measures 416 units before scaling.
  const one = (stripes: readonly [string, string]) =>
    halo(0, 90, 170, 0.6) +
    circle(0, -40, 140, stripes[0]) +
    path('M0 -180Q-90 -40 -24 104h48Q90 -40 0 -180z', stripes[1]) +
    path('M-130 10Q-80 100 -34 120h68Q80 100 130 10Q60 70 0 70Q-60 70 -130 10z', stripes[0]) +
    path('M-30 64Q-30 104 -24 120h48Q30 104 30 64z', stripes[1]) +
    stroke('M-34 120l10 66M34 120l-10 66', inks.goldPale, 4) +
    rect(-34, 186, 68, 50, { fill: paints.wood, rx: 9 }) +
    face(-14, 176, 13) +
    face(14, 178, 11);
  // At scale 1.25 the middle balloon is 520 high, the left one about 300 and the right one about
  // 258, which makes the outer two look farther away. The envelopes keep apart, with the middle
  // one between x 425 and 775, so their order does not matter. The outer two lean in opposite
  // directions.
  return (
    place(one([inks.red, inks.paper]), { x: 600, y: 280, scale: 1.25 }) +
    place(one([inks.turquoise, inks.goldPale]), { x: 250, y: 380, turn: -4, scale: 0.72 }) +
    place(one([inks.gold, '#5c2f2a']), { x: 950, y: 410, turn: 4, scale: 0.62 })
  );
};

/** A house in an oak tree, with an owl. */
export const owlTree = () =>
  path(`M500 ${GROUND}Q560 520 530 320h130Q640 520 720 ${GROUND}z`, paints.wood) +
  stroke('M560 420Q440 380 330 290M640 400Q760 350 860 270', '#6e4a2a', 30) +
  times(13, (index) => {
    // Thirteen steps of 27.7 degrees make 360.1, one full round. The distance changes between 230,
    // 270 and 310, which gives the crown a ragged edge.
    const [x, y] = around(600, 210, 230 + (index % 3) * 40, index * 27.7);
    // Flattens the circle of leaves to three quarters of its height: a clump at y -20 moves to 25,
    // and one at 210 to 197.5. The clumps hide the ends of the branches, and the large ellipse
    // that follows fills the middle, where the house is then set.
    return ellipse(x, y * 0.75 + 40, 120, 88, index % 2 ? inks.greenDeep : inks.moss);
  }) +
  ellipse(600, 210, 300, 150, inks.greenDeep) +
  rect(490, 240, 220, 140, { fill: inks.copper, rx: 6 }) +
  path('M460 246L600 140L740 246z', inks.night) +
  circle(600, 310, 44, inks.lantern) +
  halo(600, 310, 150) +
  ellipse(600, 318, 28, 34, inks.brown) +
  circle(589, 304, 11, inks.paper) +
  circle(611, 304, 11, inks.paper) +
  circle(590, 305, 5, inks.night) +
  circle(610, 305, 5, inks.night) +
  path('M600 308l-6 12h12z', inks.gold) +
  stroke('M710 380Q860 440 930 640', inks.gold, 22) +
  times(9, (index) => stroke(`M${462 - index * 5} ${390 + index * 29}h54`, inks.gold, 7)) +
  stroke('M468 380L420 640M512 380L470 640', inks.goldPale, 6) +
  face(880, 520, 20) +
  path('M858 530l30 46l24 -30z', inks.red);

/** An open dome with a telescope, below the stars. */
export const observatory = () =>
  times(3, (index) =>
    ellipse(600, 190, 470 - index * 110, 120 - index * 26, {
      fill: 'none',
      stroke: inks.gold,
      strokeWidth: 3,
      opacity: 0.5,
      transform: `rotate(${-18 + index * 9} 600 190)`,
    }),
  ) +
  circle(250, 150, 34, inks.rose) +
  ellipse(250, 150, 62, 13, {
    fill: 'none',
    stroke: inks.goldPale,
    strokeWidth: 6,
    transform: 'rotate(-20 250 150)',
  }) +
  circle(760, 96, 17, inks.turquoise) +
  rect(370, 470, 460, GROUND - 470, '#e2d8b8') +
  times(6, (index) =>
    path(
      `M${396 + index * 74} ${GROUND}V540a24 24 0 0 1 48 0V${GROUND}z`,
      index === 2 || index === 3 ? inks.copper : inks.lantern,
    ),
  ) +
  path('M360 474a240 240 0 0 1 480 0z', paints.gold) +
  path('M560 474Q560 290 640 240l70 24Q640 330 640 474z', inks.night) +
  place(
    rect(-26, -190, 52, 220, { fill: inks.moss, rx: 10 }) +
      rect(-34, -208, 68, 34, { fill: inks.gold, rx: 8 }),
    { x: 640, y: 330, turn: 34 },
  ) +
  stroke('M350 474h500', inks.goldDeep, 16) +
  halo(600, 560, 260, 0.4);
