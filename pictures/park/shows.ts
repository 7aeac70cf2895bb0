/*
 * Draws the shows and evening scenes of the park as strings of SVG to be laid over a backdrop.
 * Figures come from person and crowd or from small local helpers that draw around their own
 * origin, and place then moves, turns, scales or mirrors them. Pieces are listed from back to
 * front, so crowds and near lanterns come late. Most positions follow from the index: the
 * magician's seven cards fan out from -120 to 120 degrees, while nine sparkles at 40 degrees close
 * a full ring. Only lanternsOnLake rolls dice of its own.
 */
import { around, dice } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { crowd, person } from './people';
import { GROUND, halo, lamp, lantern } from './scenery';

/** Flying cards, and a dove that comes out of a hat. */
export const magician = () =>
  halo(600, 360, 330, 0.6) +
  place(
    person(0, { coat: inks.night, hat: inks.night, left: [-120, -30], right: [130, -60] }) +
      path('M-30 -216L0 -170L30 -216z', inks.paper) +
      path('M-38 -214q-70 100 -70 190h60z', '#8f3a31') +
      stroke('M130 -266l70 -44', inks.paper, 9),
    { x: 560, y: GROUND + 10, scale: 1.35 },
  ) +
  path('M300 330h120l-14 96h-92z', inks.night) +
  ellipse(360, 330, 84, 15, inks.night) +
  stroke('M302 352h116', inks.red, 13) +
  place(
    path('M-20 50q-30 -40 0 -66q24 -20 44 0l20 -2l-14 14q6 50 -50 54z', inks.paper) +
      path('M-16 10q-80 -70 -100 -30q10 50 80 60z', inks.paper) +
      path('M10 6q50 -84 84 -50q0 56 -70 66z', inks.goldPale) +
      circle(30, -8, 4, inks.night),
    { x: 360, y: 250, scale: 1.2 },
  ) +
  times(7, (index) =>
    place(
      rect(-26, -38, 52, 76, { fill: inks.paper, rx: 7 }) +
        path(
          'M0 -16q14 -16 18 2q0 14 -18 26q-18 -12 -18 -26q4 -18 18 -2z',
          index % 2 ? inks.red : inks.night,
        ),
      { at: around(840, 300, 150, index * 40 - 120), turn: index * 40 - 30 },
    ),
  ) +
  times(9, (index) =>
    place(path('M0 -14l4 10l10 4l-10 4l-4 10l-4 -10l-10 -4l10 -4z', inks.lantern), {
      at: around(600, 300, 300, index * 40),
      scale: 1 + (index % 3) * 0.5,
    }),
  );

/** Two puppets and a crocodile in a striped booth. */
export const puppets = () => {
  // The origin is at the neck, with the head above it and the coat reaching 120 below.
  const puppet = (coat: string, hat: string) =>
    path('M-60 120Q-60 0 0 0T60 120z', coat) +
    circle(0, -40, 44, inks.skin) +
    path('M-44 -50L0 -140L50 -56Q0 -84 -44 -50z', hat) +
    circle(2, -142, 11, inks.gold) +
    circle(-14, -42, 5, inks.night) +
    circle(16, -42, 5, inks.night) +
    ellipse(4, -24, 12, 9, inks.red) +
    stroke('M-50 50l-40 -36M50 50l40 -36', coat, 20);
  // The puppets and the crocodile must come before the gold ledge at 466 to 500, which hides where
  // they end: the coat stops at 480 and the crocodile at 470. The crowd comes last and stands in
  // front of the booth.
  return (
    rect(330, 180, 540, GROUND - 150, inks.paper) +
    times(7, (index) => rect(330 + index * 80, 180, 40, GROUND - 150, inks.red)) +
    path('M310 190L600 40L890 190z', inks.red) +
    times(3, (index) => path(`M${600} 40L${390 + index * 160} 190h60z`, inks.paper)) +
    rect(390, 230, 420, 240, { fill: '#1b2b25', rx: 12 }) +
    place(puppet(inks.turquoise, inks.red), { x: 490, y: 360 }) +
    place(
      path(
        'M-110 90V0q10 -60 90 -56l120 10q24 10 10 30l-100 6l94 20q10 22 -20 24l-90 -4v60z',
        inks.moss,
      ) +
        times(5, (index) => path(`M${-20 + index * 24} -16l10 20l10 -20z`, inks.paper)) +
        circle(-20, -66, 18, inks.paper) +
        circle(-16, -66, 8, inks.night),
      { x: 690, y: 380 },
    ) +
    rect(350, 466, 500, 34, { fill: paints.gold, rx: 10 }) +
    circle(600, 34, 14, paints.gold) +
    crowd(720, 11, 0.9)
  );
};

