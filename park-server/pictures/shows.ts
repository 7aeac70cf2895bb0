/*
 * Draws the park's shows as SVG fragments, with figures from person and crowd and light from halo,
 * lamp and lantern. A figure is usually drawn around its own origin and then moved, turned or
 * scaled by at, while the stage around it uses canvas coordinates. Layers are joined from back to
 * front, so the order decides what hides what, as with the booth's ledge or the audience. Repeated
 * items are spread by index arithmetic; lanternsOnLake is the one show here that calls chance
 * itself.
 */
import { area, around, at, box, chance, circle, ellipse, ink, line, repeat } from './draw';
import { crowd, person } from './people';
import { GROUND, halo, lamp, lantern } from './scenery';

/** Cards in the air and a dove out of a hat. */
export const magician = () =>
  halo(600, 360, 330, 0.6) +
  at(
    560,
    GROUND + 10,
    person(0, { coat: ink.night, hat: ink.night, left: [-120, -30], right: [130, -60] }) +
      area('M-30 -216L0 -170L30 -216z', ink.cream) +
      area('M-38 -214q-70 100 -70 190h60z', '#8f3a31') +
      line('M130 -266l70 -44', ink.cream, 9),
    0,
    1.35,
  ) +
  area('M300 330h120l-14 96h-92z', ink.night) +
  ellipse(360, 330, 84, 15, ink.night) +
  line('M302 352h116', ink.red, 13) +
  at(
    360,
    250,
    area('M-20 50q-30 -40 0 -66q24 -20 44 0l20 -2l-14 14q6 50 -50 54z', ink.cream) +
      area('M-16 10q-80 -70 -100 -30q10 50 80 60z', ink.cream) +
      area('M10 6q50 -84 84 -50q0 56 -70 66z', ink.light) +
      circle(30, -8, 4, ink.night),
    0,
    1.2,
  ) +
  repeat(7, (index) =>
    at(
      ...around(840, 300, 150, index * 40 - 120),
      box(-26, -38, 52, 76, ink.cream, 7) +
        area(
          'M0 -16q14 -16 18 2q0 14 -18 26q-18 -12 -18 -26q4 -18 18 -2z',
          index % 2 ? ink.red : ink.night,
        ),
      index * 40 - 30,
    ),
  ) +
  repeat(9, (index) =>
    at(
      ...around(600, 300, 300, index * 40),
      area('M0 -14l4 10l10 4l-10 4l-4 10l-4 -10l-10 -4l10 -4z', ink.glow),
      0,
      1 + (index % 3) * 0.5,
    ),
  );

/** Two puppets and a crocodile in a striped booth. */
export const puppets = () => {
  // Drawn around the neck, with the head above and the coat widening down to a flat hem at 120.
  // That hem needs something in front of it, which the booth's ledge provides.
  const puppet = (coat: string, hat: string) =>
    area('M-60 120Q-60 0 0 0T60 120z', coat) +
    circle(0, -40, 44, '#e3bd97') +
    area('M-44 -50L0 -140L50 -56Q0 -84 -44 -50z', hat) +
    circle(2, -142, 11, ink.gold) +
    circle(-14, -42, 5, ink.night) +
    circle(16, -42, 5, ink.night) +
    ellipse(4, -24, 12, 9, ink.red) +
    line('M-50 50l-40 -36M50 50l40 -36', coat, 20);
  // The figures are painted after the dark opening and before the gold ledge at y 466 to 500. The
  // puppet's hem falls at 360 + 120 = 480 and the crocodile's at 380 + 90 = 470, so both disappear
  // behind the ledge and seem to rise from below. The crowd comes last because it sits in front of
  // the booth.
  return (
    box(330, 180, 540, GROUND - 150, ink.cream) +
    repeat(7, (index) => box(330 + index * 80, 180, 40, GROUND - 150, ink.red)) +
    area('M310 190L600 40L890 190z', ink.red) +
    repeat(3, (index) => area(`M${600} 40L${390 + index * 160} 190h60z`, ink.cream)) +
    box(390, 230, 420, 240, '#1b2b25', 12) +
    at(490, 360, puppet(ink.blue, ink.red)) +
    at(
      690,
      380,
      area(
        'M-110 90V0q10 -60 90 -56l120 10q24 10 10 30l-100 6l94 20q10 22 -20 24l-90 -4v60z',
        ink.moss,
      ) +
        repeat(5, (index) => area(`M${-20 + index * 24} -16l10 20l10 -20z`, ink.cream)) +
        circle(-20, -66, 18, ink.cream) +
        circle(-16, -66, 8, ink.night),
    ) +
    box(350, 466, 500, 34, 'url(#gold)', 10) +
    circle(600, 34, 14, 'url(#gold)') +
    crowd(720, 11, 0.9)
  );
};

