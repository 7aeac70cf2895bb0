/*
 * Builds the park backdrops as strings of SVG, 1200 by 800 units, in which later pieces are
 * painted over earlier ones. The functions outdoors, table, counter and plain each stack a scene
 * from back to front and hand it to framed, which puts the paint definitions before it and the
 * dark rim after it. The colours of a scene come from lights, looked up by hour. Irregular details
 * such as crowns, stars and waves take their numbers from dice made from a string, often the
 * picture's name with a suffix for the layer.
 */
import { dice, hanging, type Spot } from '../geometry';
import { inks, mix } from '../inks';
import { smooth } from '../ornaments';
import {
  circle,
  type Drawing,
  ellipse,
  path,
  place,
  radialPaint,
  rect,
  type Stop,
  stroke,
  times,
  withGradient,
} from '../svg';

import { paintDefinitions, paints } from './paints';

/**
 * Some paths in table and counter spell out 1200 and 800 as plain numbers, so a new size has to be
 * entered there too.
 */
export const WIDTH = 1200;
export const HEIGHT = 800;

/** The y position of the ground. */
export const GROUND = 650;

type Light = {
  sky: Stop[];
  /** The colours of far and near treetops. */
  trees: readonly [string, string];
  hedge: string;
  lawn: Stop[];
  water: Stop[];
  /** How dark the edge of the picture is, from 0 to 1. */
  rim: number;
};

/**
 * Using satisfies checks the entries against Light but keeps the exact keys, which Hour is built
 * from. A new entry here becomes a valid hour at once, and outdoors treats it like day and dusk,
 * with ropes in front.
 */
const lights = {
  day: {
    sky: [
      [0, '#8fb9bb'],
      [0.45, '#c9dccf'],
      [0.72, '#fbeecb'],
    ],
    trees: ['#a3bfa0', '#7ea383'],
    hedge: '#5f8a68',
    lawn: [
      [0, '#9db885'],
      [1, '#6d9166'],
    ],
    water: [
      [0, '#c3d8cb'],
      [0.3, '#86aeaa'],
      [1, '#557f7f'],
    ],
    rim: 0.12,
  },
  dusk: {
    sky: [
      [0, '#2f5a61'],
      [0.4, '#8f9c84'],
      [0.6, '#e9b777'],
      [0.74, '#f6d79a'],
    ],
    trees: ['#6f8468', '#48674f'],
    hedge: '#2f4f3d',
    lawn: [
      [0, '#5c7a55'],
      [1, '#2c4a38'],
    ],
    water: [
      [0, '#d9b582'],
      [0.3, '#62807a'],
      [1, '#2a4d4c'],
    ],
    rim: 0.35,
  },
  night: {
    sky: [
      [0, '#0b1a1a'],
      [0.38, '#1a3a33'],
      [0.58, '#47644d'],
      [0.72, '#b99a62'],
    ],
    trees: ['#24483a', '#183228'],
    hedge: '#183228',
    lawn: [
      [0, '#2b4a39'],
      [1, '#0e1d17'],
    ],
    water: [
      [0, '#6f7f5f'],
      [0.3, '#2b4f49'],
      [1, '#0d201d'],
    ],
    rim: 0.6,
  },
} satisfies Record<string, Light>;

export type Hour = keyof typeof lights;

/**
 * The radius is the outer size of the glow, so callers pass much more than the size of the lit
 * thing. A lantern of size 12 asks for 50.4.
 */
export const halo = (x: number, y: number, r: number, strength = 1) =>
  circle(x, y, r, { fill: paints.halo, opacity: strength });

/** A paper lantern with a glow. */
export const lantern = (x: number, y: number, size = 12, color: string = inks.lantern) =>
  halo(x, y, size * 4.2, 0.8) +
  stroke(`M${x} ${y - size * 1.7}V${y - size}`, inks.goldDeep, size / 6) +
  ellipse(x, y, size * 0.86, size, color) +
  stroke(
    `M${x - size * 0.5} ${y - size * 0.8}h${size}M${x - size * 0.5} ${y + size * 0.85}h${size}`,
    inks.copper,
    size / 5,
  );

/** Lanterns on a rope between two points. */
export const lanterns = (from: Spot, to: Spot, { sag = 60, count = 8, size = 9 } = {}) =>
  stroke(smooth(hanging(from, to, sag, 11)), inks.night, 3) +
  hanging(from, to, sag, count * 2 + 1)
    .filter((_, index) => index % 2 === 1)
    .map(([x, y], index) =>
      lantern(x, y + size * 1.6, size, index % 3 === 1 ? inks.rose : inks.lantern),
    )
    .join('');

