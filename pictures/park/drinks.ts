/*
 * Draws five drinks with something beside them, as SVG markup in which later parts cover earlier
 * ones. Cups and glasses are built round their own origin by helpers and moved into the scene by
 * place. Grains, bubbles and sprinkles look scattered but come from the index times a number,
 * taken modulo a range, so each call gives the same picture. In coffee, index 4 gives 148 % 120 =
 * 28 for x and 212 % 120 = 92 for y, which puts that grain at -32, 32.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { steam } from './garnish';
import { paints } from './paints';

/**
 * The handle comes before the body, so the body hides its inner ends. The drink is an ellipse
 * slightly smaller than the rim, 174 against 190, which leaves the rim showing as an edge. The
 * foam is finished markup in the cup's coordinates and is added last, so it has to be placed round
 * the surface at y -58.
 */
const cup = (drink: string, foam: string) =>
  ellipse(0, 200, 270, 40, paints.gold) +
  ellipse(0, 190, 250, 33, inks.paper) +
  stroke('M170 0q120 -10 96 70q-24 60 -120 50', inks.paper, 28) +
  path('M-190 -60Q-180 180 -70 190H70Q180 180 190 -60z', inks.paper) +
  path('M-186 -20Q0 40 186 -20l-4 26Q0 66 -182 6z', inks.red) +
  ellipse(0, -60, 190, 46, '#e3d9ba') +
  ellipse(0, -58, 174, 38, drink) +
  foam;

/**
 * The steam is added outside place and so uses scene coordinates: its x of 540 repeats that of the
 * cup, and both have to move together.
 */
export const coffee = () =>
  place(
    cup(
      '#5b3219',
      ellipse(0, -58, 120, 25, '#c9925a') +
        path('M0 -40Q-60 -60 -30 -74Q-6 -80 0 -66Q6 -80 30 -74Q60 -60 0 -40z', inks.paper),
    ),
    { x: 540, y: 440 },
  ) +
  steam(540, 330) +
  place(
    circle(0, 0, 96, '#b97a3f') +
      stroke('M0 0a22 22 0 0 1 40 10a46 46 0 0 1 -84 14a72 72 0 0 1 110 -60', '#7d4a22', 14) +
      times(12, (index) =>
        circle(-60 + ((index * 37) % 120), -60 + ((index * 53) % 120), 6, inks.paper),
      ),
    { x: 930, y: 560 },
  );

/**
 * The four brown squares form a grid with steps of 66 and 56. Each inner square is inset by 10 at
 * the sides and 8 at top and bottom, so the two rect calls must keep the same steps.
 */
export const chocolate = () =>
  place(
    cup(
      '#4a2616',
      circle(-60, -84, 56, inks.paper) +
        circle(50, -88, 62, inks.paper) +
        circle(-4, -126, 56, inks.paper) +
        times(14, (index) =>
          stroke(`M${-80 + ((index * 43) % 170)} ${-150 + ((index * 29) % 70)}l10 5`, '#5b3219', 6),
        ),
    ),
    { x: 560, y: 440 },
  ) +
  place(
    rect(-90, -40, 180, 130, { fill: inks.red, rx: 8 }) +
      stroke('M0 -40V90M-90 20H90', inks.gold, 14) +
      times(
        3,
        (index) =>
          circle(-52 + index * 52, -56, 30, '#4a2616') +
          stroke(`M${-70 + index * 52} -62q18 -16 36 0`, '#a5683c', 6),
      ),
    { x: 950, y: 520 },
  ) +
  times(
    4,
    (index) =>
      rect(130 + (index % 2) * 66, 520 + Math.floor(index / 2) * 56, 60, 50, {
        fill: '#5b3219',
        rx: 6,
      }) +
      rect(140 + (index % 2) * 66, 528 + Math.floor(index / 2) * 56, 40, 34, {
        fill: '#70421f',
        rx: 4,
      }),
  );

/**
 * The bubbles stay between x -50 and 53 and between y -60 and 179. That is below the white band,
 * which ends at -110, and inside the glass, which is still 80 wide to either side at its foot.
 */
const glass = (x: number, tilt = 0) =>
  place(
    path('M-96 -180h192l-16 400h-160z', { fill: '#dfa63f', opacity: 0.95 }) +
      path('M-96 -180h192l-3 70h-186z', inks.paper) +
      times(5, (index) => circle(-80 + index * 40, -188, 34, inks.paper)) +
      times(9, (index) =>
        circle(-50 + ((index * 47) % 104), -60 + ((index * 61) % 240), 6, '#f7dd9c'),
      ) +
      stroke('M-70 -90l12 280', inks.paper, 11, { opacity: 0.45 }) +
      stroke('M92 -100q110 0 96 120q-14 90 -110 90', inks.pale, 22, { opacity: 0.7 }),
    { x, y: 400, turn: tilt },
  );

export const beer = () =>
  glass(440, -3) +
  glass(720, 3) +
  place(
    stroke(
      'M-70 60Q-130 -70 -40 -80Q30 -70 0 20Q-30 80 40 80Q120 60 90 -30Q60 -90 -6 -40Q-60 10 -80 70',
      '#b97a3f',
      30,
    ) +
      times(9, (index) =>
        circle(-60 + ((index * 37) % 140), -60 + ((index * 51) % 130), 5, inks.paper),
      ),
    { x: 990, y: 540 },
  );

