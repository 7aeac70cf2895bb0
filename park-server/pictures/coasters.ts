/*
 * Draws the coasters and water rides as strings of SVG shapes, painted in the order they are
 * joined. Supports come first, then the track, then the cars, so a car hides the rail beneath it.
 * Vehicles are drawn around their own zero point and set on the track with at, which moves and
 * tilts them. Most of those places and angles are written by hand, so a changed track needs its
 * cars moved too. In all these pictures y grows downwards: a smaller y is higher up, and a
 * positive turn is clockwise.
 */
import { area, around, at, box, circle, ellipse, ink, line, repeat, through } from './draw';
import { GROUND, halo, lamp } from './scenery';

/**
 * The zero point lies just below the body, whose lower edge is at -2, so at can put it on the rail
 * and the car tilts around that point instead of its middle.
 */
const car = (colour: string) =>
  box(-26, -26, 52, 24, colour, 9) +
  box(-26, -12, 52, 8, ink.gold) +
  circle(-12, -34, 8, '#e3bd97') +
  circle(12, -34, 8, '#e3bd97') +
  line('M-12 -42l-7 -14M-12 -40l9 -15M12 -42l-6 -15M12 -40l10 -13', '#e3bd97', 5);

/**
 * Draws uprights at from, from + step and so on, stopping before to. From 900 to 1180 in steps of
 * 56 gives five, the last at 1124 and none at 1180; from 120 to 330 in steps of 52 rounds 4.04 up
 * to five, ending at 328. The step must not be zero, as the count would then be infinite.
 */
const posts = (
  from: number,
  to: number,
  step: number,
  height: (x: number) => number,
  colour: string,
) =>
  repeat(Math.ceil((to - from) / step), (index) => {
    const x = from + index * step;
    // What height returns is the y of the post's top, not a length, so a smaller result gives a
    // taller post.
    return line(`M${x} ${GROUND}V${height(x)}`, colour, 6);
  });

/** Steel: a hill, a loop and a train with its arms in the air. */
export const coaster = () => {
  // One path, stroked three times below. Its middle curves run right, climb to 690 300, fall back
  // to the left and cross the way in again, which makes the loop.
  const track =
    'M60 610C170 600 210 190 330 190C440 190 440 560 560 600C760 650 830 330 690 300C560 272 500 470 640 560C770 640 900 600 960 420C1000 300 1080 300 1160 420';
  // The post formulas are straight lines laid by hand along the curve: the first gives 583 at x =
  // 120 and about 198 at 328, near the hilltop at 190. The strokes go from wide to narrow, so the
  // dark one of 26 shows as an edge of 5.5 on both sides of the gold one of 15.
  return (
    posts(120, 330, 52, (x) => 620 - (x - 100) * 1.85, ink.moss) +
    posts(330, 470, 46, (x) => 190 + Math.max(0, x - 340) * 2.3, ink.moss) +
    posts(900, 1180, 56, (x) => (x < 1010 ? 640 - (x - 890) * 2.4 : 340), ink.moss) +
    line(track, ink.night, 26) +
    line(track, 'url(#gold)', 15) +
    line(track, ink.cream, 3, 'stroke-dasharray="3 17"') +
    at(404, 282, car(ink.red), 66) +
    at(372, 216, car(ink.red), 42) +
    at(320, 186, car(ink.red), -4) +
    halo(700, 300, 130, 0.5)
  );
};

