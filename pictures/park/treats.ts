/*
 * Draws five kinds of food as strings of SVG markup, each built up from overlapping layers in
 * painting order. Burger, cake and pancakes use canvas positions around the middle line x 600,
 * while the hot dog and the ice creams are drawn around their own 0, 0 and then set in place.
 * Where crumbs, chips or icing should look uneven, remainders of the index give the variation, so
 * each call returns the same picture.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { steam } from './garnish';
import { paints } from './paints';
import { halo } from './scenery';

/**
 * The seeds follow the arch of the bun by half a sine wave: y is 232 at both ends and 172 for the
 * fifth of the nine, and each is turned 8 degrees further than the last. The filling is painted
 * from the top down. The chips start at heights moved by 0, 37, 14, 51 and so on, and the paper
 * band comes last to cover the front of the carton.
 */
export const burger = () =>
  path('M400 300Q410 150 600 146Q790 150 800 300z', '#d39a52') +
  path('M430 270Q450 172 600 168Q560 200 470 280z', '#ecc180') +
  times(9, (index) =>
    place(ellipse(0, 0, 10, 5, inks.paper), {
      x: 470 + index * 33,
      y: 232 - 60 * Math.sin((index / 8) * Math.PI),
      turn: -30 + index * 8,
    }),
  ) +
  path('M380 318q28 -34 56 0t56 0t56 0t56 0t56 0t56 0t56 0t48 0l6 30H380z', '#7fa35f') +
  rect(400, 340, 400, 26, { fill: '#c4523d', rx: 12 }) +
  path('M392 366h416l-60 60l-40 -50l-80 70l-70 -66l-60 46l-40 -46z', '#eebc4e') +
  rect(388, 388, 424, 66, { fill: '#5a3420', rx: 30 }) +
  rect(392, 452, 416, 24, { fill: inks.paper, rx: 12 }) +
  rect(396, 476, 408, 40, { fill: '#8d4c7c', rx: 14, opacity: 0.75 }) +
  path('M396 512h408q8 100 -70 104H466q-78 -4 -70 -104z', '#d39a52') +
  rect(350, 612, 500, 34, { fill: paints.wood, rx: 14 }) +
  stroke('M600 146V70', '#a47a49', 8) +
  path('M604 66l84 22l-84 26z', inks.red) +
  path('M880 400h150l-22 240H902z', inks.red) +
  times(7, (index) =>
    rect(888 + index * 19, 300 + ((index * 37) % 60), 17, 140, {
      fill: index % 2 ? '#e8b955' : '#f0cc77',
      rx: 4,
    }),
  ) +
  path('M880 400h150l-4 40H884z', inks.paper);

/**
 * The front half of the bun comes after everything else in the group and covers the straight lower
 * edge of the back half at y 40. Eight mustard waves of 75 run from -300 to 300 and so stay on the
 * sausage. Plate and steam stand outside the group, so they stay level while the rest tilts by 4
 * degrees.
 */
export const hotDog = () =>
  place(
    path('M-330 40Q-350 -60 -240 -70H240Q350 -60 330 40z', '#e0b06b') +
      rect(-370, -96, 740, 92, { fill: '#a8452f', rx: 46 }) +
      rect(-340, -86, 680, 24, { fill: '#cf7152', rx: 12 }) +
      stroke('M-300 -60q38 -50 75 0t75 0t75 0t75 0t75 0t75 0t75 0t75 0', '#eab63c', 17) +
      times(26, (index) =>
        stroke(`M${-290 + index * 23} ${-98 + (index % 3) * 12}q10 -18 20 -2`, '#c98a3c', 10),
      ) +
      times(
        7,
        (index) =>
          circle(-240 + index * 80, -36, 24, '#7fa35f') +
          circle(-240 + index * 80, -36, 14, '#b9d096'),
      ) +
      path('M-340 0Q-340 130 -200 134H200Q340 130 340 0Q200 40 0 40T-340 0z', '#cf9449') +
      path('M-320 20Q-300 60 -200 66H200Q300 60 320 20Q200 56 0 56T-320 20z', '#e9bf82'),
    { x: 600, y: 450, turn: -4 },
  ) +
  rect(270, 586, 660, 34, { fill: inks.paper, rx: 8 }) +
  steam(600, 300);

/**
 * The tip of the large cone lands at 360 + 300 = 660, the bottom of the gold holder, which is
 * drawn later and so hides it. Each pair of waffle lines is mirrored at x 0. Sprinkles take
 * remainders for both directions: number 4 sits at 124 % 116 = 8 across and 92 % 80 = 12 down. The
 * small cones lean outwards.
 */
