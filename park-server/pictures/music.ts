/*
 * Composes scenes of music and dance by joining figures from `person` with instruments drawn in
 * the same local coordinates. `at` then places both as one group, so a player and an instrument
 * move, tilt and scale together. The indoor scenes pass their performers to `stageWith`, at a y of
 * about 576, and some add a `crowd` afterwards, in front. Paint order carries the depth: in
 * `concert` the big drum is painted again after the drummer, so that it hides whatever of the
 * player is behind it. The results are fragments that still need a frame.
 */
import { area, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { crowd, person, stageWith } from './people';
import { GROUND, halo } from './scenery';

/**
 * Built once when the module loads and reused by `orchestra` and `chamberMusic`. The zero point
 * lies where the neck meets the body, so the turn of 60 degrees used there swings the neck up to
 * the right: its tip moves from (0, -74) to about (64, -37).
 */
const violin = at(
  0,
  0,
  ellipse(0, 18, 17, 22, ink.copper) +
    ellipse(0, -14, 13, 16, ink.copper) +
    line('M0 -20V-74', ink.night, 7),
);

/** Drums in front, and a tuba that almost keeps up. */
export const parade = () =>
  ellipse(600, 680, 620, 60, '#3f5a44') +
  repeat(5, (index) => {
    const x = 170 + index * 205;
    // The rims come last because their 9-unit strokes cover the points of the lacing, which end at
    // y = -172 and y = -120.
    const drum =
      box(-44, -178, 88, 64, ink.cream, 8) +
      line('M-40 -172l20 52l20 -52l20 52l20 -52', ink.gold, 5) +
      line('M-44 -176h88M-44 -116h88', ink.red, 9);
    // Drum and tuba are both built for each marcher, and the index decides below which of them is
    // used.
    const tuba =
      circle(30, -210, 44, 'none', 'stroke="#c9ae74" stroke-width="22"') +
      area('M40 -260q40 -80 20 -130l90 20q-30 50 -60 110z', 'url(#gold)');
    // The marcher with index 4, the last of five, gets the tuba and lower arms to hold it; the
    // others get drums. If the count changes, the three tests for 4 must change too, or the tuba
    // will no longer close the row. Odd marchers stand 10 units higher and have one hand raised,
    // from 30 to 30 - 40 = -10, so that the row looks in motion.
    return at(
      x,
      GROUND + 16 - (index % 2) * 10,
      person(index, {
        coat: ink.red,
        legs: ink.cream,
        hat: ink.night,
        left: index === 4 ? [10, 20] : [-30, 30],
        right: index === 4 ? [50, 10] : [34, 30 - (index % 2) * 40],
      }) + (index === 4 ? tuba : drum),
      0,
      1.12,
    );
  }) +
  line('M60 250V640', ink.gold, 9) +
  area('M64 256q80 -40 150 0t150 0v90q-80 40 -150 0t-150 0z', ink.red) +
  area('M64 290q80 -40 150 0t150 0v20q-80 40 -150 0t-150 0z', ink.cream);

/** Eighteen musicians, six of them in view. */
export const orchestra = () =>
  stageWith(
    repeat(6, (index) =>
      at(
        270 + index * 132,
        576,
        person(index, { coat: ink.night, left: [-14, 10], right: [30, -2 + (index % 2) * 26] }) +
          area('M-20 -222L0 -190L20 -222z', ink.cream) +
          (index % 2
            ? line('M-50 -190Q20 -210 70 -250', ink.gold, 13) +
              area('M60 -276q40 10 44 44l-50 -4z', 'url(#gold)')
            : at(-22, -214, violin, 60) + line('M-60 -170L60 -216', ink.light, 4)),
        0,
        0.95,
      ),
    ),
    '#2f4a3d',
  ) + crowd(760);

/**
 * Joined to the singer inside one `at` call, so it takes on the singer's scale of 1.15: the stand
 * of 214 units comes out about 246 high.
 */
const microphone = line('M60 0V-214', ink.light, 6) + circle(60, -222, 13, ink.light);

/** A voice, a guitar, a drum, and lights. */
export const concert = () =>
  stageWith(
    at(
      600,
      576,
      person(1, {
        coat: ink.gold,
        skirt: true,
        hair: '#2a1d15',
        left: [-80, -60],
        right: [56, 0],
      }) + microphone,
      0,
      1.15,
    ) +
      at(
        370,
        576,
        person(0, { coat: ink.blue, left: [-10, 76], right: [80, 10] }) +
          at(
            10,
            -120,
            ellipse(-16, 10, 48, 36, ink.copper) +
              ellipse(26, -6, 32, 27, ink.copper) +
              line('M30 -10L130 -56', ink.night, 12) +
              circle(4, 2, 12, ink.night),
            -8,
          ),
      ) +
      at(
        840,
        576,
        circle(0, -64, 64, ink.red) +
          circle(0, -64, 50, ink.cream) +
          ellipse(-90, -120, 42, 11, 'url(#gold)') +
          line('M-90 -120V0M94 -140V0', ink.light, 5) +
          ellipse(94, -140, 42, 11, 'url(#gold)') +
          at(0, -80, person(2, { coat: ink.moss, left: [-80, 30], right: [76, -20] }), 0, 0.86) +
          circle(0, -64, 64, ink.red) +
          circle(0, -64, 50, ink.cream),
      ),
    '#1f2f36',
  ) + crowd(750);

/** One quartet and no hurry home. */
export const jazz = () =>
  stageWith(
    at(
      330,
      576,
      person(2, { coat: ink.night, hat: ink.brown, left: [30, 0], right: [50, 40] }) +
        line('M20 -206L60 -120Q70 -60 110 -70Q140 -80 130 -130', 'url(#gold)', 20) +
        area('M112 -120h44l12 -44h-66z', 'url(#gold)'),
      0,
      1.05,
    ) +
      at(
        520,
        576,
        person(0, { coat: '#5c2f2a', left: [60, 10], right: [70, 80] }) +
          at(
            74,
            0,
            ellipse(0, -70, 54, 66, ink.copper) +
              ellipse(0, -150, 40, 44, ink.copper) +
              line('M0 -160V-330', ink.night, 11) +
              line('M-4 -280V-30M4 -280V-30', ink.light, 2),
          ),
      ) +
      at(
        820,
        576,
        area('M-130 0V-150H100Q150 -150 150 -100V0h-24v-70H-106V0z', ink.night) +
          box(-130, -150, 30, 20, ink.cream) +
          repeat(12, (index) => box(-126 + index * 14, -146, 12, 18, ink.cream)) +
          area('M-100 -160L60 -290L130 -230L110 -160z', '#1d1713') +
          at(-170, -10, person(1, { coat: ink.moss, right: [74, 60], left: [60, 76] }), 0, 0.95),
      ),
    '#2b1e26',
  ) + halo(600, 330, 420, 0.35);

/** A swan on one toe. */
export const ballet = () => {
  // The zero point is the toe of the standing leg, so `at` sets the dancer down by that toe,
  // whatever the scale. The other leg is raised to the right. The skirt follows the legs and
  // covers where they meet, and the hair follows the head.
  const dancer = (coat: string) =>
    line('M0 0V-120', '#f0d2b4', 13) +
    line('M4 -120L96 -176', '#f0d2b4', 13) +
    ellipse(0, -136, 92, 24, coat) +
    ellipse(0, -146, 76, 18, ink.cream, 'opacity=".6"') +
    area('M-18 -140Q-26 -216 0 -220Q26 -216 18 -140z', coat) +
    line('M-16 -206Q-70 -230 -64 -300M16 -206Q66 -226 62 -300', '#f0d2b4', 11) +
    circle(0, -250, 21, '#f0d2b4') +
    circle(0, -274, 12, ink.brown) +
    area('M-21 -252a21 21 0 0 1 42 0q-20 -10 -42 0z', ink.brown);
  // The pairs mirror each other around x = 600: 400 and 290 on the left, 800 and 910 on the right.
  // The scale '-0.8 0.8' is a string because it holds two factors, and the negative one flips the
  // figure, so the raised legs on both sides point to the middle.
  return (
    stageWith(
      circle(600, 270, 120, ink.cream, 'opacity=".85"') +
        halo(600, 270, 320, 0.7) +
        at(600, 576, dancer(ink.cream), 0, 1.25) +
        repeat(2, (side) =>
          repeat(2, (index) =>
            at(
              side ? 800 + index * 110 : 400 - index * 110,
              574,
              dancer(ink.pale),
              0,
              side ? '-0.8 0.8' : 0.8,
            ),
          ),
        ),
      '#23424a',
    ) + crowd(760)
  );
};

/** Strings and a piano. */
export const chamberMusic = () =>
  stageWith(
    at(
      560,
      576,
      area('M-20 0V-130Q-30 -230 120 -226Q250 -224 270 -130V0h-22v-96H4V0z', ink.night) +
        area('M0 -226Q60 -340 230 -330L262 -170Q180 -240 0 -226z', '#1d1713') +
        repeat(10, (index) => box(-16 + index * 12, -140, 10, 18, ink.cream)),
    ) +
      at(480, 576, person(3, { coat: ink.moss, right: [56, 70], left: [44, 84] }), 0, 0.95) +
      at(
        300,
        576,
        person(0, { coat: ink.night, skirt: true, left: [-16, 6], right: [50, -16] }) +
          at(-26, -216, violin, 60) +
          line('M-60 -166L66 -220', ink.light, 4),
      ) +
      at(
        890,
        576,
        person(1, { coat: '#5c2f2a', left: [30, 10], right: [66, 90] }) +
          at(
            54,
            -20,
            ellipse(0, -50, 42, 52, ink.copper) +
              ellipse(0, -110, 31, 34, ink.copper) +
              line('M0 -116V-250', ink.night, 9),
          ) +
          line('M20 -80L120 -100', ink.light, 4),
      ),
    '#4b3a26',
  ) + halo(600, 180, 300, 0.4);

/** Couples on the floor of the bandstand. */
export const dance = () =>
  ellipse(600, 690, 600, 90, '#54543f') +
  halo(600, 560, 520, 0.4) +
  repeat(4, (index) => {
    // Each row holds x, y and size, and couples further down are drawn larger, as if nearer. The
    // assertion tells the compiler that the row exists, so the table needs as many rows as
    // `repeat` has turns: a fifth couple would fail here on destructuring undefined.
    const [x, y, size] = [
      [250, 670, 1],
      [520, 720, 1.15],
      [800, 660, 1],
      [1010, 710, 1.1],
    ][index] as [number, number, number];
    // The partner is nested in the same group, 66 units to the right, so the pair leans as one, by
    // 4 degrees one way or the other. Using `index + 1` and `index` gives the two dancers
    // different person numbers.
    return at(
      x,
      y,
      person(index + 1, { coat: ink.night, left: [-70, -16], right: [60, 40] }) +
        at(
          66,
          0,
          person(index, {
            coat: [ink.red, ink.gold, ink.blue, ink.rose][index],
            skirt: true,
            hair: ink.copper,
            left: [-54, 20],
            right: [60, -30],
          }),
        ),
      index % 2 ? 4 : -4,
      size,
    );
  });
