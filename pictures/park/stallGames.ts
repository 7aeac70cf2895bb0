/*
 * Draws four fairground games as strings of SVG markup on one shared canvas. Three of them hand
 * their goods to a common booth, which puts back wall, goods, counter, awning and posts on top of
 * each other; the pool builds its own scene. Strings are joined with plus and SVG paints in that
 * order, so the order of the terms is the depth of the picture. No state is kept between calls.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { halo, lamp } from './scenery';

/**
 * The content goes in after the back wall and before the counter and awning. Whatever a game draws
 * below y 560 disappears behind the counter, and the flaps hang down past y 242 over the top of
 * the wall. Ten flaps of 92 run from x 140 to 1060, the given paint on even ones and paper on odd
 * ones.
 */
const stall = (content: string, paint: string) =>
  rect(180, 240, 840, 400, { fill: '#1f332a', rx: 8 }) +
  content +
  rect(150, 560, 900, 90, { fill: paints.wood, rx: 8 }) +
  stroke('M150 562h900', inks.gold, 9) +
  times(10, (index) =>
    path(`M${140 + index * 92} 150h92v92q-46 50 -92 0z`, index % 2 ? inks.paper : paint),
  ) +
  rect(130, 130, 940, 30, { fill: paints.gold, rx: 10 }) +
  times(
    12,
    (index) => circle(170 + index * 78, 145, 8, inks.lantern) + halo(170 + index * 78, 145, 28),
  ) +
  stroke('M166 240V650M1034 240V650', inks.goldDeep, 16);

/**
 * Drawn around 0, 0, which lies between head and belly, so x and y name the neck and not the feet.
 * Ears come before the head, which hides their lower halves. The figure reaches from -59 to 62,
 * about 115 high at size 0.95.
 */
const bear = (x: number, y: number, color: string, size = 1) =>
  place(
    circle(-20, -46, 13, color) +
      circle(20, -46, 13, color) +
      circle(0, -28, 29, color) +
      ellipse(0, 26, 33, 36, color) +
      ellipse(0, -20, 12, 9, inks.goldPale) +
      circle(-10, -34, 4, inks.night) +
      circle(10, -34, 4, inks.night) +
      circle(0, -24, 4, inks.night) +
      stroke('M-30 10l-18 18M30 10l18 18', color, 16),
    { x, y, scale: size },
  );

/**
 * Bears come before their shelf, so the board crosses in front of them. Four colours serve six
 * bears, and the last two repeat copper and rose. The fallback colour is never reached, as index %
 * 4 stays between 0 and 3.
 */
export const ringToss = () =>
  stall(
    times(6, (index) =>
      bear(
        250 + index * 140,
        340,
        [inks.copper, inks.rose, inks.gold, inks.turquoise][index % 4] ?? inks.gold,
        0.95,
      ),
    ) +
      rect(190, 378, 820, 14, inks.goldDeep) +
      times(8, (index) => {
        // Centres run from 250 to 950. The bottle ends at y 562, just behind the counter edge at
        // 560, so no gap shows. The red ring at x 450 sits on the neck of the third bottle and
        // moves out of place if this spacing changes.
        const x = 250 + index * 100;
        return (
          path(
            `M${x - 12} 420h24v36q20 16 20 40v66h-64v-66q0 -24 20 -40z`,
            index % 2 ? inks.moss : inks.turquoise,
          ) + rect(x - 15, 412, 30, 13, { fill: inks.gold, rx: 4 })
        );
      }) +
      ellipse(450, 446, 46, 13, { fill: 'none', stroke: inks.red, strokeWidth: 11 }) +
      ellipse(690, 240, 50, 20, {
        fill: 'none',
        stroke: inks.lantern,
        strokeWidth: 11,
        transform: 'rotate(-24 690 240)',
      }),
    inks.red,
  );

/** A row of tin ducks. */
export const shootingGallery = () =>
  stall(
    times(
      3,
      (row) =>
        times(6, (index) => {
          // The middle row shifts by 60 so that its ducks stand between those above and below.
          const [x, y] = [250 + index * 140 + (row % 2) * 60, 312 + row * 84];
          // In the shifted row the sixth duck would land at 250 + 700 + 60 = 1010 and its beak
          // would pass the right post. It is left out, so that row has five ducks and the others
          // six.
          return x > 990
            ? ''
            : place(
                path(
                  'M-46 0q4 -22 40 -18q4 -30 28 -30q26 2 24 26q-4 40 -40 44h-20q-30 -2 -32 -22z',
                  row === 1 ? inks.gold : inks.paper,
                ) +
                  path('M46 -28l22 6l-22 8z', '#d8823f') +
                  circle(30, -28, 4, inks.night) +
                  circle(-4, 4, 11, inks.red) +
                  circle(-4, 4, 5, inks.paper),
                { x, y },
              );
        }) +
        stroke(
          `M190 ${342 + row * 84}q26 -14 52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0`,
          inks.turquoise,
          9,
        ),
    ),
    inks.turquoise,
  );

