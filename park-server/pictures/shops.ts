/*
 * Draws shop subjects as SVG fragments for a scene to place. The shop, the toy shop and the
 * lantern shop hand their goods to shopFront, which paints them between the lit window and its
 * bars; the cups, photos, candy floss, jars and popcorn stand without a building. Goods use canvas
 * coordinates, so they must be placed within the window themselves. Several fills name the gold
 * gradient, which the surrounding document has to define.
 */
import { area, around, at, box, chance, circle, ellipse, ink, line, repeat } from './draw';
import { GROUND, halo, lamp, lantern, lanterns } from './scenery';

/** A tower of cups that come back. */
export const cups = () => {
  // The origin is the middle of the foot, and the cup rises to -120, so a caller gives the point
  // where it stands.
  const cup = (x: number, y: number, paint: string) =>
    at(
      x,
      y,
      area('M-56 -120H56L40 0H-40z', paint) +
        ellipse(0, -120, 56, 11, ink.cream) +
        area('M-50 -78H50l-4 30h-92z', ink.cream, 'opacity=".85"') +
        circle(0, -62, 9, paint),
    );
  // Each row has one cup fewer, shifts right by 62, half the spacing of 124, and rises by 120, the
  // height of a cup. The first cup of row 1 thus stands at x 482, midway between those at 420 and
  // 544.
  return (
    repeat(4, (row) =>
      repeat(4 - row, (index) =>
        cup(
          420 + row * 62 + index * 124,
          606 - row * 120,
          [ink.red, ink.gold, ink.blue, ink.moss][(row + index) % 4] ?? ink.red,
        ),
      ),
    ) +
    at(
      960,
      470,
      line('M70 -60A92 92 0 1 0 92 10', ink.gold, 20) +
        area('M30 -104l66 34l-58 40z', ink.gold) +
        circle(0, 0, 36, 'url(#gold)'),
    )
  );
};

/**
 * Goods belong within x 290 to 760 and y 370 to 590. They are painted before the bars, which split
 * the window near 446 and 604 into three panes, and before the awning and the glow that lies over
 * the front.
 */
const shopFront = (goods: string, paint: string, sign: string) =>
  box(250, 230, 700, GROUND - 222, paint) +
  box(290, 370, 470, 220, ink.glow, 6) +
  goods +
  line('M290 370h470v220h-470zM446 370v220M604 370v220', ink.brown, 12) +
  box(800, 376, 110, GROUND - 370, ink.brown, 6) +
  box(816, 396, 78, 120, ink.glow, 4) +
  circle(890, 560, 8, 'url(#gold)') +
  repeat(9, (index) =>
    area(`M${250 + index * 78} 300h78v46q-39 36 -78 0z`, index % 2 ? ink.cream : ink.red),
  ) +
  box(230, 200, 740, 42, 'url(#gold)', 8) +
  at(600, 262, sign) +
  halo(520, 480, 360, 0.5) +
  lamp(140, GROUND, 240) +
  lamp(1060, GROUND, 240);

/**
 * The goods stand at x 368, 524 and 680, one to a pane. The middle one is handled first, so the
 * later test on index sees 0 or 2 and gives moss or blue.
 */
export const shop = () =>
  shopFront(
    repeat(3, (index) =>
      at(
        368 + index * 156,
        560,
        index === 1
          ? area('M-50 0V-90Q0 -150 50 -90V0z', ink.red) +
              line('M-24 -110q24 -40 48 0', ink.gold, 8)
          : box(-46, -96, 92, 96, index ? ink.blue : ink.moss, 6) +
              line('M0 -96V0M-46 -50H46', ink.gold, 10),
      ),
    ),
    ink.moss,
    '',
  );

/**
 * Two blocks span -68 to -2 and 0 to 66; the third spans -34 to 32 and ends at -68, just above
 * their tops at -66, so it rests across the gap.
 */
export const toyShop = () =>
  shopFront(
    at(
      368,
      570,
      line('M-60 0Q0 30 60 0', ink.copper, 12) +
        area('M-44 -20q0 -50 40 -50h20l24 -40l16 8l-10 46q0 36 -20 40h-50z', ink.red) +
        line('M-24 -10L-40 6M24 -10L40 6', ink.copper, 9),
    ) +
      at(
        524,
        580,
        repeat(3, (index) =>
          box(
            -34 + (index === 2 ? 0 : index * 68 - 34),
            index === 2 ? -130 : -66,
            66,
            62,
            [ink.gold, ink.blue, ink.red][index] ?? ink.gold,
            6,
          ),
        ),
      ) +
      at(
        682,
        580,
        area('M-14 0V-70h28V0z', ink.copper) +
          circle(0, -88, 30, '#e3bd97') +
          area('M-30 -96L0 -150L30 -96z', ink.moss) +
          line('M-14 -50L-50 -74M14 -50L50 -74', ink.copper, 10),
      ),
    ink.blue,
    '',
  );

