/*
 * Draws the park's turning rides as SVG markup, without sky or ground. Most parts are repeated by
 * index: `around` turns an angle into a point on a circle, and the index times a fixed step gives
 * that angle. Parts at the back come first in each string, and hubs, roofs or bodies come late to
 * cover the ends of spokes, chains and arms. The small helpers for colours, faces and horses draw
 * around a given point or the origin, so that the rides can place them.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { GROUND, halo, lamp } from './scenery';

const colors = [inks.red, inks.gold, inks.turquoise, inks.paper];
/**
 * The remainder repeats the four colours for any number of seats: index 5 gives gold again.
 */
const color = (index: number) => colors[index % colors.length] ?? inks.gold;

const face = (x: number, y: number, r = 10) => circle(x, y, r, inks.skin);

/**
 * The origin lies within the body. The pole comes first so that the horse covers its middle, and
 * it reaches 190 up: at y 520 with scale 1.05 its top is at about y 320, beside the bulbs along
 * the roof's edge.
 */
const horse = (coat: string) =>
  stroke('M0 -190V120', paints.gold, 7) +
  path(
    'M-62 -8q-4 -44 40 -44h34q14 -34 42 -52l10 12q22 18 16 34l-22 -4q-14 30 -22 54q-4 22 -20 28h-50q-26 0 -28 -28z',
    coat,
  ) +
  stroke('M-42 16l-30 34l10 26M-26 20l-8 40M22 18l34 20l-6 30M36 10l40 8l8 26', coat, 11) +
  stroke('M-60 -14q-34 6 -30 54', inks.goldDeep, 11) +
  stroke('M36 -94q-22 22 -28 48', inks.goldDeep, 10) +
  path('M-30 -54h44l-4 26h-36z', inks.red) +
  circle(66, -78, 3.5, inks.night);

/** Horses under a striped roof. */
export const carousel = () =>
  halo(600, 420, 460, 0.5) +
  ellipse(600, 640, 400, 46, inks.night) +
  ellipse(600, 622, 390, 42, paints.gold) +
  ellipse(600, 616, 376, 36, '#5c2f2a') +
  rect(540, 300, 120, 316, '#2f5646') +
  times(3, (index) =>
    rect(552 + index * 34, 330, 26, 250, { fill: inks.gold, rx: 12, opacity: 0.55 }),
  ) +
  place(horse(inks.paper), { x: 330, y: 520, scale: 1.05 }) +
  place(horse(inks.pale), { x: 850, y: 500, scale: 1.05 }) +
  place(horse('#f1e3c4'), { x: 580, y: 555, scale: 1.2 }) +
  times(10, (index) => {
    // Ten stripes of 80 fill the roof from x 200 to x 1000, the same span as the gold bar below
    // them. Each bulb hangs in the middle of its stripe, the first at x 240.
    const [x, next] = [200 + index * 80, 280 + index * 80];
    return (
      path(`M600 120L${x} 300q40 34 80 0Z`, index % 2 ? inks.red : inks.paper) +
      circle((x + next) / 2, 322, 9, inks.lantern) +
      halo((x + next) / 2, 322, 26)
    );
  }) +
  stroke('M200 300h800', paints.gold, 12) +
  circle(600, 112, 16, paints.gold) +
  path('M600 46l52 18l-52 18z', inks.red) +
  stroke('M600 40v70', inks.gold, 5);

/**
 * Supports, spokes, rims and cabins share one centre and radius, so those parts follow when the
 * values change. The feet of the supports have fixed x values and do not.
 */
export const ferrisWheel = () => {
  const [x, y, r] = [600, 350, 270];
  return (
    halo(x, y, 420, 0.4) +
    stroke(
      `M${x} ${y}L440 ${GROUND}M${x} ${y}L760 ${GROUND}M490 ${GROUND - 110}h220`,
      inks.goldDeep,
      16,
    ) +
    times(16, (index) => {
      const [px, py] = around(x, y, r, index * 22.5);
      return stroke(`M${x} ${y}L${px} ${py}`, inks.gold, 4);
    }) +
    circle(x, y, r, { fill: 'none', stroke: inks.goldPale, strokeWidth: 9 }) +
    circle(x, y, r * 0.82, { fill: 'none', stroke: inks.gold, strokeWidth: 5 }) +
    times(48, (index) => {
      // There are 48 bulbs at steps of 7.5 degrees. Every third one gets a glow, which falls on
      // the end of a spoke because three steps make 22.5 degrees.
      const [px, py] = around(x, y, r, index * 7.5);
      return circle(px, py, 5, inks.lantern) + (index % 3 === 0 ? halo(px, py, 26) : '');
    }) +
    times(16, (index) => {
      // The extra 11 degrees hang the 16 cabins about midway between the spokes. The point only
      // shifts the cabin and never turns it, so cabins stay upright all around the wheel.
      const [px, py] = around(x, y, r + 4, index * 22.5 + 11);
      return (
        stroke(`M${px} ${py}v12`, inks.goldPale, 4) +
        path(`M${px - 24} ${py + 12}h48l-6 34q-18 10 -36 0z`, color(index)) +
        path(`M${px - 26} ${py + 14}q26 -28 52 0z`, inks.night)
      );
    }) +
    circle(x, y, 34, paints.gold) +
    circle(x, y, 16, inks.red)
  );
};

