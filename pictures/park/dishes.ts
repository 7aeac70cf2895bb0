/*
 * Draws five dishes as SVG markup. All of them start with the same cutlery and a plate, then add
 * food from the bottom layer up, since later markup covers earlier markup. Layouts for the whole
 * plate centre on X and Y, while many single pieces are drawn round 0, 0 and moved by place. Grids
 * come from index arithmetic, where a remainder picks the column and a floored division the row:
 * in roast, index 5 of the nine purple shapes is in column 2 of row 1, at x 758 and y 320.
 */
import { around, dice } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { X, Y, leaf, lemon } from './garnish';
import { plate } from './scenery';

/**
 * Built once when the module loads and shared by all the dishes. It is fixed in scene coordinates,
 * the fork at x 158 to 194 and the knife from 1004 to about 1040, so a wider plate has to fit
 * between them.
 */
const cutlery =
  stroke('M176 250v110M158 250v70q0 34 18 40t18 -40v-70M176 360v230', inks.goldDeep, 9) +
  path('M1010 240q44 60 30 170h-24v180h-12V240z', inks.goldDeep);

/** On ice, with lemon in the middle. */
export const oysters = () => {
  // Made inside the function, so each call of oysters starts with its own dice instead of going on
  // from the call before.
  const any = dice('ice');
  return (
    cutlery +
    plate() +
    times(60, () => {
      // Each ice cube asks the dice for distance, then angle, then turn. The distance starts at 20
      // and ends at 250, which keeps the cubes within a circle round the middle of the plate.
      const [x, y] = around(X, Y, any(20, 250), any(0, 360));
      return place(rect(-17, -17, 34, 34, { fill: inks.pale, rx: 6, opacity: 0.5 }), {
        x,
        y,
        turn: any(0, 90),
      });
    }) +
    times(6, (index) => {
      // Six shells stand 60 degrees apart, starting at 12. The turn used below is this angle plus
      // 90, so 12 goes with 102 and 72 with 162. Changing one offset without the other would make
      // the shells sit askew in the ring.
      const [x, y] = around(X, Y, 168, index * 60 + 12);
      return place(
        path('M0 86Q-70 40 -62 -24Q-50 -88 0 -86Q52 -84 62 -24Q70 40 0 86z', '#6b6a5f') +
          path('M0 70Q-54 34 -48 -20Q-38 -70 0 -70Q40 -68 48 -20Q54 34 0 70z', '#efe9da') +
          ellipse(0, -4, 30, 42, '#b9b39f') +
          ellipse(-8, -16, 12, 18, '#d8d3c2'),
        { x, y, turn: index * 60 + 102 },
      );
    }) +
    lemon(X, Y, 50) +
    leaf(X + 40, Y + 40, 130, 0.8)
  );
};

/** A large plate with seven small bites. */
export const fineDining = () =>
  cutlery +
  plate() +
  stroke('M430 500Q520 300 740 330', '#4f7a4a', 34) +
  stroke('M440 490Q530 310 730 330', '#7fa35f', 12) +
  times(3, (index) =>
    place(
      ellipse(0, 0, 42, 34, '#e7b27b') +
        ellipse(-4, -8, 28, 20, '#f3d2a5') +
        stroke('M-20 4l40 -14', '#b97a45', 5),
      { x: 500 + index * 88, y: 440 - index * 44, turn: -30 },
    ),
  ) +
  times(7, (index) =>
    circle(
      ...around(X + 10, Y + 60, 90 + (index % 3) * 22, index * 36 - 20),
      9 + (index % 3) * 4,
      index % 2 ? inks.red : '#e0b64f',
    ),
  ) +
  times(5, (index) => leaf(520 + index * 52, 400 - index * 28, -60 + index * 34, 0.62)) +
  times(4, (index) =>
    place(
      times(5, (petal) =>
        place(ellipse(0, -11, 6, 11, index % 2 ? inks.rose : inks.paper), { turn: petal * 72 }),
      ) + circle(0, 0, 5, '#e0b64f'),
      { x: 474 + index * 78, y: 368 - index * 22 },
    ),
  );

/** Pork with crackling, potatoes and gravy. */
export const roast = () =>
  cutlery +
  plate() +
  ellipse(640, 480, 170, 100, '#8a5a30') +
  ellipse(650, 470, 140, 74, '#a56d3b') +
  times(3, (index) =>
    place(
      path('M-104 -52Q0 -92 104 -52V34Q0 74 -104 34z', '#d99e7f') +
        path('M-104 -52Q0 -92 104 -52v22Q0 -68 -104 -30z', '#b5652e') +
        times(8, (cut) => stroke(`M${-92 + cut * 26} -58l4 26`, '#7d421c', 6)) +
        ellipse(0, 10, 56, 22, '#e8bda4'),
      { x: 500 + index * 62, y: 380 + index * 26, turn: -14 },
    ),
  ) +
  times(5, (index) =>
    place(ellipse(0, 0, 36, 29, '#c98a3c') + ellipse(-8, -9, 16, 10, '#eec27a'), {
      x: 440 + index * 56,
      y: 556 - (index % 2) * 34,
      turn: index * 20,
    }),
  ) +
  times(9, (index) =>
    path(
      `M${690 + (index % 3) * 34} ${290 + Math.floor(index / 3) * 30}q30 -20 40 10q-20 20 -40 -10z`,
      index % 2 ? '#7b3558' : '#9a4a70',
    ),
  ) +
  leaf(760, 420, 40, 0.9) +
  leaf(780, 440, 70, 0.8);

