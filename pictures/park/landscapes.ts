/*
 * Builds SVG markup for six park scenes by joining the strings that the shape helpers return. SVG
 * paints later shapes over earlier ones, so the order of the terms decides what stands in front,
 * and moving a term changes the picture. Repeated parts come from `times`, whose index sets
 * position, size and colour. Five scenes leave sky and ground to the caller, while `home` draws
 * its own background and frames itself.
 */
import { around, dice } from '../geometry';
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { person } from './people';
import {
  framed,
  GROUND,
  halo,
  lamp,
  lantern,
  lanterns,
  sky,
  stars,
  treetops,
  water,
} from './scenery';

/** Lamps on the far side of the lake, reflected in the water. */
export const lake = () =>
  times(11, (index) => {
    // Eleven lamps stand 112 apart, from x 50 to x 1170. The reflection below each one starts at y
    // 640 and is 60, 90 or 120 long in turn; the dashes and the low opacity break it up like light
    // on ripples.
    const x = 50 + index * 112;
    return (
      lamp(x, 626, 74) +
      stroke(`M${x} 640v${60 + (index % 3) * 30}`, inks.lantern, 8, {
        opacity: 0.35,
        strokeDasharray: '14 9',
      })
    );
  }) +
  rect(430, 470, 340, 150, inks.paper) +
  times(6, (index) => path(`M${450 + index * 54} 620v-90a18 18 0 0 1 36 0v90z`, inks.lantern)) +
  path('M400 474L600 350L800 474z', inks.moss) +
  rect(592, 310, 16, 50, paints.gold) +
  circle(600, 304, 13, inks.lantern) +
  halo(600, 540, 330, 0.5) +
  rect(380, 616, 440, 18, paints.wood) +
  times(4, (index) =>
    place(
      path('M-50 0h90a40 12 0 1 1 -90 0z', inks.greenDeep) +
        times(5, (leaf) =>
          place(ellipse(0, -15, 7, 17, leaf % 2 ? inks.rose : inks.paper), {
            y: -4,
            turn: -56 + leaf * 28,
          }),
        ),
      { x: 160 + index * 300, y: 720 + (index % 2) * 30 },
    ),
  );

/**
 * Four boards hang 86 apart on the post. Even ones point right and lean by -3, odd ones point left
 * and lean by 3. The pale symbols are placed separately in the same order and repeat the lean of
 * their board, so a board that moves needs its symbol moved too. The last symbol is an arrow drawn
 * to the right; its turn of 183 is the lean of 3 plus a half turn, which makes it point left like
 * its board.
 */
export const signpost = () =>
  rect(588, 190, 26, GROUND - 180, { fill: paints.wood, rx: 6 }) +
  circle(601, 180, 22, paints.gold) +
  times(4, (index) =>
    place(
      index % 2
        ? path(
            'M-250 -32H30V32H-250L-290 0z',
            [inks.red, inks.moss, inks.turquoise, inks.copper][index] ?? inks.red,
          )
        : path(
            'M-30 -32H250L290 0L250 32H-30z',
            [inks.red, inks.moss, inks.turquoise, inks.copper][index] ?? inks.red,
          ),
      { x: 600, y: 250 + index * 86, turn: index % 2 ? 3 : -3 },
    ),
  ) +
  place(circle(0, -8, 9, inks.paper) + stroke('M0 6V24', inks.paper, 10), {
    x: 720,
    y: 246,
    turn: -3,
  }) +
  place(path('M-20 14V-6L0 -22L20 -6V14z', inks.paper), { x: 450, y: 338, turn: 3 }) +
  place(path('M0 -22l6 14l16 2l-12 10l4 16l-14 -9l-14 9l4 -16l-12 -10l16 -2z', inks.paper), {
    x: 720,
    y: 418,
    turn: -3,
  }) +
  place(stroke('M-20 0H20M8 -12L22 0L8 12', inks.paper, 7), { x: 450, y: 508, turn: 183 }) +
  lamp(300, GROUND, 250) +
  lamp(900, GROUND, 250) +
  times(9, (index) =>
    path(
      `M${470 + index * 30} 656q8 -44 24 -10q14 -30 22 10z`,
      index % 2 ? inks.moss : inks.greenDeep,
    ),
  );

