/*
 * Draws the rides that turn, as SVG fragments for a frame to wrap. Parts that repeat around a hub
 * get their positions from `around`, in angle steps that together fill the circle, while horses,
 * cups and butterflies are templates drawn about their own zero point and placed by `at`. Later
 * shapes cover earlier ones, so supports come early and whatever is nearest comes late. Several
 * rides measure their feet from `GROUND` but have hubs at fixed heights, so a change to `GROUND`
 * stretches the legs and does not move the ride.
 */
import { area, around, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { GROUND, halo, lamp } from './scenery';

const colours = [ink.red, ink.gold, ink.blue, ink.cream];
/**
 * The remainder lets any index from zero up cycle through the four paints: `colour(5)` is
 * `colours[1]`, gold.
 */
const colour = (index: number) => colours[index % colours.length] ?? ink.gold;

const face = (x: number, y: number, r = 10) => circle(x, y, r, '#e3bd97');

/**
 * The pole is painted first, so the body hides its middle and the horse seems threaded on it.
 * `coat` colours the body and legs; mane, tail and saddle stay the same for each horse.
 */
const horse = (coat: string) =>
  line('M0 -190V120', 'url(#gold)', 7) +
  area(
    'M-62 -8q-4 -44 40 -44h34q14 -34 42 -52l10 12q22 18 16 34l-22 -4q-14 30 -22 54q-4 22 -20 28h-50q-26 0 -28 -28z',
    coat,
  ) +
  line('M-42 16l-30 34l10 26M-26 20l-8 40M22 18l34 20l-6 30M36 10l40 8l8 26', coat, 11) +
  line('M-60 -14q-34 6 -30 54', ink.bronze, 11) +
  line('M36 -94q-22 22 -28 48', ink.bronze, 10) +
  area('M-30 -54h44l-4 26h-36z', ink.red) +
  circle(66, -78, 3.5, ink.night);

/** Horses under a striped roof. */
export const carousel = () =>
  halo(600, 420, 460, 0.5) +
  ellipse(600, 640, 400, 46, ink.night) +
  ellipse(600, 622, 390, 42, 'url(#gold)') +
  ellipse(600, 616, 376, 36, '#5c2f2a') +
  box(540, 300, 120, 316, '#2f5646') +
  repeat(3, (index) => box(552 + index * 34, 330, 26, 250, ink.gold, 12, 'opacity=".55"')) +
  at(330, 520, horse(ink.cream), 0, 1.05) +
  at(850, 500, horse(ink.pale), 0, 1.05) +
  at(580, 555, horse('#f1e3c4'), 0, 1.2) +
  repeat(10, (index) => {
    // Ten panels of 80 run from x = 200 to 1000, the length of the gold bar below them, and meet
    // at (600, 120). `next` is the panel's right edge, needed for the lamp at its middle: the
    // first hangs at (200 + 280) / 2 = 240.
    const [x, next] = [200 + index * 80, 280 + index * 80];
    return (
      area(`M600 120L${x} 300q40 34 80 0Z`, index % 2 ? ink.red : ink.cream) +
      circle((x + next) / 2, 322, 9, ink.glow) +
      halo((x + next) / 2, 322, 26)
    );
  }) +
  line('M200 300h800', 'url(#gold)', 12) +
  circle(600, 112, 16, 'url(#gold)') +
  area('M600 46l52 18l-52 18z', ink.red) +
  line('M600 40v70', ink.gold, 5);

/** A wheel of lights with gondolas. */
export const ferrisWheel = () => {
  // Spokes, rims, lamps and gondolas follow from these three numbers, but the feet at 440 and 760
  // and the crossbar are fixed, so moving x means moving those as well.
  const [x, y, r] = [600, 350, 270];
  return (
    halo(x, y, 420, 0.4) +
    line(
      `M${x} ${y}L440 ${GROUND}M${x} ${y}L760 ${GROUND}M490 ${GROUND - 110}h220`,
      ink.bronze,
      16,
    ) +
    repeat(16, (index) => {
      const [px, py] = around(x, y, r, index * 22.5);
      return line(`M${x} ${y}L${px} ${py}`, ink.gold, 4);
    }) +
    circle(x, y, r, 'none', `stroke="${ink.light}" stroke-width="9"`) +
    circle(x, y, r * 0.82, 'none', `stroke="${ink.gold}" stroke-width="5"`) +
    repeat(48, (index) => {
      // 48 lamps at 7.5 degrees fill the circle. Each third one glows, that is one per 22.5
      // degrees, so the halos fall on the ends of the spokes.
      const [px, py] = around(x, y, r, index * 7.5);
      return circle(px, py, 5, ink.glow) + (index % 3 === 0 ? halo(px, py, 26) : '');
    }) +
    repeat(16, (index) => {
      // The offset of 11 degrees is about half a step, which hangs the gondolas between the
      // spokes. Just their position follows the wheel; they are not turned, so they stay upright
      // even at the top.
      const [px, py] = around(x, y, r + 4, index * 22.5 + 11);
      return (
        line(`M${px} ${py}v12`, ink.light, 4) +
        area(`M${px - 24} ${py + 12}h48l-6 34q-18 10 -36 0z`, colour(index)) +
        area(`M${px - 26} ${py + 14}q26 -28 52 0z`, ink.night)
      );
    }) +
    circle(x, y, 34, 'url(#gold)') +
    circle(x, y, 16, ink.red)
  );
};

/** Seats that fly on long chains. */
export const swings = () =>
  halo(600, 210, 330, 0.55) +
  area(`M566 ${GROUND}L580 210h40L634 ${GROUND}z`, '#2f5646') +
  repeat(7, (index) =>
    line(`M${568 + index * 1.6} ${620 - index * 56}h${64 - index * 3.2}`, ink.gold, 6),
  ) +
  repeat(10, (index) => {
    // Runs from -62 to about 62 over the ten seats, and gives each seat its place as well as its
    // tilt.
    const turn = -62 + index * 13.8;
    // The outermost chains start about 18 units lower than the middle ones, which follows the
    // curve of the roof's edge. The roof is painted later and covers their upper ends.
    const [x, y] = [600 + turn * 4.1, 206 + Math.abs(turn) * 0.3];
    // The chains hang from the zero point, so the turn swings a seat around its fixing. The
    // negative factor sends it outwards: the leftmost, at -62, turns by about 48 degrees and flies
    // to the left.
    return at(
      x,
      y,
      line('M-8 0V210M8 0V210', ink.light, 2.5) +
        line('M-20 212h40v-26', ink.gold, 8) +
        area('M-15 212q0 -56 15 -56t15 56z', colour(index)) +
        face(0, 142, 14) +
        line('M-10 214l-8 40M10 214l2 42', ink.night, 9),
      turn * -0.78,
    );
  }) +
  area('M300 214Q600 60 900 214Q600 268 300 214z', ink.red) +
  repeat(9, (index) =>
    area(
      `M600 100L${330 + index * 60} ${222 + 12 * Math.sin((index / 8) * Math.PI)}h30z`,
      ink.cream,
      'opacity=".9"',
    ),
  ) +
  repeat(13, (index) =>
    circle(312 + index * 48, 218 + 22 * Math.sin((index / 12) * Math.PI), 7, ink.glow),
  ) +
  circle(600, 92, 18, 'url(#gold)');

/** Cups on saucers. */
export const teacups = () => {
  // The order seats the guests inside: first the cup and its dark opening, then the heads, then a
  // strip in the cup's own paint that covers them from the front rim down.
  const cup = (paint: string, dot: string) =>
    ellipse(0, 74, 190, 34, ink.night, 'opacity=".5"') +
    ellipse(0, 60, 176, 34, 'url(#gold)') +
    ellipse(0, 54, 160, 27, ink.cream) +
    line('M112 -54q86 -14 66 44q-18 44 -84 40', paint, 20) +
    area('M-126 -92Q-118 60 -50 62H50Q118 60 126 -92z', paint) +
    ellipse(0, -92, 126, 30, ink.cream) +
    ellipse(0, -90, 112, 23, '#5c2f2a') +
    circle(-44, -116, 27, '#e3bd97') +
    area('M-72 -118a28 28 0 0 1 56 0z', ink.copper) +
    circle(40, -112, 24, '#e3bd97') +
    area('M15 -114a25 25 0 0 1 50 0z', ink.gold) +
    area('M-126 -92q126 62 252 0l-3 26q-124 58 -246 0z', paint) +
    repeat(5, (index) => {
      // The five flowers follow the curve of the cup: the middle one sits at y = -8, the outermost
      // at -8 - 2 × 7 = -22. Five petals at 72 degrees surround each centre.
      const x = -80 + index * 40;
      return (
        repeat(5, (leaf) =>
          circle(...around(x, -8 + Math.abs(index - 2) * -7, 10, leaf * 72), 7, dot),
        ) + circle(x, -8 + Math.abs(index - 2) * -7, 6, ink.glow)
      );
    });
  // The red cup is the largest and lowest and is painted last, so it stands in front.
  return (
    ellipse(600, 660, 560, 80, '#3f5a44') +
    at(320, 500, cup(ink.blue, ink.cream), -4, 0.85) +
    at(890, 496, cup('#e8dcb8', ink.red), 5, 0.85) +
    at(606, 588, cup(ink.red, ink.cream), 0, 1.08)
  );
};

/** Four arms in the air, with cars like comets. */
export const comet = () =>
  area(`M520 ${GROUND}l50 -250h60l50 250z`, '#2f5646') +
  repeat(6, (index) =>
    line(`M${532 + index * 9} ${628 - index * 44}h${136 - index * 18}`, ink.gold, 5),
  ) +
  repeat(4, (index) => {
    const [x, y] = around(600, 330, 270, index * 90 + 28);
    // The trail begins 46 degrees behind the arm, from -18 to 28. The radius of 270 in the arc has
    // to equal the one in both `around` calls, or the glow will leave the circle on which the cars
    // fly.
    const trail = around(600, 330, 270, index * 90 - 18);
    return (
      line(`M600 330L${x} ${y}`, 'url(#gold)', 22) +
      line(`M${trail[0]} ${trail[1]}A270 270 0 0 1 ${x} ${y}`, ink.glow, 30, 'opacity=".25"') +
      halo(x, y, 110, 0.8) +
      at(
        x,
        y,
        repeat(4, (seat) =>
          at(0, 0, box(22, -22, 62, 44, colour(index + seat), 20) + face(66, 0, 11), seat * 90),
        ) + circle(0, 0, 24, ink.cream),
        index * 30,
      )
    );
  }) +
  circle(600, 330, 52, ink.red) +
  area('M600 290l11 28l30 2l-23 19l8 29l-26 -16l-26 16l8 -29l-23 -19l30 -2z', ink.glow);

/** An octopus that carries its guests. */
export const octopus = () =>
  repeat(8, (index) => {
    // The first four arms go left and the last four right; `step` counts outwards from the body on
    // either side.
    const side = index < 4 ? -1 : 1;
    const step = index % 4;
    // Every second arm is raised by 130, so neighbours alternate. Index 5 gives side 1 and step 1,
    // hence x = 600 + 275 = 875 and y = 500 - 130 + 20 = 390.
    const [x, y] = [600 + side * (170 + step * 105), 500 - (step % 2) * 130 + step * 20];
    // The same curve is painted twice, first as the thick arm, thinner with each step outwards,
    // then as short pale dashes along it, so both path strings must change together. The body is
    // painted after the arms and hides where they begin.
    return (
      line(
        `M${600 + side * 50} 470Q${600 + side * (100 + step * 60)} ${640 - step * 10} ${x} ${y}`,
        ink.blue,
        34 - step * 3,
      ) +
      line(
        `M${600 + side * 50} 470Q${600 + side * (100 + step * 60)} ${640 - step * 10} ${x} ${y}`,
        ink.pale,
        6,
        'stroke-dasharray="2 26"',
      ) +
      area(`M${x - 52} ${y - 30}h104l-12 46q-40 18 -80 0z`, colour(index)) +
      face(x - 18, y - 42, 16) +
      face(x + 20, y - 40, 15)
    );
  }) +
  ellipse(600, 360, 150, 170, ink.blue) +
  ellipse(560, 300, 60, 70, ink.pale, 'opacity=".35"') +
  circle(548, 386, 30, ink.cream) +
  circle(652, 386, 30, ink.cream) +
  circle(556, 392, 14, ink.night) +
  circle(644, 392, 14, ink.night) +
  line('M560 446q40 36 80 0', ink.night, 9) +
  area('M500 236q100 -60 200 0l-14 -92h-172z', ink.night) +
  line('M506 218q94 -48 188 0', ink.red, 18) +
  lamp(90, GROUND, 160) +
  lamp(1110, GROUND, 160);

/** Wings and two seats beneath them. */
export const butterfly = () => {
  // The two wings are separate paths with mirrored x values, so a change to one needs the same
  // change in the other. The mast comes first and disappears behind the wings and the body.
  const one = (paint: string, spot: string) =>
    line('M0 20V400', ink.bronze, 9) +
    area('M0 0Q-150 -190 -220 -100Q-250 -10 -20 20Q-170 50 -150 120Q-90 170 0 40z', paint) +
    area('M0 0Q150 -190 220 -100Q250 -10 20 20Q170 50 150 120Q90 170 0 40z', paint) +
    repeat(
      2,
      (side) =>
        circle(side ? 140 : -140, -74, 30, spot) +
        circle(side ? 96 : -96, 78, 22, spot) +
        circle(side ? 140 : -140, -74, 13, ink.cream),
    ) +
    ellipse(0, 10, 20, 72, ink.night) +
    line('M-6 -58q-10 -44 -40 -52M6 -58q10 -44 40 -52', ink.night, 6) +
    area('M-50 66h100l-14 56q-36 14 -72 0z', ink.copper) +
    face(-20, 52, 17) +
    face(22, 56, 14);
  return (
    at(300, 330, one(ink.blue, ink.gold), -8, 0.82) +
    at(900, 300, one(ink.rose, ink.red), 9, 0.82) +
    at(600, 380, one('#d7b668', ink.red), 0, 1.05)
  );
};