/** A line of treetops across the picture. */
export function treetops(name: string, y: number, height: number, color: string) {
  const any = dice(name);
  let d = `M-40 ${y + 200}V${y}`;
  // The path uses relative commands, so x only keeps count of how far the pen has come. Going on
  // to 60 past the right edge hides the end of the row outside the picture.
  for (let x = -40; x < WIDTH + 60; ) {
    const step = any(45, 110);
    const rise = any(height * 0.4, height);
    // One crown: the curve climbs to its top at half the step, and the t command mirrors it back
    // down to y. As each crown ends on the base line, the next can start there whatever its size.
    d += `q${step * 0.1} ${-rise} ${step * 0.5} ${-rise}t${step * 0.5} ${rise}`;
    x += step;
  }
  // The shape is filled down to 200 below the base line. The scenes paint ground or a counter over
  // the lower part of their trees, so those must be drawn later.
  return path(`${d}V${y + 200}Z`, color);
}

export const stars = (name: string, count: number, height: number) => {
  const any = dice(`${name} stars`);
  return times(count, () =>
    circle(any(0, WIDTH), any(0, height), any(0.8, 2.6), {
      fill: inks.paper,
      opacity: any(0.2, 0.9),
    }),
  );
};

/** The sky at that time of day, `height` high. */
export const sky = (hour: Hour, height = HEIGHT) =>
  withGradient(lights[hour].sky, (paint) => rect(0, 0, WIDTH, height, paint));

/**
 * Here y is the foot of the post and height reaches up to the light. With y 650 and height 240 the
 * glow is centred at 410 and the tip of the roof is at 382.
 */
export const lamp = (x: number, y: number, height = 150) =>
  halo(x, y - height, 90, 0.75) +
  stroke(
    `M${x} ${y}V${y - height + 12}M${x - 12} ${y}h24M${x - 9} ${y - height + 18}h18`,
    inks.night,
    6,
  ) +
  path(`M${x - 11} ${y - height + 12}l-5 -26h32l-5 26z`, inks.lantern) +
  path(`M${x - 20} ${y - height - 14}l20 -14l20 14z`, inks.night);

/** Water from `top` to the lower edge of the picture, with lights on its waves. */
export function water(name: string, hour: Hour, top: number, height = HEIGHT) {
  const any = dice(`${name} waves`);
  return (
    withGradient(lights[hour].water, (paint) => rect(0, top, WIDTH, height - top, paint)) +
    times(46, () => {
      // Despite its name, a larger value means nearer to the viewer: the wave lies lower and is
      // longer. With top 620 and height 800, a roll of 0.5 gives y 724 and leaves the rolled
      // length unchanged.
      const far = any();
      return stroke(
        `M${any(-20, WIDTH)} ${top + 14 + far * (height - top)}h${any(20, 120) * (0.5 + far)}`,
        any() > 0.5 ? inks.lantern : inks.pale,
        2.4,
        { opacity: any(0.1, 0.5) },
      );
    })
  );
}

const grounds = {
  lawn: (name: string, hour: Hour) =>
    withGradient(lights[hour].lawn, (paint) => rect(0, GROUND - 30, WIDTH, HEIGHT, paint)) +
    path(
      `M420 ${HEIGHT}C520 740 480 680 600 ${GROUND - 28}C720 680 700 740 800 ${HEIGHT}Z`,
      hour === 'day' ? { fill: inks.sand, opacity: 0.7 } : { fill: '#8d7f5c', opacity: 0.35 },
    ) +
    treetops(`${name} hedge`, GROUND - 22, 26, lights[hour].hedge),
  // This calls the exported water function above, not itself, because a property name is not a
  // variable in scope.
  water: (name: string, hour: Hour) => water(name, hour, GROUND - 30),
};

/** Darkens the picture towards its edges. */
export const framed = (content: Drawing, rim: number, height = HEIGHT) =>
  paintDefinitions +
  content +
  radialPaint(
    'rim',
    [
      [0.6, inks.black, 0],
      [1, '#04100c', rim],
    ],
    { cy: 0.48, r: 0.75 },
  ) +
  rect(0, 0, WIDTH, height, 'url(#rim)');

/**
 * The choice of ground follows the keys of grounds, so a new entry there can be used without
 * changing this type.
 */
type Place = { hour: Hour; ground?: keyof typeof grounds };

/** Ropes with lanterns on one side and the moon on the other, different for each name. */
function nightSky(name: string) {
  const any = dice(`${name} sky`);
  const isMirrored = any() > 0.5;
  const [x, y, radius] = [any(900, 1080), any(110, 200), any(30, 46)];
  const middle: Spot = [any(330, 480), any(0, 30)];
  // The outer edge is a half circle and the inner edge a flatter arc that bulges the same way.
  // With radius 40 they reach 40 and 20 to the right, which leaves a crescent 20 thick in the
  // middle.
  const crescent = path(
    `M0 -${radius}A${radius} ${radius} 0 1 1 0 ${radius}A${radius * 1.25} ${radius * 1.25} 0 0 0 0 -${radius}Z`,
    inks.paper,
  );
  // Both ropes share the point in middle, so they look like one rope tied up there. A count of 7
  // makes lanterns ask for 15 points and use the 7 with odd indexes, which leaves the ends of the
  // rope free. Mirroring puts x at 1200 - x, so a moon at 1000 moves to 200.
  return place(
    halo(x, y, radius * 4, 0.5) +
      (any() > 0.5
        ? circle(x, y, radius, inks.paper)
        : place(crescent, { x, y, turn: any(-40, 10) })) +
      lanterns([-30, any(40, 110)], middle, { sag: any(40, 80), count: 7 }) +
      lanterns(middle, [any(740, 820), -20], { sag: any(40, 80), count: 6 }),
    isMirrored ? { x: WIDTH, scaleX: -1 } : {},
  );
}

