/*
 * Builds pictures as strings of SVG markup: small pieces such as halos, lanterns, lamps and
 * treetops are joined with +, and what is joined later is painted over what came before. The scene
 * builders evening, table and counter lay down a background, add the caller's subject, and hand
 * the result to frame, which adds the root element, the gradient definitions and a darkening
 * layer. Fills such as url(#gold) depend on frame, because it puts those definitions into the same
 * document. Scattered details take their numbers from chance, called with the scene's name.
 */
import { area, box, chance, circle, ellipse, ink, line, repeat, through } from './draw';

/**
 * Much of the scenery uses literal coordinates for a 1200 by 800 canvas, such as the stripes in
 * table and the ropes in evening, so changing these two constants resizes the canvas without
 * moving those parts.
 */
const WIDTH = 1200;
const HEIGHT = 800;

/** Where things stand. */
export const GROUND = 650;

/**
 * Each gradient stretches over the bounding box of the shape that uses it, so a small gold knob
 * shows the full ramp just as a wide gold bar does. The ids are referred to by name in the other
 * drawing modules too.
 */
const shared = `<defs>
<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#0b1a1a"/><stop offset=".38" stop-color="#1a3a33"/><stop offset=".58" stop-color="#47644d"/><stop offset=".72" stop-color="#b99a62"/></linearGradient>
<linearGradient id="ground" x2="0" y2="1"><stop offset="0" stop-color="#2b4a39"/><stop offset="1" stop-color="#0e1d17"/></linearGradient>
<linearGradient id="water" x2="0" y2="1"><stop offset="0" stop-color="#6f7f5f"/><stop offset=".3" stop-color="#2b4f49"/><stop offset="1" stop-color="#0d201d"/></linearGradient>
<linearGradient id="gold" x2="0" y2="1"><stop offset="0" stop-color="#efe3bd"/><stop offset=".5" stop-color="#c9ae74"/><stop offset="1" stop-color="#8d7446"/></linearGradient>
<linearGradient id="wood" x2="0" y2="1"><stop offset="0" stop-color="#a47a49"/><stop offset="1" stop-color="#5d4027"/></linearGradient>
<radialGradient id="halo"><stop offset="0" stop-color="#ffe6ad" stop-opacity=".95"/><stop offset=".25" stop-color="#ffd68a" stop-opacity=".45"/><stop offset="1" stop-color="#ffcf7a" stop-opacity="0"/></radialGradient>
<radialGradient id="shade" cx=".5" cy=".48" r=".75"><stop offset=".6" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#04100c" stop-opacity=".6"/></radialGradient>
</defs>`;

/**
 * The gradient already fades to nothing at r, and strength multiplies it: 0.5 turns the centre's
 * 0.95 into 0.475.
 */
export const halo = (x: number, y: number, r: number, strength = 1) =>
  circle(x, y, r, 'url(#halo)', `opacity="${strength}"`);

/** A paper lantern with its light around it. */
export const lantern = (x: number, y: number, size = 12, colour: string = ink.glow) =>
  halo(x, y, size * 4.2, 0.8) +
  line(`M${x} ${y - size * 1.7}V${y - size}`, ink.bronze, size / 6) +
  ellipse(x, y, size * 0.86, size, colour) +
  line(
    `M${x - size * 0.5} ${y - size * 0.8}h${size}M${x - size * 0.5} ${y + size * 0.85}h${size}`,
    ink.copper,
    size / 5,
  );

/** Lanterns on a rope that hangs between two points. */
export function lanterns(
  [x1, y1]: readonly [number, number],
  [x2, y2]: readonly [number, number],
  { sag = 60, count = 8, size = 9 } = {},
) {
  // A parabola added to the straight line between the ends; the factor 4 makes sag the exact drop
  // at the middle. From (-30, 60) to (430, 20) with sag 50, part 0.5 gives x 200 and y 40 + 50 =
  // 90.
  const point = (part: number): [number, number] => [
    x1 + (x2 - x1) * part,
    y1 + (y2 - y1) * part + 4 * sag * part * (1 - part),
  ];
  const rope = Array.from({ length: 21 }, (_, index) => point(index / 20));
  return (
    line(through(rope), ink.deep, 3) +
    repeat(count, (index) => {
      // The half step centres each lantern in its share of the rope, so none hangs at an end: with
      // 8 they sit at 1/16, 3/16 and so on to 15/16.
      const [x, y] = point((index + 0.5) / count);
      return lantern(x, y + size * 1.6, size, index % 3 === 1 ? ink.rose : ink.glow);
    })
  );
}

/** A dark line of treetops across the picture. */
export function treetops(name: string, y: number, height: number, colour: string, width = WIDTH) {
  const any = chance(name);
  let d = `M-40 ${y + 200}V${y}`;
  // The body advances x by step, so step must stay above zero or the loop never ends. Starting at
  // -40 and running past width + 60 keeps both cut edges outside the picture.
  for (let x = -40; x < width + 60; ) {
    const step = any(45, 110);
    const rise = any(height * 0.4, height);
    // The t command mirrors the first control point, so each crown is symmetrical and ends back on
    // the base line. Step 100 and rise 50 give controls at 10 and 90 and a crest 50 high at x 50.
    d += `q${step * 0.1} ${-rise} ${step * 0.5} ${-rise}t${step * 0.5} ${rise}`;
    x += step;
  }
  return area(`${d}V${y + 200}Z`, colour);
}