/** A wheel with numbers, and shelves with chocolate as prizes. */
export const luckyWheel = () =>
  stall(
    times(2, (side) =>
      times(
        3,
        (row) =>
          times(
            3,
            (index) =>
              rect(212 + side * 600 + index * 62, 290 + row * 84, 50, 44, {
                fill: [inks.red, inks.gold, inks.copper][(index + row) % 3] ?? inks.gold,
                rx: 4,
              }) +
              stroke(
                `M${237 + side * 600 + index * 62} ${290 + row * 84}v44M${212 + side * 600 + index * 62} ${312 + row * 84}h50`,
                inks.paper,
                4,
              ),
          ) + rect(200 + side * 600, 336 + row * 84, 200, 9, inks.goldDeep),
      ),
    ) +
      times(16, (index) => {
        // Sixteen sectors of 22.5 degrees close the circle. Sector 4, for example, runs from 90 to
        // 112.5 degrees.
        const [a, b] = [
          around(600, 400, 168, index * 22.5),
          around(600, 400, 168, index * 22.5 + 22.5),
        ];
        // The arc flags ask for the short way round, clockwise on the screen, so the second point
        // must follow the first in that direction or the edge bends inwards. Its radius must equal
        // the 168 used for the points.
        return (
          path(
            `M600 400L${a.join(' ')}A168 168 0 0 1 ${b.join(' ')}z`,
            index % 2 ? inks.paper : ([inks.red, inks.moss, inks.gold][index % 3] ?? inks.red),
          ) + circle(...around(600, 400, 168, index * 22.5), 7, inks.lantern)
        );
      }) +
      circle(600, 400, 168, { fill: 'none', stroke: '#8d7446', strokeWidth: 12 }) +
      circle(600, 400, 34, paints.gold) +
      path('M600 254l-20 -46h40z', inks.night),
    inks.moss,
  );

/** Rubber ducks in a round pool. */
export const duckPond = () => {
  // Faces right around its own 0, 0, with the ring for the fishing hook on top. Only the body
  // colour varies.
  const duck = (color: string) =>
    path(
      'M-66 10q-4 -40 20 -30q30 8 50 -2q-8 -50 34 -54q44 0 42 42q-2 66 -66 76q-74 4 -80 -32z',
      color,
    ) +
    path('M78 -40l34 10l-32 14z', '#d8823f') +
    circle(50, -42, 7, inks.night) +
    stroke('M-40 8q24 22 54 4', '#a5813f', 7) +
    stroke('M38 -76V-104', inks.goldDeep, 6) +
    circle(38, -114, 11, { fill: 'none', stroke: inks.goldDeep, strokeWidth: 6 });
  // The water lies 14 higher than its rim, so the rim is 28 wide at the front and vanishes at the
  // back. Glints are scattered by remainders, not by chance, and stay the same on every call. A
  // negative scaleX turns a duck to the left. The two nearest ducks, at y 636 and 640, come last
  // to cover those behind.
  return (
    ellipse(600, 620, 500, 128, paints.gold) +
    ellipse(600, 606, 478, 114, inks.turquoise) +
    times(8, (index) =>
      ellipse(340 + ((index * 173) % 540), 560 + ((index * 37) % 96), 70, 9, {
        fill: inks.pale,
        opacity: 0.5,
      }),
    ) +
    place(duck('#e0bf63'), { x: 340, y: 560, scale: 0.9 }) +
    place(duck(inks.rose), { x: 860, y: 566, scale: 0.9, scaleX: -0.9 }) +
    place(duck(inks.paper), { x: 580, y: 530, scale: 0.75 }) +
    place(duck('#e0bf63'), { x: 470, y: 636, scale: 1.1 }) +
    place(duck('#e0bf63'), { x: 740, y: 640, scale: 1, scaleX: -1 }) +
    stroke('M960 200L700 330V400', inks.goldDeep, 10) +
    stroke('M700 400q2 26 20 20q14 -8 6 -22', inks.goldPale, 7) +
    lamp(80, 640, 190)
  );
};