/** Draws something in the park at that time of day. */
export function outdoors(name: string, subject: Drawing, { hour, ground = 'lawn' }: Place) {
  const [far, near] = lights[hour].trees;
  // At night the ropes belong to nightSky and hang behind the trees. At other hours they are added
  // after the subject and hang in front of it, so no picture gets both sets.
  return framed(
    sky(hour) +
      (hour === 'night' ? stars(name, 70, HEIGHT / 2) + nightSky(name) : '') +
      treetops(`${name} far`, 560, 90, far) +
      treetops(`${name} near`, 615, 80, near) +
      grounds[ground](name, hour) +
      subject +
      (hour === 'night'
        ? ''
        : lanterns([-30, 60], [430, 20], { sag: 50 }) +
          lanterns([770, 20], [1230, 70], { sag: 55 })),
    lights[hour].rim,
  );
}

/** A table in the park, seen from above, with blurred lights at its edge. */
export function table(name: string, dish: Drawing) {
  const any = dice(name);
  // The glows sit near the top or the bottom edge, and the dish is painted after them. The dark
  // ellipse is 12 to the right of and 20 below the centre that plate uses, which makes it a
  // shadow.
  return framed(
    rect(0, 0, WIDTH, HEIGHT, '#7d9f88') +
      times(13, (index) =>
        stroke(`M${index * 110 - 60} 0L${index * 110 - 160} 800`, '#6f937c', 44),
      ) +
      times(13, (index) =>
        stroke(`M0 ${index * 110 - 60}L1200 ${index * 110 - 160}`, '#92b09a', 40, {
          opacity: 0.55,
        }),
      ) +
      times(9, () =>
        halo(any(0, WIDTH), any() > 0.5 ? any(-40, 60) : any(740, 840), any(60, 150), 0.55),
      ) +
      ellipse(612, 430, 372, 358, { fill: '#1d3a2c', opacity: 0.35 }) +
      dish,
    0.3,
  );
}

/** A counter in the evening, for things that are drawn from the side. */
export function counter(name: string, subject: Drawing) {
  const any = dice(name);
  // The trees are filled down to 680, so the wood that starts at 610 has to come after them to
  // hide their base.
  return framed(
    sky('dusk') +
      treetops(`${name} near`, 480, 150, lights.dusk.trees[1]) +
      times(18, () => halo(any(0, WIDTH), any(60, 440), any(30, 90), any(0.4, 0.9))) +
      rect(0, 610, WIDTH, 200, paints.wood) +
      rect(0, 610, WIDTH, 9, { fill: inks.gold, opacity: 0.7 }) +
      times(4, (index) => stroke(`M0 ${660 + index * 40}h1200`, '#3d2a1a', 2, { opacity: 0.5 })) +
      ellipse(600, 668, 330, 30, { fill: '#1c1209', opacity: 0.55 }) +
      subject,
    0.35,
  );
}

/** A plain background for a tile with an icon and a title. */
export function plain(color: string, lines: string) {
  const any = dice(color);
  // The slanted lines start 600 left of the picture, exactly as far as they run sideways, so the
  // lattice also fills the left edge.
  return framed(
    rect(0, 0, WIDTH, HEIGHT, color) +
      times(17, (index) =>
        stroke(
          `M${index * 150 - 600} 0l600 ${HEIGHT}M${index * 150 - 600} ${HEIGHT}l600 ${-HEIGHT}`,
          lines,
          3,
          { opacity: 0.35 },
        ),
      ) +
      times(9, () => halo(any(0, WIDTH), any(0, HEIGHT / 4), any(60, 150), any(0.4, 0.8))),
    0.6,
  );
}

/**
 * The gold ring is drawn 8 inside the edge and is 7 wide, so a thin strip of the rim stays visible
 * around it.
 */
export const plate = (r = 340) =>
  circle(600, 410, r, '#efe9d6') +
  circle(600, 410, r - 8, { fill: 'none', stroke: inks.gold, strokeWidth: 7 }) +
  circle(600, 410, r * 0.76, '#f8f4e6') +
  circle(600, 410, r * 0.76, {
    fill: 'none',
    stroke: mix('#f8f4e6', inks.gold, 0.3),
    strokeWidth: 4,
  });
