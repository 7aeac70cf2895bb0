/*
 * Draws the ornaments that other pictures are built from: lily, spiral, lantern emblem, diamond,
 * scrolls, frames, lattice and wheel. Sizes are mostly shares of one length or radius, so a
 * drawing keeps its proportions at any scale. The simple shapes feed the richer ones: `curl` makes
 * points that `smooth` turns into a path, `scroll` sets two such curls on a stem, and `corner`
 * uses `scroll` twice. Shapes without a colour of their own take it from the group around them.
 */
import { inks } from './inks';
import { type Drawing, circle, ellipse, group, line, path, place, rect, round, times } from './svg';

/** The park's lily, 20 by 18, pointing up: a bud between two curled leaves. */
export const fleur = (color = inks.gold): Drawing =>
  group(
    { fill: color },
    path('M10 0C12.7 3.1 13.5 5.6 12.4 8.5L11.2 11.5H8.8L7.6 8.5C6.5 5.6 7.3 3.1 10 0Z'),
    rect(5.9, 12.2, 8.2, 1.5, { rx: 0.75 }),
    path('M10 18L8.7 14.4H11.3Z'),
    ...[1, -1].map((side) =>
      place(
        path(
          'M1.9 11.5C2.3 7.2 4.3 4.5 6.9 4.5C9.2 4.5 10.4 6.9 9.3 8.7C8.5 9.9 6.8 9.8 6.5 8.6C6.4 8 6.8 7.5 7.3 7.5C5.9 6.9 4.6 8.7 4.4 11.5Z',
        ) + path('M2 14.4C2.6 15.6 4 16 5.3 15.2C4.9 17.1 2.2 17.6 .9 14.4Z'),
        { x: 10, scaleX: side },
      ),
    ),
  );

/** A spiral from (0, 0) inwards, with `turns` turns. It starts to the right and up. */
const curl = (size: number, turns = 1.35, steps = 26) => {
  // The centre lies 0.54 of `size` above the origin, and the first radius is 0.5 + 0.04 = 0.54 of
  // it, pointing down. So the spiral begins exactly at (0, 0) and can be joined to a stem; change
  // one of these shares and the other must follow. At the last step the radius is 0.04 of `size`.
  const points = Array.from({ length: steps + 1 }, (_, index) => {
    const part = index / steps;
    const angle = Math.PI / 2 - part * turns * 2 * Math.PI;
    const radius = size * (1 - part) ** 0.8 * 0.5 + size * 0.04;
    return [radius * Math.cos(angle), radius * Math.sin(angle) - size * 0.54] as const;
  });
  return smooth(points);
};

/** A curve through the points. */
export const smooth = (points: readonly (readonly [number, number])[]) => {
  const [first, ...others] = points;
  if (!first) return '';
  let d = `M${round(first[0])} ${round(first[1])}`;
  others.forEach((point, index) => {
    // `others` starts one point later, so `points[index]` is where this piece begins. The first
    // and last pieces lack a neighbour and use their own end point instead. For (0, 0), (6, 0),
    // (12, 6) the first piece is C1 0 4 -1 6 0: its second control point leans against the line
    // from the first point to the third, so the next piece continues without a kink.
    const before = points[index - 1] ?? points[index] ?? point;
    const from = points[index] ?? point;
    const after = points[index + 2] ?? point;
    const control = [
      from[0] + (point[0] - before[0]) / 6,
      from[1] + (point[1] - before[1]) / 6,
      point[0] - (after[0] - from[0]) / 6,
      point[1] - (after[1] - from[1]) / 6,
      ...point,
    ];
    d += `C${control.map(round).join(' ')}`;
  });
  return d;
};

/**
 * The emblem: a paper lantern around (0, 0), in thick and thin lines like the letters of the logo.
 */