/** Swans that have noticed the bread. */
export const swans = () => {
  // A finished string and not a function, since the four swans differ only in place and scale. It
  // faces right, with the beak at x 154 to 188.
  const swan =
    area(
      'M-130 20Q-140 -50 -70 -46Q0 -40 50 -40Q80 -44 78 -90Q76 -160 116 -166Q156 -168 154 -132L136 -128Q114 -130 112 -98Q114 -30 136 -6Q130 40 70 44H-60Q-120 44 -130 20z',
      ink.cream,
    ) +
    area('M154 -144l34 12l-36 8z', '#d8823f') +
    circle(138, -146, 5, ink.night) +
    line('M-118 0Q-60 26 20 10M-110 -20Q-50 4 30 -8', '#d9d0b4', 6);
  // A size given as two numbers scales each axis separately, and the negative first one mirrors
  // the swan, so the two on the right face the middle. The crumbs follow a falling curve because
  // the index is squared: they start at y 420, and the ninth is at 420 + 64 * 2.6 = 586.4.
  return (
    at(300, 640, swan, 0, 1.1) +
    at(620, 690, swan, 0, 1.4) +
    at(880, 610, swan, 0, '-0.9 0.9') +
    at(1040, 690, swan, 0, '-1.2 1.2') +
    repeat(4, (index) =>
      at(
        430 + index * 34,
        716 - (index % 2) * 10,
        circle(0, 0, 13, ink.brown) +
          circle(10, -12, 9, ink.brown) +
          area('M18 -14l10 3l-10 4z', '#d8823f'),
      ),
    ) +
    at(120, 560, person(0, { coat: ink.moss, hat: undefined, right: [90, 10] }), 0, 0.8) +
    repeat(9, (index) => circle(220 + index * 24, 420 + index * index * 2.6, 5, ink.light))
  );
};

/** Bubbles, and no grown-ups on the floor. */
export const disco = () =>
  circle(600, 200, 92, ink.pale) +
  repeat(
    7,
    (row) =>
      line(
        `M${600 - 90 * Math.sin((row + 1) * 0.39)} ${200 - 92 * Math.cos((row + 1) * 0.39)}h${180 * Math.sin((row + 1) * 0.39)}`,
        ink.moss,
        3,
      ) + line(`M600 108Q${520 + row * 27} 200 600 292`, ink.moss, 3),
  ) +
  line('M600 0V108', ink.light, 5) +
  repeat(8, (index) =>
    area(
      `M600 200L${index * 170} 720h110z`,
      [ink.rose, ink.glow, ink.pale, ink.moss][index % 4] ?? ink.glow,
      'opacity=".16"',
    ),
  ) +
  repeat(7, (index) =>
    at(
      160 + index * 148,
      660 + (index % 2) * 34,
      person(index + 1, {
        coat: [ink.red, ink.gold, ink.blue, ink.rose][index % 4],
        skirt: index % 3 === 0,
        left: [-70, index % 2 ? -80 : 20],
        right: [70, index % 2 ? -40 : -90],
      }),
      (index % 3) * 5 - 5,
      0.78,
    ),
  ) +
  repeat(22, (index) =>
    circle(
      (index * 211) % 1200,
      120 + ((index * 97) % 480),
      9 + (index % 5) * 6,
      'none',
      `stroke="${ink.cream}" stroke-width="3" opacity=".6"`,
    ),
  );

/** Ten metres above the lake. */
export const acrobats = () => {
  // Drawn in flight, with the legs stretched to the right and both arms reaching down to the left,
  // towards the catcher.
  const sister = (coat: string) =>
    line('M0 0L70 46L150 20M70 46L140 84', coat, 20) +
    area('M-20 -22Q40 -20 84 30L60 66Q0 40 -30 10z', coat) +
    circle(-46, -20, 24, '#e3bd97') +
    circle(-60, -36, 15, ink.copper) +
    line('M-6 -6L-90 60M4 4L-70 90', '#e3bd97', 13);
  // The catcher hangs head down from the bar at y 330: the legs start at the bar, the head is 176
  // below it, and the hair is the lower half circle. Ropes and bars come before the performers so
  // that they pass behind them, while the halo comes after and lays its light over them.
  return (
    line('M330 0V330M470 0V330', ink.light, 5) +
    line('M310 330h180', ink.gold, 13) +
    line('M790 0L700 250M920 0L830 280', ink.light, 5) +
    line('M690 244L842 286', ink.gold, 13) +
    at(
      400,
      330,
      line('M-30 0v50M30 0v50', ink.red, 22) +
        area('M-36 30h72l-10 110h-52z', ink.red) +
        line('M-24 130l-40 80M24 130l40 80', '#e3bd97', 14) +
        circle(0, 176, 25, '#e3bd97') +
        area('M-25 180a25 25 0 0 0 50 0z', ink.copper),
    ) +
    at(606, 440, sister(ink.gold), -16, 1.15) +
    at(770, 250, person(0, { coat: ink.blue, left: [-80, -50], right: [80, -50] }), 14, 0.8) +
    halo(600, 420, 360, 0.45) +
    lantern(120, 520, 16) +
    lantern(1090, 540, 16)
  );
};

