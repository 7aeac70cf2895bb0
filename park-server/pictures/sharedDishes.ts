/*
 * Draws five dishes as SVG fragments, each built from the bottom layer up, so boards and bowls
 * come first and toppings, garnish or sticks last. Pizza, noodles and the fish are laid out wholly
 * or partly around the shared centre X, Y, while sushi and tapas use fixed canvas coordinates.
 * Rows, grids and rings come from index arithmetic inside repeat; pizza alone also draws numbers
 * from chance, for its cheese. The fragments have no root element, and several use url(#wood), so
 * they must end up in a document that defines that gradient.
 */
import { area, around, at, box, chance, circle, ellipse, ink, line, repeat } from './draw';
import { X, Y, leaf, lemon } from './garnish';

/** With basil, straight from the oven. */
export const pizza = () => {
  // The generator is made inside the function and used solely for the cheese. Each blob takes its
  // distance, angle and radius in that order, because arguments are evaluated from left to right;
  // swapping them would hand the numbers to different properties.
  const any = chance('pizza');
  // Circles of shrinking radius leave rings visible: board 352, crust 312 and 302, sauce 266.
  // Cheese lies up to 236 from the centre with a radius up to 40, so a blob can reach 276 and
  // spill 10 over the sauce, still inside the crust. The cuts come last so that they cross the
  // toppings; four lines right through the centre, 45 degrees apart, make eight slices.
  return (
    circle(X, Y, 352, 'url(#wood)') +
    box(X - 34, 730, 68, 120, 'url(#wood)', 20) +
    circle(X, Y, 312, '#c88a45') +
    circle(X, Y, 302, '#dda35d') +
    circle(X, Y, 266, '#b9452f') +
    repeat(26, () =>
      circle(...around(X, Y, any(10, 236), any(0, 360)), any(16, 40), '#f2e2b4', 'opacity=".95"'),
    ) +
    repeat(11, (index) => {
      // The first four slices lie on an inner ring at 90 and the other seven on an outer ring at
      // 204. Steps of 51 degrees nearly close the outer ring, since 7 times 51 is 357: it runs
      // from 204 round to 510, which is 150, leaving a last gap of 54.
      const [x, y] = around(X, Y, index < 4 ? 90 : 204, index * 51);
      return (
        circle(x, y, 33, '#9c2f22') +
        circle(x, y, 28, '#c4523d') +
        circle(x - 8, y - 8, 4, '#e79b85') +
        circle(x + 9, y + 5, 4, '#e79b85')
      );
    }) +
    repeat(8, (index) => leaf(...around(X, Y, 150, index * 45 + 22), index * 80, 0.9)) +
    repeat(4, (index) =>
      line(
        `M${around(X, Y, 314, index * 45).join(' ')}L${around(X, Y, 314, index * 45 + 180).join(' ')}`,
        '#7b3b1c',
        5,
      ),
    )
  );
};

/** A deep bowl with two sticks. */
export const noodles = () =>
  circle(X, Y, 320, '#8f3a31') +
  circle(X, Y, 320, 'none', `stroke="${ink.gold}" stroke-width="10"`) +
  repeat(24, (index) => line(`M${around(X, Y, 300, index * 15).join(' ')}l8 8`, ink.gold, 7)) +
  circle(X, Y, 272, '#a8692f') +
  circle(X, Y, 262, '#c58743') +
  repeat(13, (index) =>
    line(
      `M${400 + index * 9} ${330 + index * 20}q90 -70 190 0t190 -10`,
      index % 2 ? '#f2dda2' : '#e6c67c',
      15,
    ),
  ) +
  at(480, 300, ellipse(0, 0, 56, 45, ink.cream) + circle(4, 0, 26, '#e59a34'), 20) +
  at(700, 520, ellipse(0, 0, 56, 45, ink.cream) + circle(0, 0, 26, '#e59a34'), -20) +
  repeat(3, (index) =>
    at(
      720,
      290 + index * 34,
      ellipse(0, 0, 80, 26, '#b8744f') + ellipse(0, -4, 56, 13, '#dba582'),
      -18,
    ),
  ) +
  repeat(11, (index) =>
    circle(
      440 + (index % 4) * 34,
      470 + Math.floor(index / 4) * 34,
      12,
      'none',
      `stroke="#6f9c52" stroke-width="7"`,
    ),
  ) +
  repeat(4, (index) => leaf(560 + index * 24, 240, -30 + index * 26, 0.8)) +
  line('M300 720L980 150M340 750L1010 190', '#3b2416', 17) +
  line('M900 218L980 150M932 256L1010 190', ink.gold, 17);

