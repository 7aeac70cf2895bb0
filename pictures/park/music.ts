/*
 * Draws musicians and dancers as SVG markup, mostly by giving `person` a pose and adding an
 * instrument in the same coordinates, so that one `place` moves and scales both. The feet are at
 * (0, 0) and hands are given relative to the shoulders at y -206, so an instrument has to fit
 * those hand positions. Stage scenes pass the performers to `stageWith`, whose floor begins at y
 * 576, which is why most stand at that height. A crowd or a glow is added after the stage to lie
 * in front of it.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';
import { crowd, person, stageWith } from './people';
import { GROUND, halo } from './scenery';

/**
 * Drawn around its own middle with the neck upwards, so that `orchestra` and `chamberMusic` can
 * turn it by 60 degrees and put it near the player's shoulder. In the orchestra the players with
 * an even index get it, and the bow is added after it to cross the strings.
 */
const violin = place(
  ellipse(0, 18, 17, 22, inks.copper) +
    ellipse(0, -14, 13, 16, inks.copper) +
    stroke('M0 -20V-74', inks.night, 7),
  {},
);

/** Drums in front and a tuba behind. */
export const parade = () =>
  ellipse(600, 680, 620, 60, '#3f5a44') +
  times(5, (index) => {
    // Five marchers stand 205 apart, from x 170 to x 990. Odd ones stand 10 higher.
    const x = 170 + index * 205;
    // The upper rim lies at y -176, exactly where a hand at height 30 ends up (-206 + 30). Odd
    // drummers lift the right hand by 40 to -216, as if about to strike.
    const drum =
      rect(-44, -178, 88, 64, { fill: inks.paper, rx: 8 }) +
      stroke('M-40 -172l20 52l20 -52l20 52l20 -52', inks.gold, 5) +
      stroke('M-44 -176h88M-44 -116h88', inks.red, 9);
    // The ring is centred at (30, -210). The hands of the player end at (10, -186) and (50, -196),
    // on both sides of that centre, so a moved ring needs new hand positions.
    const tuba =
      circle(30, -210, 44, { fill: 'none', stroke: '#c9ae74', strokeWidth: 22 }) +
      path('M40 -260q40 -80 20 -130l90 20q-30 50 -60 110z', paints.gold);
    // Only the last marcher, index 4, carries the tuba and holds the hands differently; both
    // conditions have to name the same index. The instrument follows the person in the string and
    // so lies in front of the coat.
    return place(
      person(index, {
        coat: inks.red,
        legs: inks.paper,
        hat: inks.night,
        left: index === 4 ? [10, 20] : [-30, 30],
        right: index === 4 ? [50, 10] : [34, 30 - (index % 2) * 40],
      }) + (index === 4 ? tuba : drum),
      { x, y: GROUND + 16 - (index % 2) * 10, scale: 1.12 },
    );
  }) +
  stroke('M60 250V640', inks.gold, 9) +
  path('M64 256q80 -40 150 0t150 0v90q-80 40 -150 0t-150 0z', inks.red) +
  path('M64 290q80 -40 150 0t150 0v20q-80 40 -150 0t-150 0z', inks.paper);

/** Six of the musicians are visible. */
export const orchestra = () =>
  stageWith(
    times(6, (index) =>
      place(
        person(index, { coat: inks.night, left: [-14, 10], right: [30, -2 + (index % 2) * 26] }) +
          path('M-20 -222L0 -190L20 -222z', inks.paper) +
          (index % 2
            ? stroke('M-50 -190Q20 -210 70 -250', inks.gold, 13) +
              path('M60 -276q40 10 44 44l-50 -4z', paints.gold)
            : place(violin, { x: -22, y: -214, turn: 60 }) +
              stroke('M-60 -170L60 -216', inks.goldPale, 4)),
        { x: 270 + index * 132, y: 576, scale: 0.95 },
      ),
    ),
    '#2f4a3d',
  ) + crowd(760);

/**
 * Stands at x 60 beside a person whose feet are at (0, 0). The singer in `concert` reaches out to
 * (56, -206), which puts the hand on the stand just below the head of the microphone.
 */
const microphone = stroke('M60 0V-214', inks.goldPale, 6) + circle(60, -222, 13, inks.goldPale);

