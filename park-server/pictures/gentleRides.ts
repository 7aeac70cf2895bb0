/*
 * Draws the gentle rides as strings of SVG shapes, painted in the order they are joined, so the
 * far parts come first and lights or people in front come last. Heads, hands and wheels come from
 * two shared helpers that take places in the picture, or in the local space of the piece they are
 * part of. Figures that appear more than once are built around a zero point and placed with at,
 * whose scale may also be a text of two numbers; the pictures use that to mirror, flatten or
 * stretch a figure without drawing it again.
 */
import { area, around, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { GROUND, halo, lamp, lantern } from './scenery';

/**
 * A bare disc. Where a head wears a cap or hair, the caller paints a half circle of about the same
 * radius over its upper half, so a new radius must be changed in both places.
 */
const face = (x: number, y: number, r = 10) => circle(x, y, r, '#e3bd97');

/**
 * Built from the outside in: tyre, disc, spokes, hub. The spokes end at 0.7 of the radius, just
 * inside the disc's 0.72, and the hub hides the point where they meet. Their thickness follows the
 * radius: a wheel of 48 has spokes 4 wide.
 */
const wheel = (x: number, y: number, r: number) =>
  circle(x, y, r, ink.night) +
  circle(x, y, r * 0.72, ink.cream) +
  repeat(8, (index) =>
    line(`M${x} ${y}L${around(x, y, r * 0.7, index * 45).join(' ')}`, ink.bronze, r / 12),
  ) +
  circle(x, y, r * 0.2, 'url(#gold)');

/** A boat with a long neck, among water lilies. */
export const swanBoat = () => {
  // The water line is a little below the zero point and the neck rises on the right. The
  // passengers are part of the piece, so they appear in the reflection too.
  const swan =
    area(
      'M-250 10Q-260 -110 -150 -92Q-40 -74 70 -70Q130 -76 132 -150Q130 -260 196 -276Q262 -286 262 -226L232 -216Q196 -226 190 -170Q190 -60 250 -20Q240 60 130 70H-120Q-220 70 -250 10z',
      ink.cream,
    ) +
    area('M262 -240l58 16l-60 18z', '#d8823f') +
    circle(236, -246, 7, ink.night) +
    area('M262 -250q-16 -8 -26 4l18 14z', ink.night) +
    line('M-230 -30Q-120 20 30 4M-214 0Q-100 44 60 24M-240 -60Q-140 -30 0 -24', '#d9d0b4', 8) +
    box(-120, -96, 170, 26, ink.red, 10) +
    face(-70, -150, 28) +
    area('M-98 -152a28 28 0 0 1 56 0z', ink.copper) +
    area('M-100 -96q4 -32 30 -32t30 32z', ink.blue) +
    face(8, -140, 22) +
    area('M-14 -142a22 22 0 0 1 44 0z', ink.gold) +
    area('M-14 -96q2 -26 22 -26t22 26z', ink.red);
  // The second swan is the reflection: a negative second scale turns it upside down and 0.35
  // flattens it. With a text as pattern, replace changes just the first match, which is the outer
  // group that at opens. The opacity therefore fades the bird as a whole; set on the single
  // shapes, it would let them show through each other.
  return (
    at(560, 590, swan, 0, 1.15) +
    at(560, 680, swan, 0, '1.15 -0.35').replace('<g', '<g opacity=".16"') +
    repeat(7, (index) => {
      // Pads from x = 90 to 1146, in a repeating stagger of 700, 730 and 760.
      const [x, y] = [90 + index * 176, 700 + (index % 3) * 30];
      // Every other pad carries a flower. The brackets around the choice are needed: + binds more
      // tightly than the question mark, so without them the joined text would become the
      // condition, which is true for all pads, and the pad itself would be lost. The petals turn
      // by -56, -28, 0, 28 and 56 around their lower ends, because each is drawn 16 above its zero
      // point.
      return (
        area(`M${x} ${y}l46 -10a50 16 0 1 1 -4 -6z`, ink.moss) +
        (index % 2
          ? repeat(5, (leaf) =>
              at(
                x,
                y - 6,
                ellipse(0, -16, 7, 18, leaf % 2 ? ink.rose : ink.cream),
                -56 + leaf * 28,
              ),
            )
          : '')
      );
    }) +
    lantern(150, 560, 16) +
    lantern(1050, 600, 18)
  );
};

/** A little open car with a big horn. */
export const vintageCar = () =>
  ellipse(600, 650, 430, 26, ink.night, 'opacity=".6"') +
  area('M230 560Q220 470 330 456L520 446L560 360H780L800 450H900Q960 460 960 560z', ink.red) +
  area('M250 556Q246 486 340 470L540 460V556z', '#8f3f37') +
  line('M560 360L520 300M520 300L520 450', ink.gold, 10) +
  box(796, 462, 40, 90, 'url(#gold)', 8) +
  line('M330 462v88M360 458v92M390 456v94M420 454v96', '#6f2f29', 6) +
  circle(250, 474, 34, 'url(#gold)') +
  circle(243, 474, 22, ink.glow) +
  halo(230, 474, 170) +
  line('M210 580H980', 'url(#gold)', 18) +
  wheel(352, 590, 76) +
  wheel(850, 590, 76) +
  face(650, 300, 44) +
  area('M604 296a46 46 0 0 1 92 0l20 6h-112z', ink.brown) +
  area('M596 420q6 -76 54 -76t56 76z', ink.blue) +
  circle(560, 396, 42, 'none', `stroke="${ink.night}" stroke-width="9" `) +
  line('M640 380L566 400', ink.blue, 20) +
  face(566, 400, 12) +
  line('M470 440q-30 -50 -78 -44', ink.gold, 9) +
  area('M396 376l-46 -10v60l46 -12z', 'url(#gold)') +
  lamp(1080, GROUND, 200);

/** Two cars that were bound to meet. */
export const bumperCar = () => {
  // Despite its name, number is a second colour, used for the driver's clothes and sleeve. The
  // pole comes first so that it stands behind the driver. The steering wheel turns around its own
  // middle, 70 -84, so those two numbers must match its centre.
  const car = (paint: string, number: string) =>
    line('M-120 -60V-330', ink.light, 7) +
    area('M-150 -330h60l-22 24h-16z', ink.glow) +
    area('M-180 30Q-190 -90 -60 -96L20 -60Q150 -60 176 30z', paint) +
    ellipse(0, 34, 206, 40, ink.night) +
    ellipse(0, 24, 200, 34, '#2f2c28') +
    area('M-100 -90q10 -80 60 -80t54 96z', number) +
    face(-42, -196, 42) +
    area('M-84 -198a42 42 0 0 1 84 0z', ink.brown) +
    line('M-10 -130L62 -92', number, 22) +
    ellipse(70, -84, 12, 34, ink.night, 'transform="rotate(-24 70 -84)"') +
    circle(134, -20, 20, ink.glow) +
    halo(150, -20, 90);
  // The first scale of -1.1 mirrors the second car so that it faces left. The mirroring happens
  // inside the turn, so -3 still tilts it anticlockwise on the page. The burst is painted last and
  // centred on x = 610, halfway between the cars at 350 and 870.
  return (
    box(0, 120, 1200, 30, ink.night) +
    repeat(
      24,
      (index) =>
        circle(26 + index * 50, 152, 9, index % 2 ? ink.glow : ink.rose) +
        halo(26 + index * 50, 152, 30),
    ) +
    ellipse(600, 690, 640, 110, '#39443d') +
    at(350, 620, car(ink.red, ink.gold), 4, 1.1) +
    at(870, 620, car(ink.blue, ink.cream), -3, '-1.1 1.1') +
    area(
      'M610 470l18 44l44 -20l-20 44l46 16l-46 18l20 44l-44 -20l-18 44l-18 -44l-44 20l20 -44l-46 -18l46 -16l-20 -44l44 20z',
      ink.glow,
    )
  );
};

/** An inn with a light in one window too many. */
export const hauntedHouse = () =>
  area(
    `M330 ${GROUND}L350 330L300 340L460 170L600 240L760 120L900 330L850 322L880 ${GROUND}z`,
    '#16231f',
  ) +
  area(
    'M286 346L460 160L600 236L770 104L916 338L880 342L760 160L604 282L460 204L316 356z',
    '#2e3d35',
  ) +
  box(700, 130, 40, 100, '#16231f') +
  repeat(3, (index) =>
    circle(
      724 + index * 24,
      96 - index * 34,
      18 + index * 9,
      ink.mist,
      `opacity="${0.35 - index * 0.08}"`,
    ),
  ) +
  repeat(2, (row) =>
    repeat(4, (index) =>
      row === 1 && index === 2
        ? ''
        : box(
            392 + index * 112,
            350 + row * 120,
            58,
            78,
            (index + row) % 3 ? ink.glow : '#0a120f',
            4,
          ) +
          line(
            `M${421 + index * 112} ${350 + row * 120}v78M${392 + index * 112} ${389 + row * 120}h58`,
            '#16231f',
            5,
          ),
    ),
  ) +
  halo(600, 470, 360, 0.3) +
  area(`M596 ${GROUND}V520a42 42 0 0 1 84 0v${GROUND - 520}z`, ink.copper) +
  circle(664, 590, 7, ink.gold) +
  area(
    'M966 560Q966 430 1040 430T1114 560V640l-25 -24l-24 24l-25 -24l-25 24l-24 -24l-25 24z',
    ink.cream,
    'opacity=".92"',
  ) +
  circle(1018, 500, 11, ink.night) +
  circle(1064, 500, 11, ink.night) +
  ellipse(1041, 538, 13, 18, ink.night) +
  line('M200 470h130', ink.night, 10) +
  line('M200 470V650', ink.night, 12) +
  area('M216 486h100v64h-100z', ink.copper) +
  circle(266, 518, 18, ink.gold) +
  repeat(4, (index) =>
    at(
      190 + index * 270,
      150 + (index % 2) * 70,
      area(
        'M0 0q-24 -26 -56 -8q20 2 24 20q18 -10 32 4q14 -14 32 -4q4 -18 24 -20q-32 -18 -56 8z',
        ink.night,
      ),
    ),
  );

/** Frames of gold, and the same person in all of them. */
export const mirrorMaze = () => {
  // Size scales both directions and stretch the width alone, so 0.6 makes a thin visitor and 1.5 a
  // broad one, both at full height. The two products go to at as one text, since a single number
  // would scale both ways alike.
  const visitor = (size: number, stretch: number) =>
    at(
      0,
      0,
      face(0, -100, 26) +
        area('M-27 -102a27 27 0 0 1 54 0z', ink.copper) +
        area('M-34 20q0 -92 34 -92t34 92z', ink.red) +
        line('M-14 20v66M14 20v66', ink.night, 16) +
        line('M-32 -40l-24 50M32 -40l30 -44', ink.red, 13),
      0,
      `${size * stretch} ${size}`,
    );
  // The floor lines start 240 apart at the front and end 48 apart at the back, which gives the
  // room its depth. Mirrors are painted from left to right and their frames overlap, so the later
  // one lies on top.
  return (
    box(0, 0, 1200, 800, '#13251f') +
    area('M0 800L420 420H780L1200 800z', '#3a4a3c') +
    repeat(6, (index) => line(`M${index * 240} 800L${480 + index * 48} 420`, '#243a2f', 4)) +
    repeat(7, (index) => {
      // Runs from -3 to 3, with 0 for the mirror in the middle. It relies on there being seven
      // mirrors.
      const side = index - 3;
      // Counts steps away from the middle, so the outermost mirrors have 3 and come out largest,
      // as if closest to the viewer.
      const near = Math.abs(side);
      // From 100 by 280 in the middle to 178 by 550 at both ends.
      const [width, height] = [100 + near * 26, 280 + near * 90];
      const x = 600 + side * 164;
      // Keeps all mirrors centred on y = 430, whatever their height: the middle one starts at 290,
      // the outer ones at 155.
      const top = 430 - height / 2;
      // The gold box is 12 larger on every side and painted first, so its edge remains as the
      // frame. The visitor grows with the mirror: in the second one, near is 2, the size 1.04 and
      // the stretch 0.6, which makes the width scale 0.624. The list holds one stretch for each
      // mirror, with 1 in the middle for a true likeness; an index past its end would also get 1.
      return (
        box(x - width / 2 - 12, top - 12, width + 24, height + 24, 'url(#gold)', 16) +
        box(x - width / 2, top, width, height, index % 2 ? '#7fa39b' : '#5f857d', 8) +
        area(
          `M${x - width / 2 + 12} ${top + height * 0.5}L${x + width / 2 - 30} ${top + 10}h18L${x - width / 2 + 12} ${top + height * 0.66}z`,
          ink.cream,
          'opacity=".3"',
        ) +
        at(
          x,
          top + height * 0.62,
          visitor(0.72 + near * 0.16, [1, 0.6, 1.5, 1, 0.7, 1.45, 0.8][index] ?? 1),
        )
      );
    }) +
    repeat(7, (index) => lantern(130 + index * 157, 60 + (index % 2) * 30, 13))
  );
};

/** Ingeborg, the engine, with two open coaches. */
export const parkTrain = () =>
  line('M-20 650H1220', '#4b3220', 22, 'stroke-dasharray="12 26"') +
  line('M-20 640H1220', ink.gold, 8) +
  repeat(5, (index) =>
    circle(
      770 + index * -70,
      190 - index * 26,
      34 + index * 13,
      ink.cream,
      `opacity="${0.7 - index * 0.13}"`,
    ),
  ) +
  repeat(2, (index) =>
    at(
      40 + index * 290,
      0,
      box(0, 470, 260, 110, index ? ink.blue : ink.red, 14) +
        box(-8, 350, 276, 26, 'url(#gold)', 10) +
        line('M14 376v96M246 376v96M130 376v96', ink.gold, 8) +
        repeat(
          3,
          (seat) =>
            face(52 + seat * 78, 440, 24) +
            area(
              `M${28 + seat * 78} 438a24 24 0 0 1 48 0z`,
              [ink.copper, ink.gold, ink.brown][seat] ?? ink.gold,
            ),
        ) +
        wheel(60, 606, 33) +
        wheel(200, 606, 33),
    ),
  ) +
  box(640, 380, 150, 200, ink.moss, 10) +
  box(624, 350, 182, 34, ink.night, 12) +
  box(668, 410, 84, 70, ink.glow, 8) +
  face(710, 452, 24) +
  area('M684 444h54v-18q-26 -16 -54 0z', ink.night) +
  box(786, 440, 240, 130, ink.moss, 40) +
  repeat(3, (index) => box(820 + index * 62, 438, 13, 134, 'url(#gold)')) +
  area('M930 440l-16 -130h70l-18 130z', ink.night) +
  box(900, 300, 96, 22, 'url(#gold)', 8) +
  area('M850 440q0 -46 26 -46t26 46z', 'url(#gold)') +
  circle(1036, 500, 30, ink.glow) +
  halo(1060, 500, 190) +
  area('M1010 572h60l30 60h-110z', ink.red) +
  wheel(700, 592, 48) +
  wheel(830, 598, 42) +
  wheel(950, 598, 42) +
  line('M700 592H950', 'url(#gold)', 12);