/** A board with three rows. */
export const sushi = () =>
  box(250, 170, 700, 480, 'url(#wood)', 18) +
  repeat(4, (index) => line(`M260 ${256 + index * 100}h680`, '#5d4027', 3, 'opacity=".5"')) +
  repeat(4, (index) =>
    at(
      350 + index * 120,
      262,
      box(-46, -30, 92, 62, ink.cream, 22) +
        area('M-54 -26Q0 -60 54 -26v30Q0 -20 -54 4z', index % 2 ? '#e8845c' : '#c4523d') +
        line('M-38 -20l14 14M-8 -32l14 16M22 -30l12 14', '#f6c9b1', 5),
      -12,
    ),
  ) +
  repeat(
    5,
    (index) =>
      circle(340 + index * 104, 408, 45, '#16261f') +
      circle(340 + index * 104, 408, 37, ink.cream) +
      circle(340 + index * 104, 408, 16, index % 2 ? '#7fa35f' : '#e8845c'),
  ) +
  repeat(
    5,
    (index) =>
      circle(340 + index * 104, 540, 45, ink.cream) +
      repeat(7, (grain) =>
        circle(...around(340 + index * 104, 540, 36, grain * 52), 5, '#d8632f'),
      ) +
      circle(340 + index * 104, 540, 22, '#16261f') +
      circle(340 + index * 104, 540, 13, '#7fa35f'),
  ) +
  circle(870, 250, 46, ink.cream) +
  circle(870, 250, 37, '#3a1f16') +
  circle(880, 560, 32, '#8fb05c') +
  line('M1010 160L1050 690M1044 160L1076 690', '#3b2416', 14) +
  repeat(9, (index) =>
    at(
      110 + (index % 3) * 40,
      160 + index * 62,
      repeat(5, (petal) => at(0, 0, ellipse(0, -13, 8, 14, ink.rose), petal * 72)),
      index * 20,
    ),
  );

/** Six small dishes. */
export const tapas = () => {
  // The content is drawn around 0, 0 and then moved to the bowl's centre. Nothing clips it, so it
  // has to fit inside the inner radius of r * 0.9 by itself. In the first bowl that is 117, and
  // the olives reach 80 + 25 = 105.
  const bowl = (x: number, y: number, r: number, content: string) =>
    circle(x, y, r, '#a5603a') + circle(x, y, r * 0.9, '#6d3a20') + at(x, y, content);
  // The board comes first so the bowls stand on it. Spreading around into a call fills the x and y
  // arguments, which needs a result typed as a pair. In the fifth bowl the same index * 60 sets
  // both the place and the turn of a piece, so the six follow the ring. The last bowl is a grid
  // four wide: index 6 is column 2 of row 1, which starts at -70 + 72 = 2 and -44 + 50 = 6.
  return (
    box(170, 90, 860, 640, 'url(#wood)', 40) +
    bowl(
      360,
      260,
      130,
      repeat(
        11,
        (index) =>
          circle(
            ...around(0, 0, index < 3 ? 30 : 80, index * 52),
            25,
            index % 3 ? '#5d7a3c' : '#2b3a24',
          ) + circle(...around(0, 0, index < 3 ? 30 : 80, index * 52), 7, ink.red),
      ),
    ) +
    bowl(
      650,
      240,
      112,
      repeat(7, (index) =>
        line(`M${-60 + index * 14} ${-30 + (index % 3) * 34}q24 -30 44 0`, '#ef9a7c', 19),
      ) + leaf(10, 40, 0, 0.7),
    ) +
    bowl(
      890,
      290,
      104,
      circle(0, 0, 84, '#b9452f') +
        repeat(5, (index) => box(-50 + index * 20, -54 + (index % 3) * 40, 40, 36, '#e0ac52', 8)),
    ) +
    bowl(
      340,
      560,
      112,
      circle(0, 0, 92, '#e8cf9a') +
        line('M-46 0a46 46 0 1 1 46 46', '#cfa95f', 9) +
        circle(10, -6, 8, ink.red),
    ) +
    bowl(
      610,
      550,
      140,
      repeat(6, (index) =>
        at(
          ...around(0, 0, 68, index * 60),
          ellipse(0, 0, 46, 33, '#c98a3c') + ellipse(-8, -8, 24, 12, '#eec27a'),
          index * 60,
        ),
      ) + circle(0, 0, 30, ink.cream),
    ) +
    bowl(
      890,
      560,
      118,
      repeat(8, (index) =>
        area(
          `M${-70 + (index % 4) * 36} ${-44 + Math.floor(index / 4) * 50}q24 -24 40 0q-4 36 -40 0z`,
          index % 2 ? '#a8413a' : '#c9695e',
        ),
      ),
    )
  );
};

/** In paper, with a slice of lemon. */
export const fishAndChips = () =>
  at(
    X,
    Y,
    box(-330, -260, 660, 520, '#d9d0b4', 8) +
      repeat(11, (index) =>
        line(`M${-300 + (index % 2) * 330} ${-226 + index * 44}h260`, '#b5ab8c', 5),
      ),
    -9,
  ) +
  repeat(30, (index) =>
    at(
      560 + ((index * 67) % 330),
      450 + ((index * 41) % 170),
      box(-11, -62, 22, 124, index % 2 ? '#e8b955' : '#d99f3b', 5),
      (index * 47) % 170,
    ),
  ) +
  at(
    520,
    340,
    area('M-200 20Q-150 -90 20 -84Q150 -80 200 -10Q150 80 0 82Q-150 84 -200 20z', '#c98a3c') +
      area('M-176 14Q-130 -70 16 -66Q130 -62 174 -10Q80 20 -20 12T-176 14z', '#e5ae5b') +
      repeat(9, (index) => circle(-130 + index * 33, -18 + (index % 3) * 16, 8, '#f3cd86')),
    -12,
  ) +
  lemon(760, 280, 62) +
  circle(400, 560, 74, ink.cream) +
  circle(400, 560, 60, '#e6d37c') +
  repeat(8, (index) => circle(...around(400, 560, 34, index * 45), 5, '#6f9c52'));
