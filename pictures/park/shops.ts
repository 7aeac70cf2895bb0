/*
 * Draws the shops and snack stands of the park as strings of SVG, without sky or frame. The
 * functions shop, toyShop and lanternShop only make the goods for a window and leave the building
 * to shopFront, which places them between the lit glass and the bars. The others draw their goods
 * directly, large and without a building. Small lists indexed by the loop give colours and places,
 * so a list and the count passed to times have to change together.
 */
import { around } from '../geometry';
import { dice } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { GROUND, halo, lamp, lantern, lanterns } from './scenery';

/** A stack of reusable cups. */
export const cups = () => {
  // The origin is the middle of the cup's foot, and the rim is 120 above it.
  const cup = (x: number, y: number, paint: string) =>
    place(
      path('M-56 -120H56L40 0H-40z', paint) +
        ellipse(0, -120, 56, 11, inks.paper) +
        path('M-50 -78H50l-4 30h-92z', { fill: inks.paper, opacity: 0.85 }) +
        circle(0, -62, 9, paint),
      { x, y },
    );
  // Each row has one cup fewer and starts 62 further right, half of the 124 between cups, so a cup
  // stands across the gap between two below. Rows rise by 120, the height of a cup. Row 1
  // therefore starts at x 482, y 486. The remainder stays within 0 to 3, so the fallback colour is
  // there for the type only.
  return (
    times(4, (row) =>
      times(4 - row, (index) =>
        cup(
          420 + row * 62 + index * 124,
          606 - row * 120,
          [inks.red, inks.gold, inks.turquoise, inks.moss][(row + index) % 4] ?? inks.red,
        ),
      ),
    ) +
    place(
      stroke('M70 -60A92 92 0 1 0 92 10', inks.gold, 20) +
        path('M30 -104l66 34l-58 40z', inks.gold) +
        circle(0, 0, 36, paints.gold),
      { x: 960, y: 470 },
    )
  );
};

/**
 * Goods use the coordinates of the whole picture and should stay inside the window, x 290 to 760
 * and y 370 to 590. They are painted before the bars, which split the window into three panes with
 * centres near 368, 525 and 682. Nine awning strips of 78 cover 702, just more than the wall, and
 * begin and end in red.
 */
const shopFront = (goods: string, paint: string, sign: string) =>
  rect(250, 230, 700, GROUND - 222, paint) +
  rect(290, 370, 470, 220, { fill: inks.lantern, rx: 6 }) +
  goods +
  stroke('M290 370h470v220h-470zM446 370v220M604 370v220', inks.brown, 12) +
  rect(800, 376, 110, GROUND - 370, { fill: inks.brown, rx: 6 }) +
  rect(816, 396, 78, 120, { fill: inks.lantern, rx: 4 }) +
  circle(890, 560, 8, paints.gold) +
  times(9, (index) =>
    path(`M${250 + index * 78} 300h78v46q-39 36 -78 0z`, index % 2 ? inks.paper : inks.red),
  ) +
  rect(230, 200, 740, 42, { fill: paints.gold, rx: 8 }) +
  place(sign, { x: 600, y: 262 }) +
  halo(520, 480, 360, 0.5) +
  lamp(140, GROUND, 240) +
  lamp(1060, GROUND, 240);

/**
 * Steps of 156 from x 368 put one item in each pane. The middle one is a bag, and the outer two
 * are parcels.
 */
export const shop = () =>
  shopFront(
    times(3, (index) =>
      place(
        index === 1
          ? path('M-50 0V-90Q0 -150 50 -90V0z', inks.red) +
              stroke('M-24 -110q24 -40 48 0', inks.gold, 8)
          : rect(-46, -96, 92, 96, { fill: index ? inks.turquoise : inks.moss, rx: 6 }) +
              stroke('M0 -96V0M-46 -50H46', inks.gold, 10),
        { x: 368 + index * 156, y: 560 },
      ),
    ),
    inks.moss,
    '',
  );

/**
 * Indexes 0 and 1 are the lower blocks, from -68 and 0, each 66 wide. Index 2 starts at -34 and
 * rests across both.
 */
export const toyShop = () =>
  shopFront(
    place(
      stroke('M-60 0Q0 30 60 0', inks.copper, 12) +
        path('M-44 -20q0 -50 40 -50h20l24 -40l16 8l-10 46q0 36 -20 40h-50z', inks.red) +
        stroke('M-24 -10L-40 6M24 -10L40 6', inks.copper, 9),
      { x: 368, y: 570 },
    ) +
      place(
        times(3, (index) =>
          rect(-34 + (index === 2 ? 0 : index * 68 - 34), index === 2 ? -130 : -66, 66, 62, {
            fill: [inks.gold, inks.turquoise, inks.red][index] ?? inks.gold,
            rx: 6,
          }),
        ),
        { x: 524, y: 580 },
      ) +
      place(
        path('M-14 0V-70h28V0z', inks.copper) +
          circle(0, -88, 30, inks.skin) +
          path('M-30 -96L0 -150L30 -96z', inks.moss) +
          stroke('M-14 -50L-50 -74M14 -50L50 -74', inks.copper, 10),
        { x: 682, y: 580 },
      ),
    inks.turquoise,
    '',
  );

