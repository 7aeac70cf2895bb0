import { colors } from '../../src/ui/theme/colors';
import { inks, mix } from '../inks';
import { diamond, frame, lantern, wheel as lanternWheel } from '../ornaments';
import { circle, type Drawing, path, place, rect, withGradient } from '../svg';

import { along, animation, layer, type Layer } from './lottie';

const SIZE = 172;
const MIDDLE = SIZE / 2;
const { darkTurqouise, vividViolet } = colors.identity;

/**
 * A button of the account page: closed on frame 0 and open from frame 39 on. Everything that moves
 * later returns to its position on frame 39, so that the button can close from there.
 */
const OPEN = 39;

const button = (lastFrame: number, layers: Layer[]) => animation(SIZE, SIZE, lastFrame + 1, layers);

/** Opens a little too far, swings back, and moves slightly once more before the last frame. */
const opens = (closed: number, open: number, lastFrame: number) =>
  along([
    [0, closed],
    [26, closed + (open - closed) * 1.18],
    [OPEN, open],
    [OPEN + 25, open + Math.sign(open - closed) * 2.5],
    [lastFrame, open],
  ]);

const opensAt = (closed: number[], open: number[]) =>
  along([
    [0, closed],
    [OPEN - 6, open],
  ]);

/** A star that lights up for a moment. */
const twinkle = (x: number, y: number, size: number, from: number, color: string) =>
  layer(diamond(size * 0.6, size, { fill: color }), {
    x,
    y,
    scale: along([
      [from, 0],
      [from + 10, 110],
      [from + 26, 0],
    ]),
    turn: along([
      [from, -30],
      [from + 26, 40],
    ]),
  });

const shaded = (color: string, draw: (paint: string) => Drawing) =>
  withGradient(
    [
      [0, mix(color, inks.white, 0.22)],
      [1, color],
    ],
    draw,
  );

const card = (color: string, line: string) =>
  shaded(color, (fill) =>
    rect(-58, -37, 116, 74, { rx: 7, fill, stroke: line, strokeWidth: 1.2 }),
  ) + place(frame(116, 74, { inset: 5, notch: 5, color: line, weight: 0.9 }), { x: -58, y: -37 });

const seasonCards = (lastFrame: number) => {
  const front =
    card(darkTurqouise, inks.paper) +
    place(lantern({ radius: 13, color: inks.paper, cord: 5, tassel: 8 }), { x: 0, y: -2 });
  return button(lastFrame, [
    layer(card(inks.goldPale, inks.goldDeep), {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE + 4, MIDDLE - 16]),
      turn: opens(0, 17, lastFrame),
    }),
    layer(card(inks.white, inks.gold), {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE, MIDDLE - 6]),
      turn: opens(0, 5, lastFrame),
    }),
    layer(front, {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE - 2, MIDDLE + 8]),
      turn: opens(0, -8, lastFrame),
    }),
    twinkle(24, 32, 22, 44, inks.gold),
    twinkle(150, 138, 16, 66, inks.gold),
  ]);
};

const photo = (picture: Drawing) =>
  rect(-43, -50, 86, 100, { rx: 4, fill: inks.white, stroke: inks.goldPale, strokeWidth: 1.4 }) +
  rect(-35, -42, 70, 68, inks.night) +
  picture;

const ridePhotos = (lastFrame: number) => {
  const hill = path('M-35 26V4C-20 -12 -8 -10 4 2S26 14 35 2V26Z', vividViolet);
  const [x, y] = [MIDDLE - 8, MIDDLE + 4];
  const turn = opens(0, -9, lastFrame);
  return button(lastFrame, [
    layer(photo(hill + circle(14, -24, 6, inks.lantern)), {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE + 18, MIDDLE - 6]),
      turn: opens(0, 15, lastFrame),
    }),
    layer(photo(''), { at: opensAt([MIDDLE, MIDDLE], [x, y]), turn }),
    // The wheel in the picture turns once.
    layer(lanternWheel(29, mix(vividViolet, inks.paper, 0.55)), {
      at: opensAt([MIDDLE, MIDDLE - 8], [x - 1, y - 8]),
      turn: along(
        [
          [0, 0],
          [OPEN, 0],
          [lastFrame, 360],
        ],
        'soft',
      ),
    }),
    twinkle(20, 30, 20, 60, inks.gold),
  ]);
};

const ticketShape =
  'M-58 -30H58V-9C52 -9 48 -5 48 0S52 9 58 9V30H-58V9C-52 9 -48 5 -48 0S-52 -9 -58 -9Z';

const ticket = (color: string, line: string) =>
  shaded(color, (fill) => path(ticketShape, { fill, stroke: line, strokeWidth: 1.2 })) +
  path('M24 -24V24', { fill: 'none', stroke: line, strokeWidth: 1.4, strokeOpacity: 0.7 }) +
  rect(-40, -20, 56, 40, { fill: 'none', stroke: line, strokeWidth: 0.9, strokeOpacity: 0.8 });

const tickets = (lastFrame: number) =>
  button(lastFrame, [
    layer(ticket(inks.paper, inks.goldDeep) + place(lanternWheel(15, inks.gold), { x: -12 }), {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE + 3, MIDDLE - 18]),
      turn: opens(0, 14, lastFrame),
    }),
    layer(ticket(inks.gold, inks.paper) + place(lanternWheel(15, inks.paper), { x: -12 }), {
      at: opensAt([MIDDLE, MIDDLE], [MIDDLE - 3, MIDDLE + 12]),
      turn: opens(0, -10, lastFrame),
    }),
    twinkle(22, 36, 20, 46, inks.gold),
    twinkle(152, 134, 16, 62, inks.gold),
  ]);

/** Each with its last frame. */
export const hubButtons = {
  veloraCards: () => seasonCards(130),
  tourPhotos: () => ridePhotos(210),
  tickets: () => tickets(116),
};