/** Wood: crossed beams all the way to the top. */
export const woodenCoaster = () => {
  // Gives the y of the track at x. The cosine puts a crest at x = 300, about y 262, and a dip near
  // 671, about y 571. The last factor shrinks with x, so the next crest, near 1041, reaches just
  // 316 and the hills flatten to the right.
  const height = (x: number) => 430 - 190 * Math.cos((x - 300) / 118) * (1 - x / 2600);
  // Points from 0 to 1200, both included. They are joined by straight lines, so a wider step would
  // show corners on the crests.
  const xs = Array.from({ length: 61 }, (_, index) => index * 20);
  const top = through(xs.map((x) => [x, height(x)]));
  // The cars take their y from height but their turns of 26, 0 and -26 are fixed around the crest
  // at 300; a new wave needs new angles.
  return (
    repeat(31, (index) => line(`M${index * 40} ${GROUND}V${height(index * 40)}`, '#8a6239', 7)) +
    repeat(30, (index) => {
      const [x, next] = [index * 40, index * 40 + 40];
      // Stacks crossed bays of 56 from the ground up, at most eight, so bracing stops 448 above
      // GROUND. A bay that does not fit gives an empty string and leaves no trace.
      return repeat(8, (floor) => {
        const y = GROUND - floor * 56;
        // Math.max picks the lower of the two track ends, since y grows downwards, so no beam
        // rises above the track at either end. Between x = 280 and 320 that end is at about 266: a
        // bay reaching up to 274 is drawn, one reaching up to 264 is left out.
        return y - 56 > Math.max(height(x), height(next))
          ? line(
              `M${x} ${y}L${next} ${y - 56}M${x} ${y - 56}L${next} ${y}M${x} ${y - 56}h40`,
              '#6e4a2a',
              4,
            )
          : '';
      });
    }) +
    line(top, '#4b3220', 22) +
    line(top, ink.gold, 9) +
    repeat(12, (index) => halo(index * 100 + 40, height(index * 100 + 40) - 12, 34, 0.8)) +
    at(352, height(352) - 4, car(ink.blue), 26) +
    at(296, height(296) - 6, car(ink.blue), 0) +
    at(240, height(240) - 4, car(ink.blue), -26)
  );
};

/** A small train with spots that runs on leaves. */
export const ladybird = () => {
  // The spots fill two columns and two rows: odd numbers go right, the first two go up, so index 1
  // lands at 34 -56 and index 2 at -34 -20. The head is added on the right, so the leading bug
  // must be the rightmost.
  const bug = (isFirst: boolean) =>
    ellipse(0, -38, 74, 52, ink.red) +
    line('M0 -90V12', ink.night, 5) +
    repeat(4, (index) => circle(index % 2 ? 34 : -34, index < 2 ? -56 : -20, 11, ink.night)) +
    circle(-18, -88, 17, '#e3bd97') +
    circle(20, -88, 17, '#e3bd97') +
    (isFirst
      ? circle(84, -44, 36, ink.night) +
        circle(96, -54, 9, ink.cream) +
        circle(99, -53, 4, ink.night) +
        line('M98 -78q12 -30 30 -30M84 -80q2 -30 16 -42', ink.night, 6) +
        circle(128, -108, 6, ink.gold) +
        circle(100, -122, 6, ink.gold)
      : '');
  // Starts at -20 and ends at 1230, so both ends lie outside a picture 1200 wide.
  const track = 'M-20 560C200 560 260 440 470 440S760 600 980 540S1150 470 1230 470';
  return (
    repeat(7, (index) =>
      area(
        `M${index * 190 - 20} 660q60 -130 150 -20q-80 40 -150 20`,
        index % 2 ? ink.moss : ink.leaf,
      ),
    ) +
    line(track, ink.night, 26) +
    line(track, 'url(#gold)', 14) +
    at(330, 450, bug(false), -18) +
    at(500, 430, bug(false), 6) +
    at(660, 478, bug(true), 24)
  );
};

