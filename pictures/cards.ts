import { colors } from '../src/ui/theme/colors';

import { inks, mix } from './inks';
import { letters } from './letters';
import { corner, diamond, frame, lantern, lattice } from './ornaments';
import {
  type Drawing,
  circle,
  clipped,
  ellipse,
  group,
  path,
  place,
  raised,
  rect,
  times,
  withGlow,
  withGradient,
  withTiles,
} from './svg';

const { identity } = colors;

/**
 * The season cards by colour: the gradient of the card from top to bottom, and the colour of its
 * pattern.
 */
const cardInks = {
  green: {
    top: mix(inks.leaf, inks.paper, 0.62),
    bottom: mix(inks.leaf, inks.paper, 0.22),
    line: mix(inks.leaf, inks.green, 0.4),
  },
  silver: {
    top: '#f2f3f4',
    bottom: mix(identity.grey4, inks.white, 0.2),
    line: identity.greyVeryLight,
  },
  gold: {
    top: mix(inks.goldPale, inks.white, 0.35),
    bottom: identity.goldGradient,
    line: inks.goldDeep,
  },
  lightBlue: {
    top: mix(inks.turquoise, inks.white, 0.72),
    bottom: mix(inks.turquoise, inks.white, 0.3),
    line: inks.turquoise,
  },
  blue: {
    top: identity.shopButtonBlue,
    bottom: mix(identity.shopButtonBlue, inks.black, 0.5),
    line: inks.gold,
  },
  black: { top: identity.grey, bottom: inks.black, line: inks.goldDeep },
  blackGold: {
    top: mix(inks.goldDeep, inks.black, 0.62),
    bottom: inks.black,
    line: inks.goldBright,
  },
};
export type CardColor = keyof typeof cardInks;

/** A pattern like on bank notes: rotated ovals around (0, 0). */
const rosette = (radius: number, color: string, weight: number, count = 24): Drawing =>
  group(
    { fill: 'none', stroke: color, strokeWidth: weight },
    times(count, (index) =>
      ellipse(0, 0, radius, radius * 0.42, { transform: `rotate(${(index * 180) / count})` }),
    ),
    circle(0, 0, radius * 1.03),
    circle(0, 0, radius * 0.4),
  );

const ground = (color: CardColor, width: number, height: number) =>
  withGradient(
    [
      [0, cardInks[color].top],
      [1, cardInks[color].bottom],
    ],
    (paint) => rect(0, 0, width, height, paint),
  );

export const engraving = (
  width: number,
  height: number,
  color: string,
  step: number,
  opacity: number,
) =>
  withTiles(
    { width: step, height: step * 1.4 },
    lattice(step, color, { weight: step / 60 }),
    (paint) => rect(0, 0, width, height, { fill: paint, opacity }),
  );

/** The upper half of a card's page. The app draws the barcode, the emblem and the name over it. */
export const cardPage = (color: CardColor) => (): Drawing => {
  const { line } = cardInks[color];
  return group(
    {},
    ground(color, 576, 576),
    engraving(576, 576, line, 72, 0.22),
    group({ opacity: 0.34 }, place(rosette(250, line, 0.9, 30), { x: 288, y: 250 })),
    group(
      { opacity: 0.5 },
      place(corner(110, line, 1.3), { x: 38, y: 38 }) +
        place(corner(110, line, 1.3), { x: 538, y: 38, scaleX: -1 }),
    ),
  );
};

/** A small card that the app writes texts on. */
export const cardFace =
  (color: CardColor, width: number, height: number, { gift = false } = {}) =>
  (): Drawing => {
    const { line, bottom } = cardInks[color];
    const ribbon = mix(bottom, line, 0.45);
    return group(
      {},
      ground(color, width, height),
      engraving(width, height, line, 26, 0.2),
      group(
        { opacity: 0.3 },
        place(rosette(height * 0.62, line, 0.45), { x: width / 2, y: height / 2 }),
      ),
      gift
        ? group(
            { fill: ribbon, opacity: 0.5 },
            rect(width - 34, 0, 11, height),
            path(
              `M${width - 28.5} 19C${width - 44} 3 ${width - 56} 11 ${width - 50} 20S${width - 36} 27 ${width - 28.5} 19C${width - 13} 3 ${width - 1} 11 ${width - 7} 20S${width - 21} 27 ${width - 28.5} 19Z`,
            ),
          )
        : '',
    );
  };