const stars = (name: string, width: number, height: number) => {
  const any = chance(`${name} stars`);
  return repeat(70, () =>
    circle(
      any(0, width),
      any(0, height * 0.5),
      any(0.8, 2.4),
      ink.cream,
      `opacity="${any(0.2, 0.9).toFixed(2)}"`,
    ),
  );
};

export const lamp = (x: number, y: number, height = 150) =>
  halo(x, y - height, 90, 0.75) +
  line(
    `M${x} ${y}V${y - height + 12}M${x - 12} ${y}h24M${x - 9} ${y - height + 18}h18`,
    ink.night,
    6,
  ) +
  area(`M${x - 11} ${y - height + 12}l-5 -26h32l-5 26z`, ink.glow) +
  area(`M${x - 20} ${y - height - 14}l20 -14l20 14z`, ink.night);

const grounds = {
  lawn: (name: string) =>
    box(0, GROUND - 30, WIDTH, HEIGHT, 'url(#ground)') +
    area(
      `M420 ${HEIGHT}C520 740 480 680 600 ${GROUND - 28}C720 680 700 740 800 ${HEIGHT}Z`,
      '#8d7f5c',
      'opacity=".35"',
    ) +
    treetops(`${name} hedge`, GROUND - 22, 26, ink.tree),
  water: (name: string) => {
    const any = chance(`${name} waves`);
    return (
      box(0, GROUND - 30, WIDTH, HEIGHT, 'url(#water)') +
      repeat(46, () => {
        const y = any(GROUND - 16, HEIGHT);
        // Waves lower in the picture are longer, which gives depth: the factor is about 0.49 at y
        // 634 and about 1.77 at y 800.
        const length = any(20, 120) * ((y - GROUND + 80) / 130);
        return line(
          `M${any(-20, WIDTH)} ${y}h${length}`,
          any() > 0.5 ? ink.glow : ink.pale,
          2.4,
          `opacity="${any(0.1, 0.5).toFixed(2)}"`,
        );
      })
    );
  },
};

type Ground = keyof typeof grounds;

export const frame = (content: string, width = WIDTH, height = HEIGHT) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${shared}${content}${box(0, 0, width, height, 'url(#shade)')}</svg>`;

/**
 * The defaults apply to undefined alone, so a moon of null is how a caller asks for a sky without
 * one.
 */
type Evening = { ground?: Ground; moon?: readonly [x: number, y: number] | null; ropes?: boolean };

/** The park after sunset, with something standing in it. */
export function evening(name: string, subject: string, options: Evening = {}) {
  const { ground = 'lawn', moon = [960, 130], ropes = true } = options;
  // The subject covers the ground and trees, while the ropes hang in front of it. Their outer ends
  // lie beyond the canvas, and x 430 to 770 stays free between them.
  return frame(
    box(0, 0, WIDTH, HEIGHT, 'url(#sky)') +
      stars(name, WIDTH, HEIGHT) +
      (moon ? halo(moon[0], moon[1], 150, 0.5) + circle(moon[0], moon[1], 38, ink.cream) : '') +
      treetops(`${name} far`, 560, 90, ink.leaf) +
      treetops(`${name} near`, 615, 80, ink.tree) +
      grounds[ground](name) +
      subject +
      (ropes
        ? lanterns([-30, 60], [430, 20], { sag: 50 }) + lanterns([770, 20], [1230, 70], { sag: 55 })
        : ''),
  );
}

/** A table in the park, seen from above, with lights out of focus at its edge. */
export function table(name: string, dish: string) {
  const any = chance(name);
  return frame(
    box(0, 0, WIDTH, HEIGHT, '#1b372c') +
      repeat(13, (index) =>
        line(`M${index * 110 - 60} 0L${index * 110 - 160} 800`, '#214336', 44),
      ) +
      repeat(13, (index) =>
        line(`M0 ${index * 110 - 60}L1200 ${index * 110 - 160}`, '#274c3d', 40, 'opacity=".55"'),
      ) +
      repeat(9, () =>
        halo(any(0, WIDTH), any() > 0.5 ? any(-40, 60) : any(740, 840), any(60, 150), 0.55),
      ) +
      ellipse(612, 430, 372, 358, '#07120d', 'opacity=".45"') +
      dish,
  );
}

/** A counter by night: for what is best seen from the side. */
export function counter(name: string, subject: string) {
  const any = chance(name);
  // The tree band reaches down to 680, so the wood from 610 on must be painted after it to hide
  // its flat lower edge.
  return frame(
    box(0, 0, WIDTH, HEIGHT, 'url(#sky)') +
      treetops(`${name} near`, 480, 150, ink.tree) +
      repeat(18, () => halo(any(0, WIDTH), any(60, 440), any(30, 90), any(0.4, 0.9))) +
      box(0, 610, WIDTH, 200, 'url(#wood)') +
      box(0, 610, WIDTH, 9, ink.gold, 0, 'opacity=".7"') +
      repeat(4, (index) => line(`M0 ${660 + index * 40}h1200`, '#3d2a1a', 2, 'opacity=".5"')) +
      ellipse(600, 668, 330, 30, '#1c1209', 'opacity=".55"') +
      subject,
  );
}

export const plate = (r = 340) =>
  circle(600, 410, r, '#efe9d6') +
  circle(600, 410, r - 8, 'none', `stroke="${ink.gold}" stroke-width="7"`) +
  circle(600, 410, r * 0.76, '#f8f4e6') +
  circle(600, 410, r * 0.76, 'none', 'stroke="#ded5b8" stroke-width="4"');