/** A singer, a guitar, drums and spotlights. */
export const concert = () =>
  stageWith(
    place(
      person(1, {
        coat: inks.gold,
        skirt: true,
        hair: '#2a1d15',
        left: [-80, -60],
        right: [56, 0],
      }) + microphone,
      { x: 600, y: 576, scale: 1.15 },
    ) +
      place(
        person(0, { coat: inks.turquoise, left: [-10, 76], right: [80, 10] }) +
          place(
            ellipse(-16, 10, 48, 36, inks.copper) +
              ellipse(26, -6, 32, 27, inks.copper) +
              stroke('M30 -10L130 -56', inks.night, 12) +
              circle(4, 2, 12, inks.night),
            { x: 10, y: -120, turn: -8 },
          ),
        { x: 370, y: 576 },
      ) +
      place(
        circle(0, -64, 64, inks.red) +
          circle(0, -64, 50, inks.paper) +
          ellipse(-90, -120, 42, 11, paints.gold) +
          stroke('M-90 -120V0M94 -140V0', inks.goldPale, 5) +
          ellipse(94, -140, 42, 11, paints.gold) +
          place(person(2, { coat: inks.moss, left: [-80, 30], right: [76, -20] }), {
            y: -80,
            scale: 0.86,
          }) +
          circle(0, -64, 64, inks.red) +
          circle(0, -64, 50, inks.paper),
        { x: 840, y: 576 },
      ),
    '#1f2f36',
  ) + crowd(750);

/**
 * Three players share the stage: one with a curved horn, one with a bass and one at a piano. The
 * pianist is placed inside the piano's own group and therefore moves with it. The pose fits the
 * keys: the right hand [74, 60] is at (74, -146), and after the scale of 0.95 and the shift by
 * (-170, -10) it lands at about (-100, -149), at the top edge of the keys, which start at x -126.
 * The glow comes last and tints the whole stage.
 */
export const jazz = () =>
  stageWith(
    place(
      person(2, { coat: inks.night, hat: inks.brown, left: [30, 0], right: [50, 40] }) +
        stroke('M20 -206L60 -120Q70 -60 110 -70Q140 -80 130 -130', paints.gold, 20) +
        path('M112 -120h44l12 -44h-66z', paints.gold),
      { x: 330, y: 576, scale: 1.05 },
    ) +
      place(
        person(0, { coat: '#5c2f2a', left: [60, 10], right: [70, 80] }) +
          place(
            ellipse(0, -70, 54, 66, inks.copper) +
              ellipse(0, -150, 40, 44, inks.copper) +
              stroke('M0 -160V-330', inks.night, 11) +
              stroke('M-4 -280V-30M4 -280V-30', inks.goldPale, 2),
            { x: 74 },
          ),
        { x: 520, y: 576 },
      ) +
      place(
        path('M-130 0V-150H100Q150 -150 150 -100V0h-24v-70H-106V0z', inks.night) +
          rect(-130, -150, 30, 20, inks.paper) +
          times(12, (index) => rect(-126 + index * 14, -146, 12, 18, inks.paper)) +
          path('M-100 -160L60 -290L130 -230L110 -160z', '#1d1713') +
          place(person(1, { coat: inks.moss, right: [74, 60], left: [60, 76] }), {
            x: -170,
            y: -10,
            scale: 0.95,
          }),
        { x: 820, y: 576 },
      ),
    '#2b1e26',
  ) + halo(600, 330, 420, 0.35);

