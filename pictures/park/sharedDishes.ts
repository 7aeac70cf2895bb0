/*
 * Draws five meals as strings of SVG, each painted from its base up to its toppings, so the order
 * of the pieces decides what lies on top. Repeated pieces get their places from the index: around
 * sets them on rings, while a remainder and a rounded-down quotient set them in columns and rows.
 * Only pizza rolls dice. The chips in fishAndChips look scattered, but multiplying the index and
 * taking a remainder fixes each one: index 5 gives x 565, y 485 and a turn of 65.
 */
import { around, dice } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { X, Y, leaf, lemon } from './garnish';
import { paints } from './paints';

export const pizza = () => {
  // The name is fixed, because pizza takes no argument that could tell one picture from another.
  const any = dice('pizza');
  // The circles shrink from the board at 352 through the crust at 312 to the sauce at 266, and
  // each must come after the larger one or it would be hidden. Cheese may reach 276 from the
  // centre, a little over the sauce but still on the crust. The cuts come last so that they cross
  // the toppings. Each joins two points 180 degrees apart, so four lines make eight slices, and
  // their radius of 314 takes them just past the crust.
  return (
    circle(X, Y, 352, paints.wood) +
    rect(X - 34, 730, 68, 120, { fill: paints.wood, rx: 20 }) +
    circle(X, Y, 312, '#c88a45') +
    circle(X, Y, 302, '#dda35d') +
    circle(X, Y, 266, '#b9452f') +
    times(26, () =>
      circle(...around(X, Y, any(10, 236), any(0, 360)), any(16, 40), {
        fill: '#f2e2b4',
        opacity: 0.95,
      }),
    ) +
    times(11, (index) => {
      // The first four slices go on an inner ring and the other seven on an outer one. Seven steps
      // of 51 degrees make 357, so the outer ring closes almost evenly. The leaves at radius 150
      // fit between the rings, as the slices reach out to 123 and in to 171.
      const [x, y] = around(X, Y, index < 4 ? 90 : 204, index * 51);
      return (
        circle(x, y, 33, '#9c2f22') +
        circle(x, y, 28, '#c4523d') +
        circle(x - 8, y - 8, 4, '#e79b85') +
        circle(x + 9, y + 5, 4, '#e79b85')
      );
    }) +
    times(8, (index) => leaf(...around(X, Y, 150, index * 45 + 22), index * 80, 0.9)) +
    times(4, (index) =>
      stroke(
        `M${around(X, Y, 314, index * 45).join(' ')}L${around(X, Y, 314, index * 45 + 180).join(' ')}`,
        '#7b3b1c',
        5,
      ),
    )
  );
};

/** A deep bowl with chopsticks. */
export const noodles = () =>
  circle(X, Y, 320, '#8f3a31') +
  circle(X, Y, 320, { fill: 'none', stroke: inks.gold, strokeWidth: 10 }) +
  times(24, (index) => stroke(`M${around(X, Y, 300, index * 15).join(' ')}l8 8`, inks.gold, 7)) +
  circle(X, Y, 272, '#a8692f') +
  circle(X, Y, 262, '#c58743') +
  times(13, (index) =>
    stroke(
      `M${400 + index * 9} ${330 + index * 20}q90 -70 190 0t190 -10`,
      index % 2 ? '#f2dda2' : '#e6c67c',
      15,
    ),
  ) +
  place(ellipse(0, 0, 56, 45, inks.paper) + circle(4, 0, 26, '#e59a34'), {
    x: 480,
    y: 300,
    turn: 20,
  }) +
  place(ellipse(0, 0, 56, 45, inks.paper) + circle(0, 0, 26, '#e59a34'), {
    x: 700,
    y: 520,
    turn: -20,
  }) +
  times(3, (index) =>
    place(ellipse(0, 0, 80, 26, '#b8744f') + ellipse(0, -4, 56, 13, '#dba582'), {
      x: 720,
      y: 290 + index * 34,
      turn: -18,
    }),
  ) +
  times(11, (index) =>
    circle(440 + (index % 4) * 34, 470 + Math.floor(index / 4) * 34, 12, {
      fill: 'none',
      stroke: '#6f9c52',
      strokeWidth: 7,
    }),
  ) +
  times(4, (index) => leaf(560 + index * 24, 240, -30 + index * 26, 0.8)) +
  stroke('M300 720L980 150M340 750L1010 190', '#3b2416', 17) +
  stroke('M900 218L980 150M932 256L1010 190', inks.gold, 17);