export const lanternShop = () =>
  shopFront(
    repeat(6, (index) =>
      lantern(
        340 + index * 76,
        440 + (index % 2) * 64,
        24,
        [ink.rose, ink.red, '#d99f3b'][index % 3],
      ),
    ),
    '#5c2f2a',
    '',
  );

/** A picture of the third loop, as it hangs by the exit. */
export const photoShop = () => {
  // The second argument is the vertical radius of the open mouths, so a larger number means a
  // louder scream.
  const photo = (paint: string, mouths: number) =>
    box(-130, -110, 260, 230, ink.cream, 4) +
    box(-114, -94, 228, 160, ink.tree) +
    line('M-114 60Q0 -60 114 40', ink.gold, 10) +
    repeat(
      2,
      (index) =>
        circle(-42 + index * 84, -20, 34, '#e3bd97') +
        area(`M${-76 + index * 84} -22a34 34 0 0 1 68 0z`, index ? ink.gold : ink.brown) +
        circle(-54 + index * 84, -18, 4, ink.night) +
        circle(-32 + index * 84, -18, 4, ink.night) +
        ellipse(-42 + index * 84, 0, 10, mouths, ink.red) +
        line(`M${-72 + index * 84} 14l-12 -76M${-14 + index * 84} 14l10 -76`, paint, 10),
    ) +
    box(-70, 84, 140, 10, ink.light);
  return (
    at(330, 420, photo(ink.red, 14), -9, 1.15) +
    at(640, 340, photo(ink.blue, 17), 5, 1.25) +
    at(930, 450, photo(ink.gold, 11), -4, 1.1) +
    lanterns([60, 210], [1140, 190], { sag: 30, count: 12, size: 7 })
  );
};

export const candyFloss = () =>
  repeat(3, (index) => {
    // The cast hides a possibly undefined row. Raising the repeat count without adding a row would
    // make this destructuring throw, whereas the colour below has a fallback.
    const [x, y, size] = [
      [360, 400, 0.85],
      [620, 330, 1.25],
      [890, 420, 0.8],
    ][index] as [number, number, number];
    const paint = [ink.pale, '#f0b3b8', '#f3e3b2'][index] ?? ink.rose;
    return at(
      x,
      y,
      area('M-16 60L0 330L16 60z', ink.cream) +
        repeat(11, (puff) => circle(...around(0, -20, 78, puff * 33), 66, paint)) +
        circle(0, -20, 96, paint) +
        line(
          'M-70 -20Q-30 -90 40 -60Q90 -20 40 30Q-10 60 -50 30Q-70 0 -20 -20',
          ink.cream,
          9,
          'opacity=".6"',
        ),
      0,
      size,
    );
  });

export const sweets = () =>
  repeat(4, (index) => {
    // Sweets fill the jar from the bottom in rows of four, the last holding three: sweet 14 is
    // column 2 of row 3, at x + 18 and y 580 - 126 = 454.
    const x = 270 + index * 220;
    const paint = [ink.red, '#2a1d15', '#c98a3c', ink.blue][index] ?? ink.red;
    return (
      box(x - 84, 330, 168, 280, ink.pale, 26, 'opacity=".35"') +
      repeat(15, (sweet) =>
        circle(
          x - 54 + (sweet % 4) * 36,
          580 - Math.floor(sweet / 4) * 42,
          20,
          sweet % 3 ? paint : ink.cream,
        ),
      ) +
      box(x - 70, 290, 140, 46, 'url(#gold)', 12) +
      circle(x, 282, 15, 'url(#gold)') +
      line(`M${x - 62} 360v200`, ink.cream, 9, 'opacity=".5"')
    );
  });

export const popcorn = () => {
  const any = chance('popcorn');
  return (
    area('M420 340H780L720 630H480z', ink.cream) +
    repeat(5, (index) => area(`M${420 + index * 80} 340h40l${-8 + index * -4} 290h-30z`, ink.red)) +
    repeat(70, (index) => {
      // Heights run from 330 up to 240, and the second factor, between 0.2 and 1, pulls them back
      // towards the rim: draws of 90 and 0.5 give 330 - 45 = 285.
      const [x, y] = [600 + any(-190, 190), 330 - any(0, 90) * (1 - Math.abs(any(-0.8, 0.8)))];
      return (
        circle(x, y, 26, index % 3 ? '#f6e9bd' : '#eccf7f') + circle(x + 14, y - 11, 17, '#fff8df')
      );
    }) +
    repeat(
      7,
      (index) =>
        circle(360 + index * 82, 180 - (index % 3) * 44, 17, '#f6e9bd') +
        circle(370 + index * 82, 172 - (index % 3) * 44, 12, '#fff8df'),
    )
  );
};
