/*
 * Draws the menu's drinks as strings of SVG shapes, each with something to eat or another drink
 * beside it. Cups and glasses are drawn around their own zero point and then placed with at, so
 * the parts inside them use small numbers on both sides of zero. Crumbs, bubbles and sprinkles
 * look scattered but come from multiplying the index and taking a remainder, which gives the same
 * picture at every call. Liquids, foam and highlights are painted after the vessel they belong to
 * and would vanish behind it if moved forward.
 */
import { area, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { steam } from './garnish';

/**
 * Here drink is a fill colour, while foam is a finished piece of SVG in the cup's own coordinates,
 * painted last so that it can rise above the rim. The handle comes before the bowl, which covers
 * its ends. The drink's ellipse is 16 narrower than the rim's on both sides, and that difference
 * is the visible edge of the cup.
 */
const cup = (drink: string, foam: string) =>
  ellipse(0, 200, 270, 40, 'url(#gold)') +
  ellipse(0, 190, 250, 33, ink.cream) +
  line('M170 0q120 -10 96 70q-24 60 -120 50', ink.cream, 28) +
  area('M-190 -60Q-180 180 -70 190H70Q180 180 190 -60z', ink.cream) +
  area('M-186 -20Q0 40 186 -20l-4 26Q0 66 -182 6z', ink.red) +
  ellipse(0, -60, 190, 46, '#e3d9ba') +
  ellipse(0, -58, 174, 38, drink) +
  foam;

/**
 * The crumbs step by 37 and 53 within 120. Neither shares a factor with 120, so no two crumbs have
 * the same x or the same y; index 3 gives 51 -21. The square they fill, from -60 to 59, has its
 * corners about 85 from the middle and stays inside the bun's radius of 96.
 */
export const coffee = () =>
  at(
    540,
    440,
    cup(
      '#5b3219',
      ellipse(0, -58, 120, 25, '#c9925a') +
        area('M0 -40Q-60 -60 -30 -74Q-6 -80 0 -66Q6 -80 30 -74Q60 -60 0 -40z', ink.cream),
    ),
  ) +
  steam(540, 330) +
  at(
    930,
    560,
    circle(0, 0, 96, '#b97a3f') +
      line('M0 0a22 22 0 0 1 40 10a46 46 0 0 1 -84 14a72 72 0 0 1 110 -60', '#7d4a22', 14) +
      repeat(12, (index) =>
        circle(-60 + ((index * 37) % 120), -60 + ((index * 53) % 120), 6, ink.cream),
      ),
  );

/**
 * The cream is three circles standing above the rim, with the sprinkles added after them: index 5
 * gives -35 -145. The four squares of chocolate count along a row first, so index 3 is column 1,
 * row 1, at 196 576, and the lighter inner box must use the same column and row as the outer one.
 */
export const chocolate = () =>
  at(
    560,
    440,
    cup(
      '#4a2616',
      circle(-60, -84, 56, ink.cream) +
        circle(50, -88, 62, ink.cream) +
        circle(-4, -126, 56, ink.cream) +
        repeat(14, (index) =>
          line(`M${-80 + ((index * 43) % 170)} ${-150 + ((index * 29) % 70)}l10 5`, '#5b3219', 6),
        ),
    ),
  ) +
  at(
    950,
    520,
    box(-90, -40, 180, 130, ink.red, 8) +
      line('M0 -40V90M-90 20H90', ink.gold, 14) +
      repeat(
        3,
        (index) =>
          circle(-52 + index * 52, -56, 30, '#4a2616') +
          line(`M${-70 + index * 52} -62q18 -16 36 0`, '#a5683c', 6),
      ),
  ) +
  repeat(
    4,
    (index) =>
      box(130 + (index % 2) * 66, 520 + Math.floor(index / 2) * 56, 60, 50, '#5b3219', 6) +
      box(140 + (index % 2) * 66, 528 + Math.floor(index / 2) * 56, 40, 34, '#70421f', 4),
  );

/**
 * The zero point is inside the glass, so a tilt swings top and foot in opposite directions. The
 * bubbles keep to x from -50 to 53, within the narrow foot, which is 80 wide on each side of the
 * middle; index 4 gives 34 -56.
 */
const glass = (x: number, tilt = 0) =>
  at(
    x,
    400,
    area('M-96 -180h192l-16 400h-160z', '#dfa63f', 'opacity=".95"') +
      area('M-96 -180h192l-3 70h-186z', ink.cream) +
      repeat(5, (index) => circle(-80 + index * 40, -188, 34, ink.cream)) +
      repeat(9, (index) =>
        circle(-50 + ((index * 47) % 104), -60 + ((index * 61) % 240), 6, '#f7dd9c'),
      ) +
      line('M-70 -90l12 280', ink.cream, 11, 'opacity=".45"') +
      line('M92 -100q110 0 96 120q-14 90 -110 90', ink.pale, 22, 'opacity=".7"'),
    tilt,
  );

/**
 * The turns of -3 and 3 lean the two tops away from each other. The pretzel is a single stroke
 * crossing itself, and its salt is scattered like the coffee's crumbs, with remainders of 140 and
 * 130: index 4 falls at -52 14.
 */
export const beer = () =>
  glass(440, -3) +
  glass(720, 3) +
  at(
    990,
    540,
    line(
      'M-70 60Q-130 -70 -40 -80Q30 -70 0 20Q-30 80 40 80Q120 60 90 -30Q60 -90 -6 -40Q-60 10 -80 70',
      '#b97a3f',
      30,
    ) +
      repeat(9, (index) =>
        circle(-60 + ((index * 37) % 140), -60 + ((index * 51) % 130), 5, ink.cream),
      ),
  );

export const wine = () => {
  // The bowl is mostly transparent and painted first; the drink then repeats its lower curve
  // slightly inside. The pale ellipse at -70 lies exactly on the drink's flat top, so both must
  // move together for another filling level.
  const wineGlass = (x: number, drink: string) =>
    at(
      x,
      360,
      area('M-100 -170Q-116 60 0 80Q116 60 100 -170z', ink.pale, 'opacity=".35"') +
        area('M-104 -70Q-100 56 0 66Q100 56 104 -70z', drink) +
        ellipse(0, -70, 104, 16, ink.cream, 'opacity=".25"') +
        line('M0 80V250', ink.pale, 13) +
        ellipse(0, 258, 92, 15, ink.pale) +
        line('M-74 -130Q-84 -20 -50 20', ink.cream, 9, 'opacity=".5"'),
    );
  // The grapes lie in rows of four, four and one, growing upwards by 26. The double minus adds 14
  // to x for each row, about half the step of 30, so a grape rests between two below: index 5 is
  // at 1044 574 and index 8 at 1028 548.
  return (
    area('M250 100h56v110q50 40 50 110v300H200V320q0 -70 50 -110z', '#1f3b2d') +
    box(246, 78, 64, 80, ink.red, 8) +
    box(212, 380, 132, 130, ink.cream, 4) +
    circle(278, 430, 28, ink.gold) +
    line('M236 484h84', ink.bronze, 5) +
    wineGlass(540, '#7c2436') +
    wineGlass(790, '#dfc169') +
    area('M900 616V540l170 -40v116z', '#eebc4e') +
    circle(950, 580, 12, '#d39a2f') +
    circle(1010, 560, 17, '#d39a2f') +
    repeat(9, (index) =>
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
 * The two colours of the drink meet without a step because x = 110 at y = -40 is where the side of
 * the larger triangle passes. The lemon's spokes turn by 0.785, about an eighth of a circle in
 * radians, which Math.cos and Math.sin expect, and their length of 38 stays inside the inner disc
 * of 43. On the second drink, each leaf's two curves cancel out and return to the start: the
 * middle one goes up 80 and back down 80.
 */
export const cocktail = () =>
  at(
    600,
    320,
    area('M-210 -150H210L0 90z', ink.pale, 'opacity=".4"') +
      area('M-160 -96H160L0 84z', '#d98f83') +
      area('M-160 -96H160L110 -40H-110z', '#e9b56f') +
      line('M0 88V300', ink.pale, 15) +
      ellipse(0, 310, 120, 18, ink.pale) +
      line('M-210 -150H210', ink.cream, 6) +
      line('M-70 -220L40 40', ink.gold, 8) +
      circle(-52, -178, 27, '#c4392f') +
      circle(170, -160, 54, '#e9c75a') +
      circle(170, -160, 43, '#fbf0c0') +
      repeat(8, (index) =>
        line(
          `M170 -160l${38 * Math.cos(index * 0.785)} ${38 * Math.sin(index * 0.785)}`,
          '#e9c75a',
          4,
        ),
      ) +
      circle(-30, -60, 24, ink.cream, 'opacity=".35"') +
      circle(40, -50, 28, ink.cream, 'opacity=".3"'),
  ) +
  at(
    290,
    440,
    box(-56, -110, 112, 290, '#8fb0a0', 14) +
      repeat(5, (index) =>
        at(
          -20 + (index % 2) * 40,
          -60 + index * 42,
          box(-20, -20, 40, 40, ink.cream, 6, 'opacity=".5"'),
          index * 20,
        ),
      ) +
      line('M20 -200L-10 120', ink.red, 10) +
      repeat(5, (index) =>
        area(
          `M0 -108q${-40 + index * 20} -60 ${-60 + index * 30} -80q${30 + index * 5} 20 ${60 - index * 30} 80z`,
          '#6f9c52',
        ),
      ),
  ) +
  at(
    910,
    440,
    area('M-70 -100h140l-14 280h-112z', '#b4574d') +
      ellipse(0, -100, 70, 14, '#d98f83') +
      repeat(6, (index) =>
        circle(-40 + ((index * 31) % 84), -50 + ((index * 47) % 200), 9, '#e9b0a5'),
      ) +
      line('M30 -210L0 100', ink.gold, 9) +
      area('M-30 -170Q30 -260 110 -180z', ink.blue) +
      line('M40 -214V-120', ink.light, 5),
  );