export const lantern = ({
  radius,
  color = inks.gold,
  weight = radius / 6,
  ribs = [0.34, 0.68],
  cord = radius * 0.6,
  tassel = radius * 0.8,
}: {
  radius: number;
  color?: string;
  weight?: number;
  /** How far the ribs curve outwards, as a share of the radius. */
  ribs?: number[];
  /**
   * Length of the line above the upper cap; 0 leaves it out.
   */
  cord?: number;
  /**
   * Length of the strip below the knot; 0 leaves out both.
   */
  tassel?: number;
}): Drawing => {
  const height = radius * 0.97;
  // Two ovals filled with the even-odd rule leave a ring that is `weight` thick at the sides but
  // just 1.3 hairs at top and bottom. With radius 12 and weight 2, a hair is 0.9, so the ring goes
  // from 2 down to 1.17.
  const hair = weight * 0.45;
  const oval = (rx: number, ry: number) =>
    `M${round(-rx)} 0A${round(rx)} ${round(ry)} 0 1 1 ${round(rx)} 0A${round(rx)} ${round(ry)} 0 1 1 ${round(-rx)} 0Z`;
  const cap = (y: number, half: number) =>
    rect(-half, y, half * 2, radius * 0.17, { rx: radius * 0.05, fill: color });
  // The lower cap ends at `height` plus 0.1 of the radius, so the tassel starts 0.03 of the radius
  // beneath it.
  const foot = height + radius * 0.13;
  return group(
    {},
    path(oval(radius, height) + oval(radius - weight, height - hair * 1.3), {
      fill: color,
      fillRule: 'evenodd',
    }),
    ...ribs.map((share) =>
      ellipse(0, 0, (radius - weight / 2) * share, height - hair / 2, {
        fill: 'none',
        stroke: color,
        strokeWidth: hair,
      }),
    ),
    cap(-height - radius * 0.1, radius * 0.36),
    cap(height - radius * 0.07, radius * 0.3),
    cord > 0 ? rect(-hair / 2, -height - radius * 0.1 - cord, hair, cord, color) : '',
    tassel > 0
      ? circle(0, foot + radius * 0.08, radius * 0.1, color) +
          path(
            `M0 ${foot}L${radius * 0.15} ${foot + tassel}Q0 ${foot + tassel * 0.86} ${-radius * 0.15} ${foot + tassel}Z`,
            color,
          )
      : '',
  );
};

/** A rhombus around (0, 0). */
export const diamond = (
  width: number,
  height: number,
  attributes: Record<string, string | number | undefined>,
) =>
  path(`M0 ${-height / 2}L${width / 2} 0L0 ${height / 2}L${-width / 2} 0Z`, {
    strokeLinejoin: 'round',
    ...attributes,
  });

/** An ornament from (0, 0) to the right, `length` long: a stem with curls and leaves. */
export const scroll = (length: number, color = inks.gold, weight = 0.9): Drawing => {
  const high = length * 0.2;
  // For length 100, `high` is 20 and the stem swings up, then down, to (62, 0), and on to (90,
  // -2). The S command mirrors the control point before it, which keeps the joint at 62 smooth.
  const stem = `M0 0C${length * 0.22} ${-high * 1.2} ${length * 0.42} ${high * 1.1} ${length * 0.62} 0S${length * 0.86} ${-high * 0.8} ${length * 0.9} ${-high * 0.1}`;
  // The shape is 10 long and starts at (0, 0), so `size` becomes its length and it turns about the
  // end that touches the stem.
  const leaf = (x: number, y: number, turn: number, size: number) =>
    place(path('M0 0C3 -3.4 7 -3.4 10 0C7 1.6 3 1.8 0 0Z', color), {
      x,
      y,
      turn,
      scale: size / 10,
    });
  return group(
    {},
    group(
      { fill: 'none', stroke: color, strokeWidth: weight, strokeLinecap: 'round' },
      path(stem),
      place(path(curl(high * 1.15)), { x: length * 0.2, y: -high * 0.33, turn: 12 }),
      place(path(curl(high * 1.05)), {
        x: length * 0.5,
        y: high * 0.3,
        turn: 170,
        scaleX: -1,
        scale: 1,
      }),
    ),
    leaf(length * 0.08, -high * 0.3, -70, length * 0.14),
    leaf(length * 0.36, 0, 62, length * 0.14),
    leaf(length * 0.66, -high * 0.05, -58, length * 0.13),
    circle(length * 0.9, high * 0.06, weight * 1.5, color),
  );
};

/** An ornament for a corner: one stem from (0, 0) to the right and one down. */
export const corner = (length: number, color = inks.gold, weight = 0.9): Drawing =>
  place(scroll(length, color, weight), { x: length * 0.1, y: length * 0.06 }) +
  place(place(scroll(length, color, weight), { x: length * 0.1, y: length * 0.06 }), {
    turn: 90,
    scale: -1,
    scaleX: 1,
  }) +
  place(diamond(length * 0.13, length * 0.13, { fill: color }), {
    x: length * 0.05,
    y: length * 0.05,
  });