/** Seats that swing on long chains. */
export const swings = () =>
  halo(600, 210, 330, 0.55) +
  path(`M566 ${GROUND}L580 210h40L634 ${GROUND}z`, '#2f5646') +
  times(7, (index) =>
    stroke(`M${568 + index * 1.6} ${620 - index * 56}h${64 - index * 3.2}`, inks.gold, 6),
  ) +
  times(10, (index) => {
    // Runs from -62 to about 62 and sets position, height and tilt of a seat together, which keeps
    // the ten seats nearly symmetrical.
    const turn = -62 + index * 13.8;
    // The outermost chains start at about x 346 and x 855, some 19 lower than the middle ones,
    // which follows the curve of the roof. The roof is drawn later and hides these upper ends.
    const [x, y] = [600 + turn * 4.1, 206 + Math.abs(turn) * 0.3];
    // The negative factor swings seats outwards: the leftmost one, at -62, turns by about 48
    // degrees, which is clockwise in SVG and moves the seat below its chain to the left.
    return place(
      stroke('M-8 0V210M8 0V210', inks.goldPale, 2.5) +
        stroke('M-20 212h40v-26', inks.gold, 8) +
        path('M-15 212q0 -56 15 -56t15 56z', color(index)) +
        face(0, 142, 14) +
        stroke('M-10 214l-8 40M10 214l2 42', inks.night, 9),
      { x, y, turn: turn * -0.78 },
    );
  }) +
  path('M300 214Q600 60 900 214Q600 268 300 214z', inks.red) +
  times(9, (index) =>
    path(`M600 100L${330 + index * 60} ${222 + 12 * Math.sin((index / 8) * Math.PI)}h30z`, {
      fill: inks.paper,
      opacity: 0.9,
    }),
  ) +
  times(13, (index) =>
    circle(312 + index * 48, 218 + 22 * Math.sin((index / 12) * Math.PI), 7, inks.lantern),
  ) +
  circle(600, 92, 18, paints.gold);

export const teacups = () => {
  // A cup on its saucer with two guests, drawn around the origin. `paint` colours the cup and its
  // handle, `dot` the petals.
  const cup = (paint: string, dot: string) =>
    ellipse(0, 74, 190, 34, { fill: inks.night, opacity: 0.5 }) +
    ellipse(0, 60, 176, 34, paints.gold) +
    ellipse(0, 54, 160, 27, inks.paper) +
    stroke('M112 -54q86 -14 66 44q-18 44 -84 40', paint, 20) +
    path('M-126 -92Q-118 60 -50 62H50Q118 60 126 -92z', paint) +
    ellipse(0, -92, 126, 30, inks.paper) +
    ellipse(0, -90, 112, 23, '#5c2f2a') +
    circle(-44, -116, 27, inks.skin) +
    path('M-72 -118a28 28 0 0 1 56 0z', inks.copper) +
    circle(40, -112, 24, inks.skin) +
    path('M15 -114a25 25 0 0 1 50 0z', inks.gold) +
    path('M-126 -92q126 62 252 0l-3 26q-124 58 -246 0z', paint) +
    times(5, (index) => {
      // Five flowers stand 40 apart. The middle one is at y -8 and the outer ones are 14 higher,
      // so the row curves with the round side of the cup.
      const x = -80 + index * 40;
      return (
        times(5, (leaf) =>
          circle(...around(x, -8 + Math.abs(index - 2) * -7, 10, leaf * 72), 7, dot),
        ) + circle(x, -8 + Math.abs(index - 2) * -7, 6, inks.lantern)
      );
    });
  // The two smaller cups come first and the large one last, because it overlaps them and should
  // seem nearest.
  return (
    ellipse(600, 660, 560, 80, '#3f5a44') +
    place(cup(inks.turquoise, inks.paper), { x: 320, y: 500, turn: -4, scale: 0.85 }) +
    place(cup('#e8dcb8', inks.red), { x: 890, y: 496, turn: 5, scale: 0.85 }) +
    place(cup(inks.red, inks.paper), { x: 606, y: 588, scale: 1.08 })
  );
};

