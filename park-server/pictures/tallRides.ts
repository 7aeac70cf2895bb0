import { area, around, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { GROUND, halo, lamp } from './scenery';

const face = (x: number, y: number, r = 10) => circle(x, y, r, '#e3bd97');

/** A tower, a ring of seats, and lightning. */
export const dropTower = () =>
  area('M250 40l-90 170h64l-60 160l190 -210h-74l56 -120z', ink.glow, 'opacity=".9"') +
  halo(250, 190, 250, 0.6) +
  box(556, 30, 88, GROUND - 30, '#27463a') +
  repeat(11, (index) =>
    line(
      `M560 ${60 + index * 54}l80 54M640 ${60 + index * 54}l-80 54M558 ${60 + index * 54}h84`,
      ink.gold,
      5,
    ),
  ) +
  box(530, 16, 140, 40, ink.red, 8) +
  repeat(5, (index) => circle(548 + index * 26, 36, 7, ink.glow)) +
  box(420, 318, 360, 34, 'url(#gold)', 12) +
  repeat(7, (index) => {
    const x = 444 + index * 52;
    return (
      box(x - 21, 340, 42, 56, index % 2 ? ink.red : ink.blue, 10) +
      face(x, 334, 17) +
      line(`M${x - 11} 360l-9 -62M${x + 11} 360l9 -62`, '#e3bd97', 7) +
      line(`M${x - 9} 396l-3 46M${x + 9} 396l3 46`, ink.night, 10)
    );
  }) +
  repeat(6, (index) =>
    line(`M${440 + index * 64} 220v${-40 - (index % 3) * 26}`, ink.cream, 4, 'opacity=".4"'),
  ) +
  area(`M480 ${GROUND}l50 -60h140l50 60z`, ink.night);

/** A small tower for small people. */
export const frogHop = () =>
  box(545, 120, 110, GROUND - 120, '#7b512a', 10) +
  repeat(7, (index) => line(`M545 ${180 + index * 68}h110`, ink.gold, 6)) +
  ellipse(600, 110, 170, 96, ink.moss) +
  circle(520, 40, 44, ink.moss) +
  circle(680, 40, 44, ink.moss) +
  circle(520, 36, 27, ink.cream) +
  circle(680, 36, 27, ink.cream) +
  circle(526, 40, 13, ink.night) +
  circle(674, 40, 13, ink.night) +
  line('M500 130q100 64 200 0', ink.night, 9) +
  box(400, 420, 400, 66, ink.leaf, 24) +
  line('M410 424h380', ink.gold, 7) +
  repeat(
    5,
    (index) =>
      face(450 + index * 75, 396, 24) +
      area(
        `M${424 + index * 75} 394a26 26 0 0 1 52 0z`,
        [ink.red, ink.blue, ink.gold, ink.copper, ink.rose][index] ?? ink.red,
      ),
  ) +
  repeat(3, (index) => area(`M${150 + index * 24} ${650 - index * 4}q40 -70 80 0z`, ink.leaf)) +
  lamp(980, GROUND, 190);

/** A pendulum that stands on its head. */
export const pendulum = () =>
  line(`M600 350L400 ${GROUND}M600 350L800 ${GROUND}M450 ${GROUND - 90}h300`, '#2f5646', 30) +
  line(`M600 350L400 ${GROUND}M600 350L800 ${GROUND}`, ink.gold, 5, 'stroke-dasharray="4 26"') +
  line('M820 610A330 330 0 0 0 845 130', ink.glow, 26, 'opacity=".2"') +
  at(
    600,
    350,
    box(-17, -290, 34, 410, 'url(#gold)', 12) +
      circle(0, 110, 42, ink.red) +
      circle(0, -290, 92, ink.night) +
      circle(0, -290, 92, 'none', `stroke="${ink.gold}" stroke-width="12"`) +
      repeat(10, (index) => {
        const [x, y] = around(0, -290, 92, index * 36);
        return circle(x, y, 20, index % 2 ? ink.red : ink.blue) + face(x, y, 10);
      }) +
      repeat(12, (index) =>
        line(
          `M${around(0, -290, 50, index * 30).join(' ')}L${around(0, -290, 64, index * 30).join(' ')}`,
          ink.light,
          5,
        ),
      ) +
      line('M0 -290l0 -44M0 -290l28 14', ink.light, 7),
    48,
  ) +
  circle(600, 350, 44, 'url(#gold)') +
  halo(845, 145, 200, 0.4);

/** A ship with a dragon's head, at the top of its swing. */
export const dragonShip = () =>
  line(`M600 130L360 ${GROUND}M600 130L840 ${GROUND}`, '#2f5646', 26) +
  at(
    600,
    130,
    line('M0 0L-190 330M0 0L190 330', ink.gold, 12) +
      area('M-330 250Q-270 440 0 440Q270 440 330 250L290 330Q0 370 -290 330z', 'url(#wood)') +
      line('M-300 322Q0 362 300 322', ink.gold, 9) +
      repeat(
        7,
        (index) =>
          circle(
            -180 + index * 60,
            376 - Math.abs(index - 3) * 7,
            23,
            index % 2 ? ink.red : ink.cream,
          ) + circle(-180 + index * 60, 376 - Math.abs(index - 3) * 7, 8, ink.gold),
      ) +
      repeat(
        8,
        (index) =>
          face(-210 + index * 60, 318 - Math.abs(index - 3.5) * 2, 17) +
          line(`M${-220 + index * 60} 326l-12 -46M${-200 + index * 60} 326l10 -46`, '#e3bd97', 6),
      ) +
      area(
        'M322 262q10 -120 92 -130q60 -4 66 34l-46 12l44 16q-30 30 -70 18q-16 40 -34 84z',
        ink.moss,
      ) +
      circle(424, 158, 8, ink.glow) +
      line('M340 220l-26 -22M352 184l-26 -24M378 150l-16 -32', ink.gold, 9) +
      line('M-326 262q-40 -70 0 -110q30 -24 44 6', ink.moss, 24),
    -24,
  ) +
  circle(600, 130, 38, 'url(#gold)') +
  halo(600, 130, 110);

/** Balloons above the park. */
export const balloon = () => {
  const one = (stripes: readonly [string, string]) =>
    halo(0, 90, 170, 0.6) +
    circle(0, -40, 140, stripes[0]) +
    area('M0 -180Q-90 -40 -24 104h48Q90 -40 0 -180z', stripes[1]) +
    area('M-130 10Q-80 100 -34 120h68Q80 100 130 10Q60 70 0 70Q-60 70 -130 10z', stripes[0]) +
    area('M-30 64Q-30 104 -24 120h48Q30 104 30 64z', stripes[1]) +
    line('M-34 120l10 66M34 120l-10 66', ink.light, 4) +
    box(-34, 186, 68, 50, 'url(#wood)', 9) +
    face(-14, 176, 13) +
    face(14, 178, 11);
  return (
    at(600, 280, one([ink.red, ink.cream]), 0, 1.25) +
    at(250, 380, one([ink.blue, ink.light]), -4, 0.72) +
    at(950, 410, one([ink.gold, '#5c2f2a']), 4, 0.62)
  );
};

/** A house in an oak, with an owl on the lookout. */
export const owlTree = () =>
  area(`M500 ${GROUND}Q560 520 530 320h130Q640 520 720 ${GROUND}z`, 'url(#wood)') +
  line('M560 420Q440 380 330 290M640 400Q760 350 860 270', '#6e4a2a', 30) +
  repeat(13, (index) => {
    const [x, y] = around(600, 210, 230 + (index % 3) * 40, index * 27.7);
    return ellipse(x, y * 0.75 + 40, 120, 88, index % 2 ? ink.leaf : ink.moss);
  }) +
  ellipse(600, 210, 300, 150, ink.leaf) +
  box(490, 240, 220, 140, ink.copper, 6) +
  area('M460 246L600 140L740 246z', ink.night) +
  circle(600, 310, 44, ink.glow) +
  halo(600, 310, 150) +
  ellipse(600, 318, 28, 34, ink.brown) +
  circle(589, 304, 11, ink.cream) +
  circle(611, 304, 11, ink.cream) +
  circle(590, 305, 5, ink.night) +
  circle(610, 305, 5, ink.night) +
  area('M600 308l-6 12h12z', ink.gold) +
  line('M710 380Q860 440 930 640', ink.gold, 22) +
  repeat(9, (index) => line(`M${462 - index * 5} ${390 + index * 29}h54`, ink.gold, 7)) +
  line('M468 380L420 640M512 380L470 640', ink.light, 6) +
  face(880, 520, 20) +
  area('M858 530l30 46l24 -30z', ink.red);

/** A dome with its telescope, and the sky wide open. */
export const observatory = () =>
  repeat(3, (index) =>
    ellipse(
      600,
      190,
      470 - index * 110,
      120 - index * 26,
      'none',
      `stroke="${ink.gold}" stroke-width="3" opacity=".5" transform="rotate(${-18 + index * 9} 600 190)"`,
    ),
  ) +
  circle(250, 150, 34, ink.rose) +
  ellipse(
    250,
    150,
    62,
    13,
    'none',
    `stroke="${ink.light}" stroke-width="6" transform="rotate(-20 250 150)"`,
  ) +
  circle(760, 96, 17, ink.blue) +
  box(370, 470, 460, GROUND - 470, '#e2d8b8') +
  repeat(6, (index) =>
    area(
      `M${396 + index * 74} ${GROUND}V540a24 24 0 0 1 48 0V${GROUND}z`,
      index === 2 || index === 3 ? ink.copper : ink.glow,
    ),
  ) +
  area('M360 474a240 240 0 0 1 480 0z', 'url(#gold)') +
  area('M560 474Q560 290 640 240l70 24Q640 330 640 474z', ink.night) +
  at(640, 330, box(-26, -190, 52, 220, ink.moss, 10) + box(-34, -208, 68, 34, ink.gold, 8), 34) +
  line('M350 474h500', ink.bronze, 16) +
  halo(600, 560, 260, 0.4);