/** A tub on rails, and crystals that light the way. */
export const mineTrain = () => {
  // A crystal is one size wide and two tall, with its tip 1.5 sizes above the zero point: size 62
  // gives 62 by 124. The halo stays outside at, so it is not turned. A turn near 180 points the
  // tip down, for crystals hanging from the roof.
  const crystal = (x: number, y: number, size: number, colour: string, turn = 0) =>
    halo(x, y, size * 2.4, 0.45) +
    at(
      x,
      y,
      area(
        `M0 ${-size * 1.5}l${size * 0.5} ${size * 0.7}l${-size * 0.2} ${size * 1.3}h${-size * 0.6}l${-size * 0.2} ${-size * 1.3}z`,
        colour,
      ) +
        area(
          `M0 ${-size * 1.5}l${size * 0.5} ${size * 0.7}l${-size * 0.5} ${size * 0.2}z`,
          ink.cream,
          'opacity=".6"',
        ),
      turn,
    );
  const tub =
    area('M-80 -84h160l-20 76h-120z', ink.copper) +
    line('M-84 -84h168', ink.gold, 9) +
    circle(-38, 0, 20, ink.night) +
    circle(38, 0, 20, ink.night) +
    circle(-38, 0, 8, ink.gold) +
    circle(38, 0, 8, ink.gold) +
    repeat(7, (index) => circle(-54 + index * 18, -90 - (index % 3) * 12, 17, 'url(#gold)'));
  // The dark hollow is painted over the rock and everything else over the hollow. The sleepers are
  // one thick dashed line that follows the rail's curve 8 lower; both paths must change together.
  return (
    area('M0 800V250Q120 60 330 110Q620 -10 880 110Q1120 80 1200 270V800Z', '#2a2a25') +
    area('M190 800V430Q230 230 600 220Q980 230 1010 430V800Z', '#0c1110') +
    crystal(260, 420, 46, ink.blue, -18) +
    crystal(330, 520, 62, ink.pale, 8) +
    crystal(900, 470, 58, ink.rose, 14) +
    crystal(960, 570, 40, ink.blue, -8) +
    crystal(560, 290, 34, ink.pale, 180) +
    crystal(700, 300, 26, ink.rose, 172) +
    line(
      'M0 690C300 690 380 640 600 640S940 690 1200 690',
      '#4b3220',
      18,
      'stroke-dasharray="12 26"',
    ) +
    line('M0 682C300 682 380 632 600 632S940 682 1200 682', ink.gold, 7) +
    at(420, 640, tub, -5, 1.15) +
    at(640, 618, tub, 1, 1.15) +
    line('M760 590h44v-52', ink.bronze, 8) +
    halo(804, 530, 120) +
    box(788, 508, 32, 40, ink.glow, 5)
  );
};

/** A log at the foot of the falls. */
export const logFlume = () =>
  area('M680 150L1200 60V640L560 640Z', '#365a4c') +
  area('M760 170L960 130L800 640H520Z', ink.pale) +
  repeat(9, (index) =>
    line(
      `M${780 + index * 20} ${172 - index * 4}L${545 + index * 28} 640`,
      ink.cream,
      5,
      `opacity="${0.3 + (index % 3) * 0.25}" stroke-dasharray="40 ${14 + index * 3}"`,
    ),
  ) +
  repeat(6, (index) => line(`M${960 + index * 36} ${130 - index * 6}V${GROUND}`, '#6e4a2a', 12)) +
  repeat(14, (index) => {
    // Spray in an arc over the log's middle. With y growing downwards, angles from 190 to 346
    // degrees lie above y = 640. The distance cycles through 170, 214 and 258; the first drop
    // falls at about 303 610.
    const [x, y] = around(470, 640, 170 + (index % 3) * 44, 190 + index * 12);
    return circle(x, y, 9 + (index % 4) * 6, ink.cream, 'opacity=".85"');
  }) +
  area('M240 640Q350 420 470 610Q590 430 720 640Z', ink.cream, 'opacity=".7"') +
  at(
    470,
    600,
    box(-170, -56, 340, 74, 'url(#wood)', 36) +
      ellipse(172, -19, 24, 37, '#c69a63') +
      ellipse(172, -19, 13, 21, '#a47a49') +
      repeat(
        3,
        (index) =>
          circle(-90 + index * 78, -86, 27, '#e3bd97') +
          area(
            `M${-118 + index * 78} -92a28 28 0 0 1 56 0z`,
            [ink.red, ink.gold, ink.blue][index] ?? ink.gold,
          ) +
          line(`M${-106 + index * 78} -66l-22 -44M${-74 + index * 78} -66l22 -44`, '#e3bd97', 10),
      ),
    9,
  ) +
  lamp(120, GROUND, 170);
