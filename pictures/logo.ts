import { inks } from './inks';
import { letters } from './letters';
import { diamond, lantern } from './ornaments';
import { type Drawing, group, place } from './svg';

/** The park's name, 116 by 37, with a lantern as its O. */
export const logo = (color = inks.gold, letterColor = color): Drawing => {
  const style = { size: 25.4, y: 26.9, fill: letterColor, spacing: 0.4 };
  return group(
    {},
    letters('VEL', { ...style, x: 27.6 }),
    place(lantern({ radius: 9.1, color, weight: 2.4, cord: 6, tassel: 6.6 }), { x: 64, y: 17.9 }),
    letters('R', { ...style, x: 83.6 }),
    letters('A', { ...style, x: 104.4 }),
  );
};

/** The same between two dots, 165 by 45.5. */
export const wideLogo = (color = inks.gold): Drawing =>
  place(logo(color), { x: 14, y: 1, scale: 1.18 }) +
  [4, 161].map((x) => place(diamond(4, 7, { fill: color }), { x, y: 22.5 })).join('');
