/*
 * Draws five rides as strings of SVG markup. Markup added later paints over what came before, so
 * the scenes go from background and supports to track to vehicles. Most vehicles are drawn round
 * their own origin and then moved and turned by place. y grows downwards, so a smaller number is
 * higher up, also in the results of the functions called height. Only woodenCoaster computes its
 * track from a function; elsewhere the vehicle positions are fixed numbers that have to be changed
 * along with the track path.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { smooth } from '../ornaments';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { GROUND, halo, lamp } from './scenery';

/**
 * The body ends at y -2, so the origin lies just under the car and place can be given a point on
 * or near the track. The strokes above the heads are raised arms.
 */
const car = (color: string) =>
  rect(-26, -26, 52, 24, { fill: color, rx: 9 }) +
  rect(-26, -12, 52, 8, inks.gold) +
  circle(-12, -34, 8, inks.skin) +
  circle(12, -34, 8, inks.skin) +
  stroke('M-12 -42l-7 -14M-12 -40l9 -15M12 -42l-6 -15M12 -40l10 -13', inks.skin, 5);

/**
 * The height callback gives the y of a post's top, not a length. The range includes from but not
 * to: 900 to 1180 in steps of 56 gives five posts, the last at 1124, and 120 to 330 in steps of 52
 * rounds 4.04 up to five, the last at 328.
 */
const posts = (
  from: number,
  to: number,
  step: number,
  height: (x: number) => number,
  color: string,
) =>
  times(Math.ceil((to - from) / step), (index) => {
    const x = from + index * step;
    return stroke(`M${x} ${GROUND}V${height(x)}`, color, 6);
  });

/** A steel coaster with a hill, a loop and a train. */
export const coaster = () => {
  // One path is stroked three times, 26, 15 and 3 wide, which leaves a dark edge of 5.5 on both
  // sides of the gold and a dashed line along the middle. The post formulas below only approximate
  // this curve, so they need adjusting when it changes.
  const track =
    'M60 610C170 600 210 190 330 190C440 190 440 560 560 600C760 650 830 330 690 300C560 272 500 470 640 560C770 640 900 600 960 420C1000 300 1080 300 1160 420';
  return (
    posts(120, 330, 52, (x) => 620 - (x - 100) * 1.85, inks.moss) +
    posts(330, 470, 46, (x) => 190 + Math.max(0, x - 340) * 2.3, inks.moss) +
    posts(900, 1180, 56, (x) => (x < 1010 ? 640 - (x - 890) * 2.4 : 340), inks.moss) +
    stroke(track, inks.night, 26) +
    stroke(track, paints.gold, 15) +
    stroke(track, inks.paper, 3, { strokeDasharray: '3 17' }) +
    place(car(inks.red), { x: 404, y: 282, turn: 66 }) +
    place(car(inks.red), { x: 372, y: 216, turn: 42 }) +
    place(car(inks.red), { x: 320, y: 186, turn: -4 }) +
    halo(700, 300, 130, 0.5)
  );
};

export const woodenCoaster = () => {
  // A cosine wave whose hills flatten towards the right, because the last factor shrinks with x:
  // the crest at x 300 has y 262, the next one, near x 1041, only about 316. Posts, braces, lights
  // and cars all read this function, so they follow the track when it changes, but the turns of
  // the cars do not.
  const height = (x: number) => 430 - 190 * Math.cos((x - 300) / 118) * (1 - x / 2600);
  const xs = Array.from({ length: 61 }, (_, index) => index * 20);
  const top = smooth(xs.map((x) => [x, height(x)]));
  return (
    times(31, (index) => stroke(`M${index * 40} ${GROUND}V${height(index * 40)}`, '#8a6239', 7)) +
    times(30, (index) => {
      const [x, next] = [index * 40, index * 40 + 40];
      return times(8, (floor) => {
        const y = GROUND - floor * 56;
        // A cross brace is drawn only if its upper edge stays below the track at both ends of the
        // bay. The larger y is the lower end, hence the max: between x 280 and 320 the ends are at
        // about 263 and 266, so a brace reaching 266 or higher is left out.
        return y - 56 > Math.max(height(x), height(next))
          ? stroke(
              `M${x} ${y}L${next} ${y - 56}M${x} ${y - 56}L${next} ${y}M${x} ${y - 56}h40`,
              '#6e4a2a',
              4,
            )
          : '';
      });
    }) +
    stroke(top, '#4b3220', 22) +
    stroke(top, inks.gold, 9) +
    times(12, (index) => halo(index * 100 + 40, height(index * 100 + 40) - 12, 34, 0.8)) +
    place(car(inks.turquoise), { x: 352, y: height(352) - 4, turn: 26 }) +
    place(car(inks.turquoise), { x: 296, y: height(296) - 6 }) +
    place(car(inks.turquoise), { x: 240, y: height(240) - 4, turn: -26 })
  );
};

