/*
 * Builds season card pictures in two forms: a row showing one face for each colour, and a scene
 * with one card lying over another. Both go through face, which lays down the ground, the frame
 * and the lettering in that order, since later markup covers earlier markup. A colour needs an
 * entry in inksOn as well as being a CardColor.
 */
import { cardFace, type CardColor } from '../cards';
import { letters } from '../letters';
import { frame } from '../ornaments';
import { row } from '../picture';
import { clipped, type Drawing, group, place, raised, rect } from '../svg';

import { halo } from './scenery';

const WIDTH = 300;
const HEIGHT = 167;

const inksOn = { green: '#3f6b58', silver: '#6d6f73', gold: '#7a5f31', blackGold: '#dcc79b' };

/** A season card. The app writes the holder's name on the lower half. */
const face = (color: keyof typeof inksOn & CardColor): Drawing =>
  cardFace(color, WIDTH, HEIGHT)() +
  frame(WIDTH, HEIGHT, { inset: 7, notch: 9, color: inksOn[color], weight: 0.7 }) +
  letters('VELORA', { x: WIDTH / 2, y: 78, size: 27, fill: inksOn[color], spacing: 3 });

const faceRow = (color: keyof typeof inksOn) =>
  row(WIDTH, HEIGHT, () => face(color), { scale: 3.6 });

export const cardFaces = {
  'card-green': faceRow('green'),
  'card-silver': faceRow('silver'),
  'card-gold': faceRow('gold'),
  'card-black': faceRow('blackGold'),
};

/** One card in front of another. */
const cards = (front: keyof typeof inksOn, back: keyof typeof inksOn) => () => {
  // The inner translate by -150 and -83.5 puts the middle of the card at the origin, so turn and
  // scale work about its centre and not a corner.
  const card = (color: keyof typeof inksOn, x: number, y: number, turn: number) =>
    place(
      raised(
        group(
          { transform: `translate(${-WIDTH / 2} ${-HEIGHT / 2})` },
          clipped(rect(0, 0, WIDTH, HEIGHT, { rx: 12 }), face(color)),
        ),
        { strength: 0.5 },
      ),
      { x, y, turn, scale: 2 },
    );
  return halo(600, 400, 480, 0.8) + card(back, 540, 430, -12) + card(front, 650, 410, 5);
};

export const seasonCards = {
  seasonCard: cards('gold', 'green'),
  seasonCardGreen: cards('green', 'silver'),
  seasonCardSilver: cards('silver', 'green'),
  seasonCardGold: cards('gold', 'silver'),
};