/** Swans that swim towards bread. */
export const swans = () => {
  // One drawing serves for all swans. It faces right, so a swan that should look left needs a
  // negative scaleX.
  const swan =
    path(
      'M-130 20Q-140 -50 -70 -46Q0 -40 50 -40Q80 -44 78 -90Q76 -160 116 -166Q156 -168 154 -132L136 -128Q114 -130 112 -98Q114 -30 136 -6Q130 40 70 44H-60Q-120 44 -130 20z',
      inks.paper,
    ) +
    path('M154 -144l34 12l-36 8z', '#d8823f') +
    circle(138, -146, 5, inks.night) +
    stroke('M-118 0Q-60 26 20 10M-110 -20Q-50 4 30 -8', '#d9d0b4', 6);
  // The last two swans are mirrored, so both pairs face the middle. The crumbs move evenly to the
  // right but fall with the square of the index, which bends their path like a throw: index 4 is
  // at x 316, y 461.6.
  return (
    place(swan, { x: 300, y: 640, scale: 1.1 }) +
    place(swan, { x: 620, y: 690, scale: 1.4 }) +
    place(swan, { x: 880, y: 610, scale: 0.9, scaleX: -0.9 }) +
    place(swan, { x: 1040, y: 690, scale: 1.2, scaleX: -1.2 }) +
    times(4, (index) =>
      place(
        circle(0, 0, 13, inks.brown) +
          circle(10, -12, 9, inks.brown) +
          path('M18 -14l10 3l-10 4z', '#d8823f'),
        { x: 430 + index * 34, y: 716 - (index % 2) * 10 },
      ),
    ) +
    place(person(0, { coat: inks.moss, hat: undefined, right: [90, 10] }), {
      x: 120,
      y: 560,
      scale: 0.8,
    }) +
    times(9, (index) => circle(220 + index * 24, 420 + index * index * 2.6, 5, inks.goldPale))
  );
};

/**
 * The level lines on the ball are spaced by angle, not by height, so they crowd together at the
 * top and bottom as on a real sphere. Eight steps of 0.39 come close to half a turn, which leaves
 * seven lines between the poles. Row 3 lies almost on the middle, 180 wide at y 199. The beams are
 * painted before the dancers and the rings after them.
 */
export const disco = () =>
  circle(600, 200, 92, inks.pale) +
  times(
    7,
    (row) =>
      stroke(
        `M${600 - 90 * Math.sin((row + 1) * 0.39)} ${200 - 92 * Math.cos((row + 1) * 0.39)}h${180 * Math.sin((row + 1) * 0.39)}`,
        inks.moss,
        3,
      ) + stroke(`M600 108Q${520 + row * 27} 200 600 292`, inks.moss, 3),
  ) +
  stroke('M600 0V108', inks.goldPale, 5) +
  times(8, (index) =>
    path(`M600 200L${index * 170} 720h110z`, {
      fill: [inks.rose, inks.lantern, inks.pale, inks.moss][index % 4] ?? inks.lantern,
      opacity: 0.16,
    }),
  ) +
  times(7, (index) =>
    place(
      person(index + 1, {
        coat: [inks.red, inks.gold, inks.turquoise, inks.rose][index % 4],
        skirt: index % 3 === 0,
        left: [-70, index % 2 ? -80 : 20],
        right: [70, index % 2 ? -40 : -90],
      }),
      { x: 160 + index * 148, y: 660 + (index % 2) * 34, turn: (index % 3) * 5 - 5, scale: 0.78 },
    ),
  ) +
  times(22, (index) =>
    circle((index * 211) % 1200, 120 + ((index * 97) % 480), 9 + (index % 5) * 6, {
      fill: 'none',
      stroke: inks.paper,
      strokeWidth: 3,
      opacity: 0.6,
    }),
  );

/** Acrobats high above the lake. */
export const acrobats = () => {
  // The arms reach to the left and the legs trail to the right, so the figure seems to fly left
  // before it is turned.
  const sister = (coat: string) =>
    stroke('M0 0L70 46L150 20M70 46L140 84', coat, 20) +
    path('M-20 -22Q40 -20 84 30L60 66Q0 40 -30 10z', coat) +
    circle(-46, -20, 24, inks.skin) +
    circle(-60, -36, 15, inks.copper) +
    stroke('M-6 -6L-90 60M4 4L-70 90', inks.skin, 13);
  // The first acrobat hangs upside down: the origin is on the bar, the legs come first and the
  // head is lowest, with the hair on its underside. The second trapeze has slanted ropes and a
  // tilted bar to look as if it swings, and the person there is turned by 14 to match.
  return (
    stroke('M330 0V330M470 0V330', inks.goldPale, 5) +
    stroke('M310 330h180', inks.gold, 13) +
    stroke('M790 0L700 250M920 0L830 280', inks.goldPale, 5) +
    stroke('M690 244L842 286', inks.gold, 13) +
    place(
      stroke('M-30 0v50M30 0v50', inks.red, 22) +
        path('M-36 30h72l-10 110h-52z', inks.red) +
        stroke('M-24 130l-40 80M24 130l40 80', inks.skin, 14) +
        circle(0, 176, 25, inks.skin) +
        path('M-25 180a25 25 0 0 0 50 0z', inks.copper),
      { x: 400, y: 330 },
    ) +
    place(sister(inks.gold), { x: 606, y: 440, turn: -16, scale: 1.15 }) +
    place(person(0, { coat: inks.turquoise, left: [-80, -50], right: [80, -50] }), {
      x: 770,
      y: 250,
      turn: 14,
      scale: 0.8,
    }) +
    halo(600, 420, 360, 0.45) +
    lantern(120, 520, 16) +
    lantern(1090, 540, 16)
  );
};