/** Small houses with lit windows. */
export const lanternStreet = () =>
  times(6, (index) => {
    // Houses are 170 wide and start 190 apart, which leaves gaps of 20. The remainder varies the
    // heights without chance: index 1 gives 317, index 2 gives 274 and index 3 gives 341. No house
    // is lower than 250.
    const [x, height] = [40 + index * 190, 250 + ((index * 67) % 110)];
    // Kept in a constant because the window bars use the colour of the wall again. Six houses
    // match the six colours; a seventh would be red.
    const paint =
      [inks.red, '#d7b668', inks.moss, inks.paper, inks.turquoise, inks.copper][index] ?? inks.red;
    // Four windows form two columns and two rows: `pane % 2` picks the column, 72 apart, and the
    // halved index picks the row, 74 apart. The lower row ends 158 below the top of the wall and
    // the door reaches 79 above the ground, so a wall lower than 237 would let the door cover the
    // windows.
    return (
      rect(x, GROUND - height, 170, height, paint) +
      path(
        `M${x - 12} ${GROUND - height}L${x + 85} ${GROUND - height - 90}L${x + 182} ${GROUND - height}z`,
        inks.night,
      ) +
      times(
        4,
        (pane) =>
          rect(x + 26 + (pane % 2) * 72, GROUND - height + 30 + Math.floor(pane / 2) * 74, 44, 54, {
            fill: inks.lantern,
            rx: 4,
          }) +
          stroke(
            `M${x + 48 + (pane % 2) * 72} ${GROUND - height + 30 + Math.floor(pane / 2) * 74}v54`,
            paint,
            5,
          ),
      ) +
      path(`M${x + 62} ${GROUND}v-56a23 23 0 0 1 46 0v56z`, inks.brown)
    );
  }) + times(5, (index) => lamp(130 + index * 236, 700, 190));

/** Roses, a bench and a fountain. */
export const garden = () => {
  // One source of numbers serves the whole garden. The 30 roses on the arch take their sizes
  // first, then every plant of the flower bed takes its position and sizes. The roses sit at
  // radius 140, midway between the arch's inner edge of 130 and outer edge of 150.
  const any = dice('roses');
  return (
    ellipse(600, 590, 200, 40, inks.turquoise) +
    stroke(
      'M600 590V470M600 470Q560 420 540 560M600 470Q640 420 660 560M600 470Q510 400 480 570M600 470Q690 400 720 570',
      inks.pale,
      7,
      { opacity: 0.8 },
    ) +
    ellipse(600, 606, 214, 34, { fill: 'none', stroke: '#dcd6bc', strokeWidth: 15 }) +
    path('M180 660V380a150 150 0 0 1 300 0v280h-20V384a130 130 0 0 0 -260 0v276z', inks.moss) +
    times(30, (index) =>
      circle(
        ...around(330, 384, 140, 180 + index * 6),
        any(12, 20),
        [inks.red, inks.rose, inks.paper][index % 3] ?? inks.red,
      ),
    ) +
    place(
      rect(-130, -70, 260, 20, { fill: paints.wood, rx: 6 }) +
        rect(-130, -130, 260, 18, { fill: paints.wood, rx: 6 }) +
        rect(-130, -164, 260, 18, { fill: paints.wood, rx: 6 }) +
        stroke('M-110 -170V20M110 -170V20', inks.night, 12),
      { x: 880, y: 610 },
    ) +
    times(64, (index) => {
      // The position is drawn once and kept, because the leaves and the blossom above them must
      // share it.
      const [x, y] = [any(0, 1200), any(680, 800)];
      // Odd plants carry a blossom, 10 higher than the leaves. The others add an empty string,
      // since any other value would end up as text in the markup.
      return (
        circle(x, y, any(12, 28), index % 4 ? inks.greenDeep : inks.moss) +
        (index % 2
          ? circle(
              x,
              y - 10,
              any(9, 17),
              [inks.red, inks.rose, inks.paper, inks.gold][index % 4] ?? inks.red,
            )
          : '')
      );
    }) +
    lamp(760, 640, 240)
  );
};