/** A double frame with corners cut inwards, as on old tickets. */
export const frame = (
  width: number,
  height: number,
  { inset = 6, notch = 7, color = inks.gold, weight = 0.9 } = {},
): Drawing => {
  // Runs clockwise, while the arcs have sweep flag 0 and go the other way, which bends the corners
  // inwards. For 100 by 60 with gap 6 and cut 7 it starts M13 6H87A7 7 0 0 0 94 13V47. Both sides
  // must be longer than twice gap plus cut, or the straight parts run backwards.
  const outline = (gap: number, cut: number) => {
    const [left, top, right, bottom] = [gap, gap, width - gap, height - gap];
    const arc = (x: number, y: number) => `A${cut} ${cut} 0 0 0 ${round(x)} ${round(y)}`;
    return `M${left + cut} ${top}H${right - cut}${arc(right, top + cut)}V${bottom - cut}${arc(right - cut, bottom)}H${left + cut}${arc(left, bottom - cut)}V${top + cut}${arc(left + cut, top)}Z`;
  };
  return group(
    { fill: 'none', stroke: color },
    path(outline(inset, notch), { strokeWidth: weight }),
    path(outline(inset + weight * 2.6, notch), { strokeWidth: weight * 0.5 }),
  );
};

/** A pattern of fine diamonds, with a lily or a dot where lines cross. */
export const lattice = (
  step: number,
  color: string,
  { weight = 0.6, flowers = true } = {},
): Drawing => {
  // One tile, `step` wide and 1.4 times as high, meant to be repeated. The beads sit where
  // diamonds touch, in the middle of the tile's edges, and the lilies fill the middle of the tile
  // and its four corners, so neighbouring tiles complete what an edge cuts. A lily is 20 wide:
  // with step 10 it is scaled by 0.13 to 2.6, hence the shift of 1.3 to centre it.
  const high = step * 1.4;
  const bead = (x: number, y: number) => circle(x, y, weight * 1.6, color);
  return group(
    {},
    path(`M0 ${high / 2}L${step / 2} 0L${step} ${high / 2}L${step / 2} ${high}Z`, {
      fill: 'none',
      stroke: color,
      strokeWidth: weight,
    }),
    bead(0, high / 2) + bead(step, high / 2) + bead(step / 2, 0) + bead(step / 2, high),
    flowers
      ? place(fleur(color), {
          x: step / 2 - step * 0.13,
          y: high / 2 - step * 0.12,
          scale: step * 0.013,
        }) +
          [0, step]
            .map((x) =>
              [0, high]
                .map((y) =>
                  place(fleur(color), {
                    x: x - step * 0.13,
                    y: y - step * 0.12,
                    scale: step * 0.013,
                  }),
                )
                .join(''),
            )
            .join('')
      : '',
  );
};

/** A wheel of lanterns around (0, 0). Fading lanterns show which way it turns. */
export const wheel = (radius: number, color = inks.gold, lanterns = 10): Drawing => {
  // Lantern centres lie at 0.88 of the radius and are 0.105 in radius, so they end at 0.985,
  // inside the wheel. With 10 lanterns the opacity climbs from 0.325 to 1 in steps of 36 degrees.
  const rim = radius * 0.74;
  return group(
    { fill: 'none', stroke: color },
    circle(0, 0, rim, { strokeWidth: radius * 0.035 }),
    circle(0, 0, rim * 0.86, { strokeWidth: radius * 0.014 }),
    circle(0, 0, radius * 0.13, { strokeWidth: radius * 0.035 }),
    times(lanterns, (index) =>
      place(
        line(0, -radius * 0.14, 0, -rim, { strokeWidth: radius * 0.016 }) +
          circle(0, -radius * 0.88, radius * 0.105, {
            fill: color,
            stroke: 'none',
            fillOpacity: 0.25 + (0.75 * (index + 1)) / lanterns,
          }) +
          line(0, -rim, 0, -radius * 0.8, { strokeWidth: radius * 0.03 }),
        { turn: (index * 360) / lanterns },
      ),
    ),
  );
};