/** A picture of a season card, 86 by 54 around (0, 0). */
export const seasonCard = (color: CardColor): Drawing => {
  const { line } = cardInks[color];
  const ink = ['blue', 'black', 'blackGold'].includes(color) ? inks.goldBright : inks.greyDark;
  const shape = rect(-43, -27, 86, 54, { rx: 4.5 });
  return raised(
    clipped(
      shape,
      place(cardFace(color, 86, 54)(), { x: -43, y: -27 }) +
        place(frame(86, 54, { inset: 3, notch: 3.6, color: line, weight: 0.5 }), {
          x: -43,
          y: -27,
        }),
    ) +
      place(lantern({ radius: 8.5, color: ink, cord: 3, tassel: 6 }), { x: -24, y: -3 }) +
      letters('VELORA', { x: 12, y: -1, size: 10, fill: ink, spacing: 0.6 }) +
      group(
        { fill: ink, fillOpacity: 0.75 },
        rect(-8, 6, 40, 1.6, { rx: 0.8 }),
        rect(-8, 10.4, 27, 1.6, { rx: 0.8 }),
      ),
  );
};

/** A coloured band behind a few words, without margins. */
export const band = (color: string) => (): Drawing =>
  group(
    {},
    withGradient(
      [
        [0, mix(color, inks.white, 0.1)],
        [0.5, color],
        [1, mix(color, inks.black, 0.12)],
      ],
      (paint) => rect(0, 0, 309, 29, paint),
    ),
    withTiles(
      { width: 14, height: 29 },
      diamond(9, 25, {
        fill: 'none',
        stroke: inks.white,
        strokeWidth: 0.4,
        transform: 'translate(7 14.5)',
      }),
      (paint) => rect(0, 0, 309, 29, { fill: paint, opacity: 0.22 }),
    ),
    group({ fill: inks.paper, fillOpacity: 0.75 }, rect(0, 2, 309, 0.7), rect(0, 26.3, 309, 0.7)),
  );

/** The frame of a benefit, 327 by 173. Three of them side by side look like one long card. */
export const benefitFace =
  ({ used = false, campaign = false, end = 0 }) =>
  (): Drawing => {
    const grey = (color: string) => (used ? mix(color, '#d6d6d4', 0.82) : color);
    const [top, bottom, line] = campaign
      ? [grey(inks.green), grey(inks.night), used ? '#ffffff' : inks.goldBright]
      : [
          grey(inks.white),
          grey(mix(inks.goldPale, inks.paper, 0.45)),
          used ? '#a9a9a6' : inks.gold,
        ];
    return group(
      {},
      withGradient(
        [
          [0, top],
          [1, bottom],
        ],
        (paint) => rect(0, 0, 327, 173, paint),
      ),
      engraving(327, 173, line, 40.875, campaign ? 0.16 : 0.13),
      campaign
        ? withGlow(
            [
              [0, inks.lantern, used ? 0 : 0.2],
              [1, inks.lantern, 0],
            ],
            (paint) => ellipse(163, 86, 190, 110, paint),
          )
        : '',
      end === 0
        ? ''
        : clipped(
            rect(0, 0, 327, 173),
            place(
              withGradient(
                [
                  [0, grey(inks.gold)],
                  [1, grey(inks.goldDeep)],
                ],
                (paint) => circle(0, 0, 96, paint),
              ) +
                circle(0, 0, 91, {
                  fill: 'none',
                  stroke: inks.paper,
                  strokeWidth: 0.8,
                  strokeOpacity: 0.8,
                }) +
                group({ opacity: 0.3 }, rosette(84, inks.paper, 0.5)),
              { x: end > 0 ? 344 : -17, y: 86.5 },
            ),
          ),
    );
  };
