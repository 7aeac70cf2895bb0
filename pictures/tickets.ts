import { engraving } from './cards';
import { inks, mix } from './inks';
import { corner, fleur, frame, lantern, wheel } from './ornaments';
import {
  type Drawing,
  clipped,
  ellipse,
  group,
  path,
  place,
  raised,
  rect,
  withGradient,
} from './svg';

/** The outline of a ticket from (0, 0), with corners cut inwards and a notch on each side. */
const ticketOutline = (width: number, height: number, cut: number) => {
  const arc = (x: number, y: number) => `A${cut} ${cut} 0 0 0 ${x} ${y}`;
  const middle = height / 2;
  return `M${cut} 0H${width - cut}${arc(width, cut)}V${middle - cut}${arc(width, middle + cut)}V${height - cut}${arc(width - cut, height)}H${cut}${arc(0, height - cut)}V${middle + cut}${arc(0, middle - cut)}V${cut}${arc(cut, 0)}Z`;
};

/** A ticket that the app writes texts on, with space for its shadow. */
export const ticketFace = (width: number, height: number, gold = false): Drawing => {
  const [wide, high, cut] = [width - 10, height - 10, Math.min(10, height / 12)];
  const line = gold ? inks.paper : inks.gold;
  const inner = place(
    path(ticketOutline(wide - 9, high - 9, cut), { fill: 'none', stroke: line, strokeWidth: 0.8 }),
    { x: 4.5, y: 4.5 },
  );
  const paper = (paint: string) =>
    raised(path(ticketOutline(wide, high, cut), paint), {
      blur: 1.8,
      down: 1,
      strength: 0.34,
    });
  const face = gold
    ? withGradient(
        [
          [0, inks.goldBright],
          [1, inks.gold],
        ],
        paper,
      )
    : withGradient(
        [
          [0, inks.white],
          [1, inks.paper],
        ],
        paper,
      );
  const engraved = clipped(
    path(ticketOutline(wide, high, cut)),
    engraving(wide, high, gold ? inks.goldDeep : inks.gold, 24, gold ? 0.22 : 0.1),
  );
  return place(face + engraved + inner, { x: 5, y: 4 });
};

/** A picture of a ticket, 84 by 46 around (0, 0), with the wheel or the lantern on it. */
export const ticket = ({ gold = false, sign = 'wheel' as 'wheel' | 'lantern' } = {}): Drawing => {
  const ink = gold ? inks.paper : inks.gold;
  const fill = gold ? inks.gold : inks.paper;
  return raised(
    place(
      path(ticketOutline(84, 46, 4.5), {
        fill,
        stroke: gold ? inks.goldDeep : inks.gold,
        strokeWidth: 0.7,
      }),
      { x: -42, y: -23 },
    ) +
      place(path(ticketOutline(77, 39, 4.5), { fill: 'none', stroke: ink, strokeWidth: 0.6 }), {
        x: -38.5,
        y: -19.5,
      }) +
      path('M18 -17V17', {
        stroke: ink,
        strokeWidth: 0.9,
        strokeDasharray: '1.6 2',
        fill: 'none',
      }) +
      (sign === 'wheel'
        ? place(wheel(14.5, ink, 8), { x: -9 })
        : place(lantern({ radius: 9.6, color: ink, cord: 4, tassel: 6.4 }), { x: -9, y: -1 })) +
      place(
        group(
          {},
          rect(-9, -4, 18, 1.8, { rx: 0.9, fill: ink }),
          rect(-6, 1, 12, 1.8, { rx: 0.9, fill: ink }),
        ),
        { x: 28, turn: -90 },
      ),
    { blur: 1.4, down: 1, strength: 0.4 },
  );
};

/** A ticket that is torn in two, 242 by 148. */
export const tornTicket = (): Drawing => {
  const tear = 'L116 10L110 26L119 40L108 56L118 70L109 86L117 98';
  const half = (d: string) =>
    path(d, { fill: inks.paper, stroke: inks.gold, strokeWidth: 1.4, strokeLinejoin: 'round' });
  const inner = { fill: 'none', stroke: inks.gold, strokeWidth: 0.9 };
  return group(
    {},
    ellipse(121, 136, 84, 5, { fill: inks.gold, fillOpacity: 0.16 }),
    place(
      raised(
        half(
          `M10 10A10 10 0 0 0 20 0H112${tear.replace('L116 10', 'L115 10')}L111 108H20A10 10 0 0 0 10 98V64A10 10 0 0 0 10 44Z`,
        ),
      ) +
        path('M24 7H106M24 101H104M17 17V38M17 70V91', inner) +
        place(wheel(29, inks.gold, 10), { x: 66, y: 54 }),
      { x: 2, y: 24, turn: -7 },
    ),
    place(
      raised(
        half(
          'M4 0H88A10 10 0 0 0 98 10V44A10 10 0 0 0 98 64V98A10 10 0 0 0 88 108H3L9 98L1 86L10 70L0 56L11 40L2 26L8 10Z',
        ),
      ) +
        path('M14 7H84M14 101H84M91 17V38M91 70V91', inner) +
        place(fleur(), { x: 34, y: 26, scale: 1.7 }) +
        group(
          { fill: inks.gold, fillOpacity: 0.8 },
          rect(30, 68, 42, 3, { rx: 1.5 }),
          rect(38, 76, 26, 3, { rx: 1.5 }),
        ),
      { x: 132, y: 14, turn: 9 },
    ),
  );
};

/** The background of a ticket's page. */
export const ticketPage = (): Drawing =>
  group(
    {},
    withGradient(
      [
        [0, inks.white],
        [0.5, inks.paper],
        [1, mix(inks.goldPale, inks.white, 0.5)],
      ],
      (paint) => rect(0, 0, 375, 727, paint),
    ),
    engraving(375, 727, inks.gold, 46, 0.11),
    place(frame(375, 727, { inset: 9, notch: 16, weight: 1 }), {}),
    ...[1, -1].flatMap((side) =>
      [1, -1].map((end) =>
        group(
          { opacity: 0.75 },
          place(corner(58, inks.gold, 0.9), {
            x: side > 0 ? 26 : 349,
            y: end > 0 ? 26 : 701,
            scaleX: side,
            scale: end,
          }),
        ),
      ),
    ),
  );