/** A board with three rows. */
export const sushi = () =>
  rect(250, 170, 700, 480, { fill: paints.wood, rx: 18 }) +
  times(4, (index) => stroke(`M260 ${256 + index * 100}h680`, '#5d4027', 3, { opacity: 0.5 })) +
  times(4, (index) =>
    place(
      rect(-46, -30, 92, 62, { fill: inks.paper, rx: 22 }) +
        path('M-54 -26Q0 -60 54 -26v30Q0 -20 -54 4z', index % 2 ? '#e8845c' : '#c4523d') +
        stroke('M-38 -20l14 14M-8 -32l14 16M22 -30l12 14', '#f6c9b1', 5),
      { x: 350 + index * 120, y: 262, turn: -12 },
    ),
  ) +
  times(
    5,
    (index) =>
      circle(340 + index * 104, 408, 45, '#16261f') +
      circle(340 + index * 104, 408, 37, inks.paper) +
      circle(340 + index * 104, 408, 16, index % 2 ? '#7fa35f' : '#e8845c'),
  ) +
  times(
    5,
    (index) =>
      circle(340 + index * 104, 540, 45, inks.paper) +
      times(7, (grain) => circle(...around(340 + index * 104, 540, 36, grain * 52), 5, '#d8632f')) +
      circle(340 + index * 104, 540, 22, '#16261f') +
      circle(340 + index * 104, 540, 13, '#7fa35f'),
  ) +
  circle(870, 250, 46, inks.paper) +
  circle(870, 250, 37, '#3a1f16') +
  circle(880, 560, 32, '#8fb05c') +
  stroke('M1010 160L1050 690M1044 160L1076 690', '#3b2416', 14) +
  times(9, (index) =>
    place(
      times(5, (petal) => place(ellipse(0, -13, 8, 14, inks.rose), { turn: petal * 72 })),
      { x: 110 + (index % 3) * 40, y: 160 + index * 62, turn: index * 20 },
    ),
  );

/** Six small dishes. */
export const tapas = () => {
  // The content is drawn around (0, 0) and then moved to the middle of the bowl, so it needs no
  // knowledge of where the bowl stands. Nothing clips it, so it has to stay within 0.9 of r by
  // itself. In the first bowl that limit is 117, and pieces of radius 25 on a ring of 80 reach
  // 105.
  const bowl = (x: number, y: number, r: number, content: string) =>
    circle(x, y, r, '#a5603a') + circle(x, y, r * 0.9, '#6d3a20') + place(content, { x, y });
  // The board comes first, then the bowls, whose x and y are places in the whole picture. Inside a
  // bowl, index % 3 staggers pieces over three heights: in the second bowl they start at -30, 4
  // and 38. The last bowl has four columns and two rows, so index 5 is in column 1 of row 1 and
  // starts at -34, 6. Where a dot belongs on a piece, the same around call is repeated, and both
  // must be changed together.
  return (
    rect(170, 90, 860, 640, { fill: paints.wood, rx: 40 }) +
    bowl(
      360,
      260,
      130,
      times(
        11,
        (index) =>
          circle(
            ...around(0, 0, index < 3 ? 30 : 80, index * 52),
            25,
            index % 3 ? '#5d7a3c' : '#2b3a24',
          ) + circle(...around(0, 0, index < 3 ? 30 : 80, index * 52), 7, inks.red),
      ),
    ) +
    bowl(
      650,
      240,
      112,
      times(7, (index) =>
        stroke(`M${-60 + index * 14} ${-30 + (index % 3) * 34}q24 -30 44 0`, '#ef9a7c', 19),
      ) + leaf(10, 40, 0, 0.7),
    ) +
    bowl(
      890,
      290,
      104,
      circle(0, 0, 84, '#b9452f') +
        times(5, (index) =>
          rect(-50 + index * 20, -54 + (index % 3) * 40, 40, 36, { fill: '#e0ac52', rx: 8 }),
        ),
    ) +
    bowl(
      340,
      560,
      112,
      circle(0, 0, 92, '#e8cf9a') +
        stroke('M-46 0a46 46 0 1 1 46 46', '#cfa95f', 9) +
        circle(10, -6, 8, inks.red),
    ) +
    bowl(
      610,
      550,
      140,
      times(6, (index) =>
        place(ellipse(0, 0, 46, 33, '#c98a3c') + ellipse(-8, -8, 24, 12, '#eec27a'), {
          at: around(0, 0, 68, index * 60),
          turn: index * 60,
        }),
      ) + circle(0, 0, 30, inks.paper),
    ) +
    bowl(
      890,
      560,
      118,
      times(8, (index) =>
        path(
          `M${-70 + (index % 4) * 36} ${-44 + Math.floor(index / 4) * 50}q24 -24 40 0q-4 36 -40 0z`,
          index % 2 ? '#a8413a' : '#c9695e',
        ),
      ),
    )
  );
};

/** Wrapped in paper, with a slice of lemon. */
export const fishAndChips = () =>
  place(
    rect(-330, -260, 660, 520, { fill: '#d9d0b4', rx: 8 }) +
      times(11, (index) =>
        stroke(`M${-300 + (index % 2) * 330} ${-226 + index * 44}h260`, '#b5ab8c', 5),
      ),
    { x: X, y: Y, turn: -9 },
  ) +
  times(30, (index) =>
    place(rect(-11, -62, 22, 124, { fill: index % 2 ? '#e8b955' : '#d99f3b', rx: 5 }), {
      x: 560 + ((index * 67) % 330),
      y: 450 + ((index * 41) % 170),
      turn: (index * 47) % 170,
    }),
  ) +
  place(
    path('M-200 20Q-150 -90 20 -84Q150 -80 200 -10Q150 80 0 82Q-150 84 -200 20z', '#c98a3c') +
      path('M-176 14Q-130 -70 16 -66Q130 -62 174 -10Q80 20 -20 12T-176 14z', '#e5ae5b') +
      times(9, (index) => circle(-130 + index * 33, -18 + (index % 3) * 16, 8, '#f3cd86')),
    { x: 520, y: 340, turn: -12 },
  ) +
  lemon(760, 280, 62) +
  circle(400, 560, 74, inks.paper) +
  circle(400, 560, 60, '#e6d37c') +
  times(8, (index) => circle(...around(400, 560, 34, index * 45), 5, '#6f9c52'));
