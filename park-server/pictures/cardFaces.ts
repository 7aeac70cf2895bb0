/*
 * Builds the season cards as complete SVG documents, painting the card's face first, then a thin
 * frame, then the title.
 */
import { cardFace, type CardColor } from '../../pictures/cards';
import { letters } from '../../pictures/letters';
import { frame } from '../../pictures/ornaments';

/**
 * Units of the viewBox. The picture itself is four times as large, 1200 by 668, so layout and
 * output size change together.
 */
const WIDTH = 300;
const HEIGHT = 167;

/** The face of a season card; the app writes its holder's name on the lower half. */
const face = (color: CardColor, title: string, ink: string) => () =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH * 4}" height="${HEIGHT * 4}">${
    cardFace(color, WIDTH, HEIGHT)() +
    frame(WIDTH, HEIGHT, { inset: 7, notch: 9, color: ink, weight: 0.7 }) +
    letters(title, { x: WIDTH / 2, y: 78, size: 27, fill: ink, spacing: 3 })
  }</svg>`;

/**
 * Each value is a function; the SVG is put together anew at every call.
 */
export const cardFaces = {
  'card-green': face('green', 'VELORA', '#3f6b58'),
  'card-silver': face('silver', 'VELORA', '#6d6f73'),
  'card-gold': face('gold', 'VELORA', '#7a5f31'),
  'card-black': face('blackGold', 'VELORA', '#dcc79b'),
};
