import { cardFace, type CardColor } from '../cards';
import { letters } from '../letters';
import { frame } from '../ornaments';
import { row } from '../picture';

const WIDTH = 300;
const HEIGHT = 167;

/** The face of a season card; the app writes its holder's name on the lower half. */
const face = (color: CardColor, ink: string) =>
  row(
    WIDTH,
    HEIGHT,
    () =>
      cardFace(color, WIDTH, HEIGHT)() +
      frame(WIDTH, HEIGHT, { inset: 7, notch: 9, color: ink, weight: 0.7 }) +
      letters('VELORA', { x: WIDTH / 2, y: 78, size: 27, fill: ink, spacing: 3 }),
    { scale: 3.6, quality: 75 },
  );

export const cardFaces = {
  'card-green': face('green', '#3f6b58'),
  'card-silver': face('silver', '#6d6f73'),
  'card-gold': face('gold', '#7a5f31'),
  'card-black': face('blackGold', '#dcc79b'),
};