export const fireworks = () => {
  // The number of rays should be even, as long and short ones alternate and two of a kind would
  // otherwise meet where the circle closes.
  const burst = (x: number, y: number, r: number, color: string, rays = 22) =>
    halo(x, y, r * 1.3, 0.6) +
    times(rays, (index) => {
      const turn = (index * 360) / rays;
      // With r 210, odd rays end at 210 and even ones at 151.2. All start at a fifth of r, which
      // leaves the centre open for the glow, and the dot sits 9 beyond the tip.
      const length = r * (index % 2 ? 1 : 0.72);
      return (
        stroke(
          `M${around(x, y, r * 0.2, turn).join(' ')}L${around(x, y, length, turn).join(' ')}`,
          color,
          4,
          { opacity: 0.85 },
        ) + circle(...around(x, y, length + 9, turn), 5, inks.paper)
      );
    });
  // The three large bursts have a faint trail that rises from y 620 and ends just below their
  // centres. The two small ones have none.
  return (
    burst(600, 230, 210, inks.lantern, 30) +
    burst(260, 190, 130, inks.rose) +
    burst(950, 260, 150, inks.pale) +
    burst(420, 400, 80, inks.gold, 16) +
    burst(800, 430, 70, inks.rose, 14) +
    stroke(
      'M600 620Q590 500 600 260M260 620Q280 460 260 210M950 620Q930 480 950 280',
      inks.lantern,
      4,
      { opacity: 0.35 },
    ) +
    crowd(750)
  );
};

/** Floating lanterns on the lake. */
export const lanternsOnLake = () => {
  const any = dice('thousand');
  return (
    times(26, (index) => {
      // Despite its name, this grows towards the viewer. Index 13 gives 0.5, so size 26 and y 695.
      // Because the index also sets the painting order, nearer and larger lanterns cover those
      // further away.
      const far = index / 26;
      const size = 9 + far * 34;
      const [x, y] = [any(20, 1180), 630 + far * 130];
      // The glow and the reflection go under the paper body. The body runs from 1.7 sizes above y
      // to 0.2 below it, and the two copper lines repeat these numbers to follow its edges.
      return (
        halo(x, y - size, size * 3.4, 0.75) +
        ellipse(x, y + size * 0.5, size * 1.3, size * 0.22, { fill: inks.lantern, opacity: 0.35 }) +
        rect(x - size * 0.7, y - size * 1.7, size * 1.4, size * 1.9, {
          fill: [inks.lantern, '#f0b878', inks.rose, '#f3e3b2'][index % 4] ?? inks.lantern,
          rx: size * 0.2,
        }) +
        stroke(
          `M${x - size * 0.7} ${y - size * 1.7}h${size * 1.4}M${x - size * 0.7} ${y + size * 0.2}h${size * 1.4}`,
          inks.copper,
          size * 0.14,
        )
      );
    }) +
    times(14, (index) =>
      lantern(
        40 + index * 88,
        180 + 130 * Math.sin(index * 1.7) * 0.6 + (index % 4) * 40,
        13 + (index % 3) * 5,
        index % 3 ? inks.lantern : inks.rose,
      ),
    )
  );
};

/** A group of people with one lantern. */
export const nightWalk = () =>
  path('M300 800Q520 680 560 620H680Q700 680 960 800z', { fill: '#8d7f5c', opacity: 0.5 }) +
  halo(520, 450, 320, 0.9) +
  place(
    person(0, { coat: inks.night, hat: inks.night, right: [84, 10], left: [-56, 60] }) +
      path('M-42 -220Q-70 -60 -60 -30H60Q66 -60 42 -220z', '#26352f') +
      stroke('M-60 0V-330', inks.gold, 8),
    { x: 440, y: 690, scale: 1.25 },
  ) +
  lantern(548, 470, 30) +
  times(4, (index) =>
    place(person(index + 1, { coat: [inks.turquoise, inks.copper, inks.moss, inks.red][index] }), {
      x: 690 + index * 112,
      y: 670 - index * 10,
      scale: [0.95, 0.66, 0.9, 0.7][index],
    }),
  ) +
  lamp(1120, GROUND, 190);