/**
 * Alternate lanterns hang 64 lower so that their bodies do not crowd each other.
 */
export const lanternShop = () =>
  shopFront(
    times(6, (index) =>
      lantern(
        340 + index * 76,
        440 + (index % 2) * 64,
        24,
        [inks.rose, inks.red, '#d99f3b'][index % 3],
      ),
    ),
    '#5c2f2a',
    '',
  );

/** A framed photo of a coaster's loop. */
export const photoShop = () => {
  // Everything is drawn around the origin, so a photo turns and scales about its middle. The
  // number sets how far the mouths are open, and paint colours the bars beside the faces.
  const photo = (paint: string, mouths: number) =>
    rect(-130, -110, 260, 230, { fill: inks.paper, rx: 4 }) +
    rect(-114, -94, 228, 160, inks.greenDeep) +
    stroke('M-114 60Q0 -60 114 40', inks.gold, 10) +
    times(
      2,
      (index) =>
        circle(-42 + index * 84, -20, 34, inks.skin) +
        path(`M${-76 + index * 84} -22a34 34 0 0 1 68 0z`, index ? inks.gold : inks.brown) +
        circle(-54 + index * 84, -18, 4, inks.night) +
        circle(-32 + index * 84, -18, 4, inks.night) +
        ellipse(-42 + index * 84, 0, 10, mouths, inks.red) +
        stroke(`M${-72 + index * 84} 14l-12 -76M${-14 + index * 84} 14l10 -76`, paint, 10),
    ) +
    rect(-70, 84, 140, 10, inks.goldPale);
  return (
    place(photo(inks.red, 14), { x: 330, y: 420, turn: -9, scale: 1.15 }) +
    place(photo(inks.turquoise, 17), { x: 640, y: 340, turn: 5, scale: 1.25 }) +
    place(photo(inks.gold, 11), { x: 930, y: 450, turn: -4, scale: 1.1 }) +
    lanterns([60, 210], [1140, 190], { sag: 30, count: 12, size: 7 })
  );
};

export const candyFloss = () =>
  times(3, (index) => {
    // The cast tells the compiler that a row exists, which holds as long as there are as many rows
    // as sticks.
    const [x, y, size] = [
      [360, 400, 0.85],
      [620, 330, 1.25],
      [890, 420, 0.8],
    ][index] as [number, number, number];
    const paint = [inks.pale, '#f0b3b8', '#f3e3b2'][index] ?? inks.rose;
    // The stick is drawn first and its upper end disappears under the floss. Eleven puffs at 33
    // degrees close the ring, and the circle of 96 fills the hole they leave in the middle.
    return place(
      path('M-16 60L0 330L16 60z', inks.paper) +
        times(11, (puff) => circle(...around(0, -20, 78, puff * 33), 66, paint)) +
        circle(0, -20, 96, paint) +
        stroke('M-70 -20Q-30 -90 40 -60Q90 -20 40 30Q-10 60 -50 30Q-70 0 -20 -20', inks.paper, 9, {
          opacity: 0.6,
        }),
      { x, y, scale: size },
    );
  });

export const sweets = () =>
  times(4, (index) => {
    const x = 270 + index * 220;
    const paint = [inks.red, '#2a1d15', '#c98a3c', inks.turquoise][index] ?? inks.red;
    // Sweets fill the jar from below in rows of four: sweet 5 lies at x - 18, y 538. Every third
    // one is pale, and since rows hold four, the pale ones shift from row to row. The bright
    // streak comes last to look like glass in front.
    return (
      rect(x - 84, 330, 168, 280, { fill: inks.pale, rx: 26, opacity: 0.35 }) +
      times(15, (sweet) =>
        circle(
          x - 54 + (sweet % 4) * 36,
          580 - Math.floor(sweet / 4) * 42,
          20,
          sweet % 3 ? paint : inks.paper,
        ),
      ) +
      rect(x - 70, 290, 140, 46, { fill: paints.gold, rx: 12 }) +
      circle(x, 282, 15, paints.gold) +
      stroke(`M${x - 62} 360v200`, inks.paper, 9, { opacity: 0.5 })
    );
  });

export const popcorn = () => {
  const any = dice('popcorn');
  return (
    path('M420 340H780L720 630H480z', inks.paper) +
    times(5, (index) => path(`M${420 + index * 80} 340h40l${-8 + index * -4} 290h-30z`, inks.red)) +
    times(70, (index) => {
      // The second roll scales the height by 0.2 to 1, which keeps more of the heap low. Rolls of
      // 90 and 0.5 give y 285.
      const [x, y] = [600 + any(-190, 190), 330 - any(0, 90) * (1 - Math.abs(any(-0.8, 0.8)))];
      return (
        circle(x, y, 26, index % 3 ? '#f6e9bd' : '#eccf7f') + circle(x + 14, y - 11, 17, '#fff8df')
      );
    }) +
    times(
      7,
      (index) =>
        circle(360 + index * 82, 180 - (index % 3) * 44, 17, '#f6e9bd') +
        circle(370 + index * 82, 172 - (index % 3) * 44, 12, '#fff8df'),
    )
  );
};