export const iceCream = () =>
  place(
    path('M-104 30L0 300L104 30z', '#d39a52') +
      times(6, (index) =>
        stroke(
          `M${-92 + index * 34} 34L${-30 + index * 18} ${210 - index * 10}M${92 - index * 34} 34L${30 - index * 18} ${210 - index * 10}`,
          '#a8692f',
          5,
        ),
      ) +
      rect(-120, 10, 240, 36, { fill: '#e5ae5b', rx: 14 }) +
      circle(-56, -44, 76, '#f0b3a6') +
      circle(60, -44, 76, '#f4ecd2') +
      circle(0, -138, 78, '#6b3f2a') +
      circle(-20, -160, 20, '#8f5a40') +
      ellipse(-78, -70, 20, 14, '#f9d3ca') +
      ellipse(0, -226, 54, 50, '#3a2015') +
      path('M-50 -206q50 -44 100 0v-20q-10 -52 -50 -52t-50 52z', '#4d2c1d') +
      times(12, (index) =>
        stroke(
          `M${-56 + ((index * 31) % 116)} ${-190 + ((index * 23) % 80)}l8 6`,
          [inks.red, inks.gold, inks.pale, inks.paper][index % 4] ?? inks.red,
          8,
        ),
      ) +
      rect(60, -300, 20, 130, { fill: '#e5ae5b', rx: 6, transform: 'rotate(20 60 -200)' }),
    { x: 600, y: 360 },
  ) +
  path('M520 620h160l-14 40H534z', inks.goldDeep) +
  place(
    path('M-60 0L0 150L60 0z', '#d39a52') +
      circle(0, -34, 62, '#cfe0b8') +
      circle(-18, -52, 16, '#e6f0d6'),
    { x: 300, y: 470, turn: -10 },
  ) +
  place(
    path('M-60 0L0 150L60 0z', '#d39a52') +
      circle(0, -34, 62, '#f0d58c') +
      circle(-18, -52, 16, '#f9eabf'),
    { x: 900, y: 470, turn: 10 },
  );

/**
 * Tiers grow from the bottom up, so a higher tier covers the tops of the roses that lie within its
 * width. The two flags differ only in position, picked by index 0 for left and 1 for right, and
 * both fly to the right of their poles.
 */
export const cake = () =>
  ellipse(600, 628, 340, 30, paints.gold) +
  times(3, (index) => {
    // Gives widths of 560, 410 and 260 at heights 500, 380 and 260. A tier is 116 high with steps
    // of 120, so the 4 between them has to be bridged by the roses.
    const [width, y] = [560 - index * 150, 500 - index * 120];
    // Rounding down keeps the icing inside the tier: 11, 8 and 5 drips, and 7, 5 and 3 roses. Drip
    // lengths go 34, 47, 36, 49, 38, and the same length must stand in all four places of the
    // path, or the drip does not end at the upper edge again.
    return (
      rect(600 - width / 2, y, width, 116, { fill: index % 2 ? '#f4ecd2' : '#f0c0b3', rx: 12 }) +
      stroke(
        `M${600 - width / 2 + 8} ${y + 64}h${width - 16}`,
        index % 2 ? inks.red : '#8d4a34',
        10,
      ) +
      times(Math.floor(width / 50), (drop) =>
        path(
          `M${606 - width / 2 + drop * 50} ${y}h46q0 ${34 + ((drop * 13) % 24)} -23 ${34 + ((drop * 13) % 24)}t-23 ${-34 - ((drop * 13) % 24)}z`,
          inks.paper,
        ),
      ) +
      times(
        Math.floor(width / 76),
        (rose) =>
          circle(640 - width / 2 + rose * 76, y - 8, 22, inks.red) +
          stroke(`M${632 - width / 2 + rose * 76} ${y - 8}a8 8 0 1 1 16 4`, '#e79b8f', 5),
      )
    );
  }) +
  times(
    3,
    (index) =>
      rect(552 + index * 40, 170, 12, 66, { fill: inks.paper, rx: 4 }) +
      ellipse(558 + index * 40, 152, 8, 16, inks.lantern) +
      halo(558 + index * 40, 150, 70),
  ) +
  times(
    2,
    (index) =>
      stroke(`M${index ? 930 : 270} 616V430`, inks.paper, 7) +
      rect(index ? 934 : 274, 430, 90, 60, inks.red) +
      rect(index ? 934 : 274, 454, 90, 12, inks.paper) +
      rect(index ? 958 : 298, 430, 12, 60, inks.paper),
  );

/**
 * Pancakes are 36 high but only 33 apart, so each overlaps the one below by 3 and no gap opens.
 * They go from y 566 up to 335, where the pale ellipse closes the pile; sauce, cream and berries
 * follow in that order. The middle berry sits 34 higher than its neighbours, on the top ball of
 * cream.
 */
export const pancakes = () =>
  ellipse(600, 630, 380, 40, paints.gold) +
  ellipse(600, 618, 360, 33, inks.paper) +
  times(8, (index) =>
    rect(380 + (index % 2) * 12, 566 - index * 33, 430, 36, {
      fill: index % 2 ? '#e2b066' : '#c98a3c',
      rx: 18,
    }),
  ) +
  ellipse(600, 338, 214, 36, '#e9bf7c') +
  path(
    'M440 330Q600 280 770 336Q790 420 760 470Q740 480 736 430Q720 380 690 400Q670 520 640 530Q610 520 612 420Q590 370 560 400Q540 470 520 450Q510 380 440 330z',
    inks.red,
  ) +
  circle(560, 288, 52, inks.paper) +
  circle(640, 284, 56, inks.paper) +
  circle(602, 244, 46, inks.paper) +
  times(3, (index) =>
    place(
      path('M0 34Q-40 4 -26 -18Q0 -34 26 -18Q40 4 0 34z', '#c4392f') +
        path('M-22 -20l22 -14l22 14l-22 8z', '#6f9c52'),
      { x: 530 + index * 74, y: 210 + Math.abs(index - 1) * 34 },
    ),
  );