/** A dancer on the tip of one foot. */
export const ballet = () => {
  // The standing foot is at (0, 0) and the other leg is raised to the right. Legs come first so
  // that the skirt covers their upper ends, and the hair comes after the head.
  const dancer = (coat: string) =>
    stroke('M0 0V-120', '#f0d2b4', 13) +
    stroke('M4 -120L96 -176', '#f0d2b4', 13) +
    ellipse(0, -136, 92, 24, coat) +
    ellipse(0, -146, 76, 18, { fill: inks.paper, opacity: 0.6 }) +
    path('M-18 -140Q-26 -216 0 -220Q26 -216 18 -140z', coat) +
    stroke('M-16 -206Q-70 -230 -64 -300M16 -206Q66 -226 62 -300', '#f0d2b4', 11) +
    circle(0, -250, 21, '#f0d2b4') +
    circle(0, -274, 12, inks.brown) +
    path('M-21 -252a21 21 0 0 1 42 0q-20 -10 -42 0z', inks.brown);
  // The pale disc and its glow come first, as a light behind the soloist. Four smaller dancers
  // stand at x 290, 400, 800 and 910. The negative `scaleX` mirrors the two on the right, so both
  // sides raise the leg towards the middle.
  return (
    stageWith(
      circle(600, 270, 120, { fill: inks.paper, opacity: 0.85 }) +
        halo(600, 270, 320, 0.7) +
        place(dancer(inks.paper), { x: 600, y: 576, scale: 1.25 }) +
        times(2, (side) =>
          times(2, (index) =>
            place(dancer(inks.pale), {
              x: side ? 800 + index * 110 : 400 - index * 110,
              y: 574,
              scale: 0.8,
              scaleX: side ? -0.8 : 0.8,
            }),
          ),
        ),
      '#23424a',
    ) + crowd(760)
  );
};

/**
 * A pianist, a violinist and a player with a large string instrument. Unlike in `jazz`, the
 * pianist is placed on the stage and not inside the piano's group, so moving the piano means
 * moving the player as well. With the feet at x 480 the right hand ends at about x 533, right
 * beside the keys that start at x 544.
 */
export const chamberMusic = () =>
  stageWith(
    place(
      path('M-20 0V-130Q-30 -230 120 -226Q250 -224 270 -130V0h-22v-96H4V0z', inks.night) +
        path('M0 -226Q60 -340 230 -330L262 -170Q180 -240 0 -226z', '#1d1713') +
        times(10, (index) => rect(-16 + index * 12, -140, 10, 18, inks.paper)),
      { x: 560, y: 576 },
    ) +
      place(person(3, { coat: inks.moss, right: [56, 70], left: [44, 84] }), {
        x: 480,
        y: 576,
        scale: 0.95,
      }) +
      place(
        person(0, { coat: inks.night, skirt: true, left: [-16, 6], right: [50, -16] }) +
          place(violin, { x: -26, y: -216, turn: 60 }) +
          stroke('M-60 -166L66 -220', inks.goldPale, 4),
        { x: 300, y: 576 },
      ) +
      place(
        person(1, { coat: '#5c2f2a', left: [30, 10], right: [66, 90] }) +
          place(
            ellipse(0, -50, 42, 52, inks.copper) +
              ellipse(0, -110, 31, 34, inks.copper) +
              stroke('M0 -116V-250', inks.night, 9),
            { x: 54, y: -20 },
          ) +
          stroke('M20 -80L120 -100', inks.goldPale, 4),
        { x: 890, y: 576 },
      ),
    '#4b3a26',
  ) + halo(600, 180, 300, 0.4);

/** Couples who dance in the bandstand. */
export const dance = () =>
  ellipse(600, 690, 600, 90, '#54543f') +
  halo(600, 560, 520, 0.4) +
  times(4, (index) => {
    // Each row holds x, y and scale. Couples lower in the picture seem nearer and are drawn
    // larger: y 720 has 1.15, y 660 has 1. The cast hides a missing row from the compiler, so a
    // fifth couple without its own row would fail when the undefined value is taken apart.
    const [x, y, size] = [
      [250, 670, 1],
      [520, 720, 1.15],
      [800, 660, 1],
      [1010, 710, 1.1],
    ][index] as [number, number, number];
    // The second dancer stands 66 to the right and is drawn later, so the first one's right hand,
    // at x 60, disappears behind the partner. Seeds that differ by one give the two different
    // skins. Turn and scale apply to the couple as a whole.
    return place(
      person(index + 1, { coat: inks.night, left: [-70, -16], right: [60, 40] }) +
        place(
          person(index, {
            coat: [inks.red, inks.gold, inks.turquoise, inks.rose][index],
            skirt: true,
            hair: inks.copper,
            left: [-54, 20],
            right: [60, -30],
          }),
          { x: 66 },
        ),
      { x, y, turn: index % 2 ? 4 : -4, scale: size },
    );
  });