/** Tables with white cloths and candles, below lanterns. */
export const restaurantEvening = () =>
  times(3, (index) => {
    // Table centres lie at 200, 600 and 1000. Guests, cloth, candle and glasses are all measured
    // from here.
    const x = 200 + index * 400;
    // `side` is -1 for the left guest and 1 for the right one. The seed must be a whole number, so
    // `(side + 1) / 2` turns the side into 0 or 1: at the middle table the guests stand at 450 and
    // 750 with seeds 1 and 2, which gives them different skins.
    const guest = (side: number, options: Parameters<typeof person>[1]) =>
      place(person(index + (side + 1) / 2, options), { x: x + side * 150, y: 742, scale: 0.92 });
    // Guests come before the cloth so that it hides their inner hands and part of their legs.
    // Candle and glasses follow, because they stand on the table top at y 570.
    return (
      guest(-1, { coat: [inks.night, inks.moss, inks.turquoise][index], right: [66, 50] }) +
      guest(1, { coat: [inks.red, inks.gold, inks.rose][index], left: [-66, 50], skirt: true }) +
      path(`M${x - 104} 570h208l22 190h-252z`, '#ded5b8') +
      ellipse(x, 570, 104, 21, inks.paper) +
      halo(x, 506, 150) +
      rect(x - 5, 500, 10, 64, inks.paper) +
      ellipse(x, 488, 7, 14, inks.lantern) +
      times(2, (side) =>
        place(
          path('M-18 -50h36q-2 34 -18 34t-18 -34z', side ? '#dfc169' : '#7c2436') +
            stroke('M0 -16V4M-10 5h20', inks.pale, 4),
          { x: x + (side ? 62 : -62), y: 560 },
        ),
      )
    );
  }) + lanterns([-20, 230], [1220, 230], { sag: 60, count: 13, size: 13 });

/** The picture behind the header of the home tab: tall, with few details behind the texts. */
export function home() {
  // Sky, water and frame all use this height. `parkPictures` repeats the number 1520 for the size
  // of the image, so both must change together.
  const height = 1520;
  // The legs spread by half the radius and reach 1.3 radii down: for the wheel at (300, 800) with
  // radius 210 they end at y 1073, behind the near treetops. Sixteen steps of 22.5 degrees close
  // the circle.
  const wheel = (x: number, y: number, r: number) =>
    halo(x, y, r * 1.5, 0.4) +
    stroke(`M${x} ${y}l${-r * 0.5} ${r * 1.3}M${x} ${y}l${r * 0.5} ${r * 1.3}`, inks.goldDeep, 13) +
    circle(x, y, r, { fill: 'none', stroke: inks.goldPale, strokeWidth: 7 }) +
    times(
      16,
      (index) =>
        stroke(`M${x} ${y}L${around(x, y, r, index * 22.5).join(' ')}`, inks.gold, 3) +
        circle(...around(x, y, r, index * 22.5), 9, inks.lantern) +
        halo(...around(x, y, r, index * 22.5), 30),
    ) +
    circle(x, y, 20, paints.gold);
  // Layers run from far to near: sky, distant trees, wheel, coaster track, near trees, water,
  // lanterns. The track is one path stroked twice, 18 wide in dark and 9 wide in gold, which
  // leaves a dark edge of 4.5 on both sides; the two paths must stay equal. Both strings of
  // lanterns meet at (640, 450).
  return framed(
    sky('night', height) +
      stars('home', 120, 720) +
      halo(1075, 330, 210, 0.5) +
      circle(1075, 330, 54, inks.paper) +
      treetops('home far', 960, 120, inks.greenDeep) +
      wheel(300, 800, 210) +
      stroke(
        'M560 1060C640 1050 660 700 760 700S860 1040 960 1000S1060 800 1260 820',
        inks.night,
        18,
      ) +
      stroke(
        'M560 1060C640 1050 660 700 760 700S860 1040 960 1000S1060 800 1260 820',
        paints.gold,
        9,
      ) +
      treetops('home near', 1070, 130, inks.greenDeep) +
      water('home', 'night', 1110, height) +
      times(9, (index) => lantern(60 + index * 136, 1112 + (index % 2) * 16, 17)) +
      lanterns([-40, 560], [640, 450], { sag: 110, count: 9, size: 15 }) +
      lanterns([640, 450], [1240, 580], { sag: 100, count: 8, size: 15 }),
    0.6,
    height,
  );
}
