/*
 * Draws the figures that other scenes reuse, and the stage around them. `person` builds one figure
 * from the feet up around the origin, and callers move and scale it with `place`. `stageWith` puts
 * a show between the back wall and the curtains, while `crowd` gives dark heads and shoulders that
 * belong after the stage in the string, so that they cover its lower edge.
 */
import { inks } from '../inks';
import { circle, ellipse, path, place, rect, stroke, times } from '../svg';

import { paints } from './paints';

type Person = {
  coat?: string;
  hair?: string;
  legs?: string;
  /** The positions of the hands, relative to the middle of the shoulders. */
  left?: readonly [x: number, y: number];
  /**
   * Left and right are the sides of the picture, not of the person: this hand belongs to the arm
   * at positive x. Negative y lifts the hand above the shoulders.
   */
  right?: readonly [x: number, y: number];
  /**
   * Replaces the trousers with bare legs and a skirt in the coat's colour, so `legs` has no effect
   * then.
   */
  skirt?: boolean;
  hat?: string;
};

/**
 * The seed picks an entry by remainder, so seed 5 gives the second one and consecutive seeds give
 * different skins.
 */
const skins = [inks.skin, '#c99468', '#8d5f40', '#f0d2b4'];

/** A person, 300 high, with the feet at (0, 0). */
export function person(seed: number, options: Person = {}) {
  const { coat = inks.red, hair = inks.brown, legs = inks.night, skirt, hat } = options;
  const { left = [-46, 80], right = [46, 80] } = options;
  const skin = skins[seed % skins.length] ?? inks.skin;
  // The curve bends at a point halfway between shoulder and hand, lowered by 20 to suggest an
  // elbow. For the default right hand [46, 80] the hand is at (46, -126) and the bend at (45,
  // -146).
  const arm = (side: number, [x, y]: readonly [number, number]) =>
    stroke(
      `M${side * 26} -206Q${(side * 44 + x) / 2} ${(-206 + y - 206) / 2 + 20} ${x} ${y - 206}`,
      coat,
      20,
    ) + circle(x, y - 206, 11, skin);
  return (
    (skirt
      ? stroke('M-12 -90V-6M12 -90V-6', skin, 13) + path('M-26 -140H26L62 -46H-62z', coat)
      : stroke('M-14 -110V-6M14 -110V-6', legs, 22)) +
    stroke('M-22 -2h16M8 -2h16', inks.night, 12) +
    path('M-36 -104Q-44 -222 0 -226Q44 -222 36 -104z', coat) +
    arm(-1, left) +
    arm(1, right) +
    rect(-8, -240, 16, 22, skin) +
    circle(0, -262, 30, skin) +
    path('M-31 -262a31 31 0 0 1 62 0q-30 -14 -62 0z', hair) +
    (hat
      ? path('M-40 -276h80l-14 -12v-50h-52v50z', hat) + stroke('M-26 -290h52', inks.gold, 8)
      : '')
  );
}

/**
 * Heads spread evenly from x 30 to x 1190, about 89 apart for 14 people, and step down by 0, 12 or
 * 24. The count must be at least 2, because a single person would divide zero by zero.
 */
export const crowd = (y: number, count = 14, size = 0.8) =>
  times(count, (index) =>
    place(
      circle(0, -50, 34, [inks.night, '#2a1d15', '#3a2a1c'][index % 3] ?? inks.night) +
        ellipse(0, 34, 60, 56, ['#15271f', '#1d2f28', '#10201a'][index % 3] ?? inks.night),
      { x: 30 + (index * 1160) / (count - 1), y: y + (index % 3) * 12, scale: size },
    ),
  );

/** A stage with curtains and lamps; `show` is drawn in front of `back`. */
export const stageWith = (show: string, back: string = '#2b2420') =>
  rect(150, 120, 900, 460, back) +
  times(5, (index) =>
    path(`M${260 + index * 170} 120L${150 + index * 180} 580h200z`, {
      fill: inks.lantern,
      opacity: 0.13,
    }),
  ) +
  show +
  times(2, (side) =>
    times(4, (fold) =>
      path(
        `M${side ? 1050 - fold * 34 : 150 + fold * 34} 120h${side ? -34 : 34}q${side ? -10 : 10} 240 ${side ? 20 : -20} 460h${side ? 14 : -14}z`,
        fold % 2 ? '#8f3a31' : inks.red,
      ),
    ),
  ) +
  times(9, (index) =>
    path(`M${150 + index * 100} 110h100v44q-50 44 -100 0z`, index % 2 ? '#8f3a31' : inks.red),
  ) +
  rect(120, 88, 960, 34, { fill: paints.gold, rx: 8 }) +
  path('M110 576h980l60 74H50z', paints.wood) +
  times(11, (index) => circle(150 + index * 90, 640, 9, inks.lantern));