/** A small train that looks like a ladybird. */
export const ladybird = () => {
  // The first car gets a head with eyes and feelers on its right side, so it has to be the
  // rightmost one placed. The four spots come from index: the remainder picks left or right, and
  // index below 2 picks the upper pair.
  const bug = (isFirst: boolean) =>
    ellipse(0, -38, 74, 52, inks.red) +
    stroke('M0 -90V12', inks.night, 5) +
    times(4, (index) => circle(index % 2 ? 34 : -34, index < 2 ? -56 : -20, 11, inks.night)) +
    circle(-18, -88, 17, inks.skin) +
    circle(20, -88, 17, inks.skin) +
    (isFirst
      ? circle(84, -44, 36, inks.night) +
        circle(96, -54, 9, inks.paper) +
        circle(99, -53, 4, inks.night) +
        stroke('M98 -78q12 -30 30 -30M84 -80q2 -30 16 -42', inks.night, 6) +
        circle(128, -108, 6, inks.gold) +
        circle(100, -122, 6, inks.gold)
      : '');
  const track = 'M-20 560C200 560 260 440 470 440S760 600 980 540S1150 470 1230 470';
  return (
    times(7, (index) =>
      path(
        `M${index * 190 - 20} 660q60 -130 150 -20q-80 40 -150 20`,
        index % 2 ? inks.moss : inks.greenDeep,
      ),
    ) +
    stroke(track, inks.night, 26) +
    stroke(track, paints.gold, 14) +
    place(bug(false), { x: 330, y: 450, turn: -18 }) +
    place(bug(false), { x: 500, y: 430, turn: 6 }) +
    place(bug(true), { x: 660, y: 478, turn: 24 })
  );
};

/** A mine cart on rails, between glowing crystals. */
export const mineTrain = () => {
  // The shape reaches 1.5 sizes above its origin and half a size below, so size 40 gives a tip at
  // -60 and a base at 20. A turn near 180 makes it hang from the roof of the cave. The halo stays
  // outside place because it is already given scene coordinates.
  const crystal = (x: number, y: number, size: number, color: string, turn = 0) =>
    halo(x, y, size * 2.4, 0.45) +
    place(
      path(
        `M0 ${-size * 1.5}l${size * 0.5} ${size * 0.7}l${-size * 0.2} ${size * 1.3}h${-size * 0.6}l${-size * 0.2} ${-size * 1.3}z`,
        color,
      ) +
        path(`M0 ${-size * 1.5}l${size * 0.5} ${size * 0.7}l${-size * 0.5} ${size * 0.2}z`, {
          fill: inks.paper,
          opacity: 0.6,
        }),
      { x, y, turn },
    );
  // The wheel centres lie at y 0, so place sets the height of the axles, not of the rail.
  const tub =
    path('M-80 -84h160l-20 76h-120z', inks.copper) +
    stroke('M-84 -84h168', inks.gold, 9) +
    circle(-38, 0, 20, inks.night) +
    circle(38, 0, 20, inks.night) +
    circle(-38, 0, 8, inks.gold) +
    circle(38, 0, 8, inks.gold) +
    times(7, (index) => circle(-54 + index * 18, -90 - (index % 3) * 12, 17, paints.gold));
  return (
    path('M0 800V250Q120 60 330 110Q620 -10 880 110Q1120 80 1200 270V800Z', '#2a2a25') +
    path('M190 800V430Q230 230 600 220Q980 230 1010 430V800Z', '#0c1110') +
    crystal(260, 420, 46, inks.turquoise, -18) +
    crystal(330, 520, 62, inks.pale, 8) +
    crystal(900, 470, 58, inks.rose, 14) +
    crystal(960, 570, 40, inks.turquoise, -8) +
    crystal(560, 290, 34, inks.pale, 180) +
    crystal(700, 300, 26, inks.rose, 172) +
    stroke('M0 690C300 690 380 640 600 640S940 690 1200 690', '#4b3220', 18, {
      strokeDasharray: '12 26',
    }) +
    stroke('M0 682C300 682 380 632 600 632S940 682 1200 682', inks.gold, 7) +
    place(tub, { x: 420, y: 640, turn: -5, scale: 1.15 }) +
    place(tub, { x: 640, y: 618, turn: 1, scale: 1.15 }) +
    stroke('M760 590h44v-52', inks.goldDeep, 8) +
    halo(804, 530, 120) +
    rect(788, 508, 32, 40, { fill: inks.lantern, rx: 5 })
  );
};

/** A log boat at the bottom of the slope. */
export const logFlume = () =>
  path('M680 150L1200 60V640L560 640Z', '#365a4c') +
  path('M760 170L960 130L800 640H520Z', inks.pale) +
  times(9, (index) =>
    stroke(`M${780 + index * 20} ${172 - index * 4}L${545 + index * 28} 640`, inks.paper, 5, {
      opacity: 0.3 + (index % 3) * 0.25,
      strokeDasharray: `40 ${14 + index * 3}`,
    }),
  ) +
  times(6, (index) => stroke(`M${960 + index * 36} ${130 - index * 6}V${GROUND}`, '#6e4a2a', 12)) +
  times(14, (index) => {
    // Fourteen drops of spray spread over angles 190 to 346, at distances of 170, 214 and 258 in
    // turn.
    const [x, y] = around(470, 640, 170 + (index % 3) * 44, 190 + index * 12);
    // Size repeats after four drops and distance after three, so the same pair returns only after
    // twelve, which keeps the spray from looking regular.
    return circle(x, y, 9 + (index % 4) * 6, { fill: inks.paper, opacity: 0.85 });
  }) +
  path('M240 640Q350 420 470 610Q590 430 720 640Z', { fill: inks.paper, opacity: 0.7 }) +
  place(
    rect(-170, -56, 340, 74, { fill: paints.wood, rx: 36 }) +
      ellipse(172, -19, 24, 37, '#c69a63') +
      ellipse(172, -19, 13, 21, '#a47a49') +
      times(
        3,
        (index) =>
          circle(-90 + index * 78, -86, 27, inks.skin) +
          path(
            `M${-118 + index * 78} -92a28 28 0 0 1 56 0z`,
            [inks.red, inks.gold, inks.turquoise][index] ?? inks.gold,
          ) +
          stroke(`M${-106 + index * 78} -66l-22 -44M${-74 + index * 78} -66l22 -44`, inks.skin, 10),
      ),
    { x: 470, y: 600, turn: 9 },
  ) +
  lamp(120, GROUND, 170);