export const wine = () => {
  // The bowl is translucent and comes first, and the drink goes over it with edges slightly
  // further out. The foot lies at 258, so with y fixed at 360 both glasses stand at 618, level
  // with the bottle, which ends at 620.
  const wineGlass = (x: number, drink: string) =>
    place(
      path('M-100 -170Q-116 60 0 80Q116 60 100 -170z', { fill: inks.pale, opacity: 0.35 }) +
        path('M-104 -70Q-100 56 0 66Q100 56 104 -70z', drink) +
        ellipse(0, -70, 104, 16, { fill: inks.paper, opacity: 0.25 }) +
        stroke('M0 80V250', inks.pale, 13) +
        ellipse(0, 258, 92, 15, inks.pale) +
        stroke('M-74 -130Q-84 -20 -50 20', inks.paper, 9, { opacity: 0.5 }),
      { x, y: 360 },
    );
  // The grapes are stacked in rows of four, four and one. Subtracting a multiple of -14 moves each
  // higher row to the right: index 5 lands at x 1000 + 30 + 14 = 1044 and y 574.
  return (
    path('M250 100h56v110q50 40 50 110v300H200V320q0 -70 50 -110z', '#1f3b2d') +
    rect(246, 78, 64, 80, { fill: inks.red, rx: 8 }) +
    rect(212, 380, 132, 130, { fill: inks.paper, rx: 4 }) +
    circle(278, 430, 28, inks.gold) +
    stroke('M236 484h84', inks.goldDeep, 5) +
    wineGlass(540, '#7c2436') +
    wineGlass(790, '#dfc169') +
    path('M900 616V540l170 -40v116z', '#eebc4e') +
    circle(950, 580, 12, '#d39a2f') +
    circle(1010, 560, 17, '#d39a2f') +
    times(9, (index) =>
      circle(
        1000 + (index % 4) * 30 - Math.floor(index / 4) * -14,
        600 - Math.floor(index / 4) * 26,
        17,
        index % 2 ? '#6d3a6b' : '#83507f',
      ),
    )
  );
};

/**
 * Three drinks, each in its own coordinates. The spokes of the fruit slice use radians, where
 * 0.785 is about an eighth of a turn, and their length of 38 keeps them inside the pale circle of
 * 43. The drink in the first glass starts 160 to either side at y -96, just within the glass,
 * which is about 163 there. The green leaves all start and end at 0, -108, since the two curves in
 * each path cancel out.
 */
export const cocktail = () =>
  place(
    path('M-210 -150H210L0 90z', { fill: inks.pale, opacity: 0.4 }) +
      path('M-160 -96H160L0 84z', inks.rose) +
      path('M-160 -96H160L110 -40H-110z', '#e9b56f') +
      stroke('M0 88V300', inks.pale, 15) +
      ellipse(0, 310, 120, 18, inks.pale) +
      stroke('M-210 -150H210', inks.paper, 6) +
      stroke('M-70 -220L40 40', inks.gold, 8) +
      circle(-52, -178, 27, '#c4392f') +
      circle(170, -160, 54, '#e9c75a') +
      circle(170, -160, 43, '#fbf0c0') +
      times(8, (index) =>
        stroke(
          `M170 -160l${38 * Math.cos(index * 0.785)} ${38 * Math.sin(index * 0.785)}`,
          '#e9c75a',
          4,
        ),
      ) +
      circle(-30, -60, 24, { fill: inks.paper, opacity: 0.35 }) +
      circle(40, -50, 28, { fill: inks.paper, opacity: 0.3 }),
    { x: 600, y: 320 },
  ) +
  place(
    rect(-56, -110, 112, 290, { fill: '#8fb0a0', rx: 14 }) +
      times(5, (index) =>
        place(rect(-20, -20, 40, 40, { fill: inks.paper, rx: 6, opacity: 0.5 }), {
          x: -20 + (index % 2) * 40,
          y: -60 + index * 42,
          turn: index * 20,
        }),
      ) +
      stroke('M20 -200L-10 120', inks.red, 10) +
      times(5, (index) =>
        path(
          `M0 -108q${-40 + index * 20} -60 ${-60 + index * 30} -80q${30 + index * 5} 20 ${60 - index * 30} 80z`,
          '#6f9c52',
        ),
      ),
    { x: 290, y: 440 },
  ) +
  place(
    path('M-70 -100h140l-14 280h-112z', inks.red) +
      ellipse(0, -100, 70, 14, inks.rose) +
      times(6, (index) =>
        circle(-40 + ((index * 31) % 84), -50 + ((index * 47) % 200), 9, '#e9b0a5'),
      ) +
      stroke('M30 -210L0 100', inks.gold, 9) +
      path('M-30 -170Q30 -260 110 -180z', inks.turquoise) +
      stroke('M40 -214V-120', inks.goldPale, 5),
    { x: 910, y: 440 },
  );