/** Three sandwiches on rye bread. */
export const openSandwich = () => {
  // The topping is drawn last, in the bread's own coordinates with 0, 0 at its centre, so it moves
  // and turns along with the slice. Nothing clips it: toppings have to keep within 84 to either
  // side and 140 up and down, unless they are meant to hang over the edge.
  const bread = (top: string) =>
    rect(-84, -140, 168, 280, { fill: '#4a301d', rx: 12 }) +
    rect(-76, -132, 152, 264, { fill: '#6d4a2d', rx: 10 }) +
    top;
  // Called for a grid of two by two: index 3 gives x -34 + 68 = 34 and y -90 + 58 = -32. The lower
  // eggs thus end at y -2, above the rows of pink strokes that start at 26.
  const egg = (x: number, y: number) =>
    ellipse(x, y, 37, 30, inks.paper) + circle(x, y, 17, '#eab644');
  // The slices have their centres 192 apart and are 168 wide, which leaves a gap of 24 before they
  // are turned. Larger turns or wider bread would make neighbours overlap, and the one further
  // right would then lie on top.
  return (
    cutlery +
    plate(352) +
    place(
      bread(
        times(4, (index) => egg(-34 + (index % 2) * 68, -90 + Math.floor(index / 2) * 58)) +
          times(12, (index) =>
            stroke(
              `M${-56 + (index % 4) * 36} ${26 + Math.floor(index / 4) * 32}q20 -24 30 4`,
              '#ef9a7c',
              12,
            ),
          ) +
          leaf(0, 130, -20, 0.8),
      ),
      { x: 408, y: 420, turn: -8 },
    ) +
    place(
      bread(
        rect(-70, -124, 140, 246, { fill: '#ba7a55', rx: 14 }) +
          times(6, (index) =>
            ellipse(-30 + (index % 2) * 56, -90 + index * 36, 40, 14, '#d59b75'),
          ) +
          times(4, (index) =>
            circle(-40 + index * 28, 40 + (index % 2) * 22, 19, {
              fill: 'none',
              stroke: '#8d4c7c',
              strokeWidth: 7,
            }),
          ) +
          leaf(30, -40, 30, 0.8),
      ),
      { x: 600, y: 404, turn: 2 },
    ) +
    place(
      bread(
        times(6, (index) =>
          path(
            `M-70 ${-120 + index * 40}Q0 ${-150 + index * 40} 70 ${-120 + index * 40}v34Q0 ${-110 + index * 40} -70 ${-86 + index * 40}z`,
            index % 2 ? '#e8845c' : '#f0a07c',
          ),
        ) +
          lemon(0, -10, 34) +
          times(4, (index) => leaf(-30 + index * 22, 70, -40 + index * 28, 0.7, '#7fa35f')),
      ),
      { x: 792, y: 420, turn: 9 },
    )
  );
};

/** A bear made of rice, with peas. */
export const childrensPlate = () =>
  cutlery +
  plate() +
  circle(510, 300, 44, '#ead3a2') +
  circle(690, 300, 44, '#ead3a2') +
  circle(X, Y - 10, 140, '#f1dfb6') +
  circle(X, Y - 10, 140, { fill: 'none', stroke: '#e3d9ba', strokeWidth: 6 }) +
  circle(548, 370, 12, inks.night) +
  circle(652, 370, 12, inks.night) +
  ellipse(X, 424, 46, 36, '#e9c98f') +
  ellipse(X, 410, 14, 10, inks.night) +
  stroke('M576 436q24 20 48 0', inks.night, 6) +
  times(
    4,
    (index) =>
      circle(400 + index * 42, 560 - Math.abs(1.5 - index) * -8, 31, '#8a5a30') +
      circle(393 + index * 42, 550, 10, '#b98452'),
  ) +
  times(5, (index) =>
    place(rect(-9, -56, 18, 112, { fill: '#e08a3c', rx: 8 }), {
      x: 700 + index * 18,
      y: 590 - index * 18,
      turn: 40,
    }),
  ) +
  times(14, (index) =>
    circle(...around(X, Y, 232, 196 + index * 5), 10, index % 2 ? '#7fa35f' : '#94b873'),
  ) +
  path('M770 330q30 -50 56 0q0 40 -56 70q-56 -30 -56 -70q26 -50 56 0z', inks.red);