/** Seven minutes of gold. */
export const fireworks = () => {
  // Rays alternate between short and long, so the count should be even, as it is in the calls
  // below. With an odd count the first and last rays would both be short and lie side by side.
  const burst = (x: number, y: number, r: number, colour: string, rays = 22) =>
    halo(x, y, r * 1.3, 0.6) +
    repeat(rays, (index) => {
      // Divides the full circle evenly: 30 rays stand 12 degrees apart.
      const turn = (index * 360) / rays;
      // Even rays reach 0.72 of r. For r 210 the tips lie at 151.2 and 210 in turn, which gives
      // the burst two rings of sparks.
      const length = r * (index % 2 ? 1 : 0.72);
      // A ray starts at a fifth of r, leaving the centre to the halo, and its spark sits 9 beyond
      // the tip.
      return (
        line(
          `M${around(x, y, r * 0.2, turn).join(' ')}L${around(x, y, length, turn).join(' ')}`,
          colour,
          4,
          'opacity=".85"',
        ) + circle(...around(x, y, length + 9, turn), 5, ink.cream)
      );
    });
  // The three trails climb from y 620 to just below the centres of the first three bursts, so
  // moving one of those bursts means moving its trail as well. The crowd is painted last, in front
  // of the sky.
  return (
    burst(600, 230, 210, ink.glow, 30) +
    burst(260, 190, 130, ink.rose) +
    burst(950, 260, 150, ink.pale) +
    burst(420, 400, 80, ink.gold, 16) +
    burst(800, 430, 70, ink.rose, 14) +
    line(
      'M600 620Q590 500 600 260M260 620Q280 460 260 210M950 620Q930 480 950 280',
      ink.glow,
      4,
      'opacity=".35"',
    ) +
    crowd(750)
  );
};

/** Painted lights all around the water. */
export const lanternsOnLake = () => {
  const any = chance('thousand');
  // The floating lights are painted before the fourteen hanging lanterns. Those are spread without
  // chance: a sine moves them up or down by at most 78, and index % 4 lowers them by up to 120
  // more.
  return (
    repeat(26, (index) => {
      // Despite its name this grows towards the viewer, from 0 to 25/26, and both size and y
      // increase with it. The loop therefore paints the distant lights first and lets the nearer
      // ones overlap them.
      const far = index / 26;
      // Runs from 9 for the first light to about 41.7 for the last.
      const size = 9 + far * 34;
      // Chance sets x alone; y follows from the depth, between 630 and 755, so size and position
      // on the water stay in step.
      const [x, y] = [any(20, 1180), 630 + far * 130];
      // All parts scale with size around the point x, y. At size 20 the box spans y - 34 to y + 4,
      // and its reflection starts just beneath, from y + 5.6 to y + 14.4.
      return (
        halo(x, y - size, size * 3.4, 0.75) +
        ellipse(x, y + size * 0.5, size * 1.3, size * 0.22, ink.glow, 'opacity=".35"') +
        box(
          x - size * 0.7,
          y - size * 1.7,
          size * 1.4,
          size * 1.9,
          [ink.glow, '#f0b878', ink.rose, '#f3e3b2'][index % 4] ?? ink.glow,
          size * 0.2,
        ) +
        line(
          `M${x - size * 0.7} ${y - size * 1.7}h${size * 1.4}M${x - size * 0.7} ${y + size * 0.2}h${size * 1.4}`,
          ink.copper,
          size * 0.14,
        )
      );
    }) +
    repeat(14, (index) =>
      lantern(
        40 + index * 88,
        180 + 130 * Math.sin(index * 1.7) * 0.6 + (index % 4) * 40,
        13 + (index % 3) * 5,
        index % 3 ? ink.glow : ink.rose,
      ),
    )
  );
};

/** One lantern for the whole group. */
export const nightWalk = () =>
  area('M300 800Q520 680 560 620H680Q700 680 960 800z', '#8d7f5c', 'opacity=".5"') +
  halo(520, 450, 320, 0.9) +
  at(
    440,
    690,
    person(0, { coat: ink.night, hat: ink.night, right: [84, 10], left: [-56, 60] }) +
      area('M-42 -220Q-70 -60 -60 -30H60Q66 -60 42 -220z', '#26352f') +
      line('M-60 0V-330', ink.gold, 8),
    0,
    1.25,
  ) +
  lantern(548, 470, 30) +
  repeat(4, (index) =>
    at(
      690 + index * 112,
      670 - index * 10,
      person(index + 1, { coat: [ink.blue, ink.copper, ink.moss, ink.red][index] }),
      0,
      [0.95, 0.66, 0.9, 0.7][index],
    ),
  ) +
  lamp(1120, GROUND, 190);