/** Four raised arms with cars that look like comets. */
export const comet = () =>
  path(`M520 ${GROUND}l50 -250h60l50 250z`, '#2f5646') +
  times(6, (index) =>
    stroke(`M${532 + index * 9} ${628 - index * 44}h${136 - index * 18}`, inks.gold, 5),
  ) +
  times(4, (index) => {
    // Arms are a quarter turn apart; the 28 degrees keep them off the upright and level
    // directions.
    const [x, y] = around(600, 330, 270, index * 90 + 28);
    // The trail starts 46 degrees before the car on the same circle. The arc's radius of 270 is
    // written out in the path and must equal the radius used for both end points.
    const trail = around(600, 330, 270, index * 90 - 18);
    // Four seats sit crosswise around a pale centre. Adding the arm's index to the seat's shifts
    // the colours, so neighbouring cars do not look the same.
    return (
      stroke(`M600 330L${x} ${y}`, paints.gold, 22) +
      stroke(`M${trail[0]} ${trail[1]}A270 270 0 0 1 ${x} ${y}`, inks.lantern, 30, {
        opacity: 0.25,
      }) +
      halo(x, y, 110, 0.8) +
      place(
        times(4, (seat) =>
          place(rect(22, -22, 62, 44, { fill: color(index + seat), rx: 20 }) + face(66, 0, 11), {
            turn: seat * 90,
          }),
        ) + circle(0, 0, 24, inks.paper),
        { x, y, turn: index * 30 },
      )
    );
  }) +
  circle(600, 330, 52, inks.red) +
  path('M600 290l11 28l30 2l-23 19l8 29l-26 -16l-26 16l8 -29l-23 -19l30 -2z', inks.lantern);

/** An octopus with a gondola on each arm. */
export const octopus = () =>
  times(8, (index) => {
    // The first four arms go to the left and the other four to the right; `step` counts outwards
    // on both sides.
    const side = index < 4 ? -1 : 1;
    const step = index % 4;
    // Gondolas sit 170, 275, 380 and 485 from the middle. Every second one is raised by 130, which
    // gives heights of 500, 390, 540 and 430 and makes the arms seem to move.
    const [x, y] = [600 + side * (170 + step * 105), 500 - (step % 2) * 130 + step * 20];
    // The same curve is stroked twice, first as the arm, thinner the farther out it reaches, then
    // as short pale dashes along it. Both paths must stay equal. The arms begin inside the body,
    // which is drawn later and covers their roots.
    return (
      stroke(
        `M${600 + side * 50} 470Q${600 + side * (100 + step * 60)} ${640 - step * 10} ${x} ${y}`,
        inks.turquoise,
        34 - step * 3,
      ) +
      stroke(
        `M${600 + side * 50} 470Q${600 + side * (100 + step * 60)} ${640 - step * 10} ${x} ${y}`,
        inks.pale,
        6,
        { strokeDasharray: '2 26' },
      ) +
      path(`M${x - 52} ${y - 30}h104l-12 46q-40 18 -80 0z`, color(index)) +
      face(x - 18, y - 42, 16) +
      face(x + 20, y - 40, 15)
    );
  }) +
  ellipse(600, 360, 150, 170, inks.turquoise) +
  ellipse(560, 300, 60, 70, { fill: inks.pale, opacity: 0.35 }) +
  circle(548, 386, 30, inks.paper) +
  circle(652, 386, 30, inks.paper) +
  circle(556, 392, 14, inks.night) +
  circle(644, 392, 14, inks.night) +
  stroke('M560 446q40 36 80 0', inks.night, 9) +
  path('M500 236q100 -60 200 0l-14 -92h-172z', inks.night) +
  stroke('M506 218q94 -48 188 0', inks.red, 18) +
  lamp(90, GROUND, 160) +
  lamp(1110, GROUND, 160);

/** Two seats below a pair of wings. */
export const butterfly = () => {
  // The origin is where the wings meet, so the tilt in `place` turns around that point. The pole
  // runs 400 down behind everything else, and the two faces come last, over the edge of the
  // gondola.
  const one = (paint: string, spot: string) =>
    stroke('M0 20V400', inks.goldDeep, 9) +
    path('M0 0Q-150 -190 -220 -100Q-250 -10 -20 20Q-170 50 -150 120Q-90 170 0 40z', paint) +
    path('M0 0Q150 -190 220 -100Q250 -10 20 20Q170 50 150 120Q90 170 0 40z', paint) +
    times(
      2,
      (side) =>
        circle(side ? 140 : -140, -74, 30, spot) +
        circle(side ? 96 : -96, 78, 22, spot) +
        circle(side ? 140 : -140, -74, 13, inks.paper),
    ) +
    ellipse(0, 10, 20, 72, inks.night) +
    stroke('M-6 -58q-10 -44 -40 -52M6 -58q10 -44 40 -52', inks.night, 6) +
    path('M-50 66h100l-14 56q-36 14 -72 0z', inks.copper) +
    face(-20, 52, 17) +
    face(22, 56, 14);
  // The middle butterfly is larger and drawn last, because its wings reach over those of its
  // neighbours.
  return (
    place(one(inks.turquoise, inks.gold), { x: 300, y: 330, turn: -8, scale: 0.82 }) +
    place(one(inks.rose, inks.red), { x: 900, y: 300, turn: 9, scale: 0.82 }) +
    place(one('#d7b668', inks.red), { x: 600, y: 380, scale: 1.05 })
  );
};
