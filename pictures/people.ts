import { inks, mix } from './inks';
import { paperLantern } from './lights';
import { fleur } from './ornaments';
import {
  type Drawing,
  circle,
  ellipse,
  group,
  line,
  path,
  place,
  rect,
  stroke,
  times,
} from './svg';

const { skin, copper } = inks;
const glove = '#f1ead9';

/** The park's lamplighter, 240 by 300, for the page that thanks for a purchase. */
export const lamplighter = (): Drawing => {
  const [coat, shade] = [inks.green, inks.greenDeep];
  return group(
    {},
    ellipse(108, 291, 74, 6, { fill: inks.goldDeep, fillOpacity: 0.22 }),
    // The pole with its lantern, behind the man.
    line(172, 286, 172, 64, { stroke: inks.brown, strokeWidth: 4.4, strokeLinecap: 'round' }),
    path('M172 66C172 46 197 44 197 62', {
      fill: 'none',
      stroke: inks.goldDeep,
      strokeWidth: 3,
      strokeLinecap: 'round',
    }),
    place(paperLantern(12.5, inks.lantern), { x: 197, y: 60 }),
    circle(172, 62, 4, inks.gold),
    // Coat tails, legs and shoes.
    path('M82 178L70 246Q82 250 92 240L104 196L118 240Q130 250 140 246L128 178Z', shade),
    stroke('M96 196L93 274', inks.sand, 15),
    stroke('M115 196L119 274', inks.sand, 15),
    path('M84 290V281Q84 273 93 273T102 281V290H78Q76 285 84 283Z', inks.black),
    path('M128 290V281Q128 273 119 273T110 281V290H134Q136 285 128 283Z', inks.black),
    // The hand that waves.
    stroke('M80 128L50 118L38 84', coat, 17),
    stroke('M39.6 89L38 83', inks.gold, 17),
    group(
      {},
      ...[inks.goldDeep, glove].map((color, layer) => {
        const edge = layer ? 0 : 1.5;
        return (
          circle(35, 70, 9.4 + edge / 2, color) +
          stroke('M30 64L26 55M35 62L34 51M40 63L42 53M43 70L49 65', color, 5 + edge)
        );
      }),
    ),
    // Coat, waistcoat and shirt.
    path('M74 128Q76 112 92 110H119Q135 112 137 128L131 178Q129 200 106 200T80 178Z', coat),
    path('M94 110H117L112 160L106 198L99 160Z', inks.red),
    path('M96 109H115L106 140Z', inks.white),
    path(
      'M94 109L84 122L100 162L106 140ZM117 109L127 122L111 162L106 140Z',
      mix(coat, inks.goldDeep, 0.32),
    ),
    path('M106 114L96 109V121ZM106 114L116 109V121Z', inks.gold),
    circle(106, 114.6, 2.4, inks.goldDeep),
    times(3, (index) => circle(106, 150 + index * 13, 1.9, inks.goldBright)),
    times(
      3,
      (index) =>
        circle(88 + index * 2.4, 158 + index * 12, 2.2, inks.goldBright) +
        circle(124 - index * 2.4, 158 + index * 12, 2.2, inks.goldBright),
    ),
    // The arm that holds the pole.
    stroke('M131 128L150 158L166 146', shade, 17),
    stroke('M160 149.6L165 146.6', inks.gold, 17),
    circle(172, 142, 9.4, { fill: glove, stroke: inks.goldDeep, strokeWidth: 0.8 }),
    // Head and hat.
    rect(99, 96, 14, 16, { rx: 5, fill: mix(skin, copper, 0.22) }),
    ellipse(106, 80, 21, 23, skin),
    ...[1, -1].map((side) =>
      place(
        path('M-21.4 -12Q-23 4 -16 16Q-18 2 -15 -12Z', inks.brown) +
          circle(-8, -2, 2.3, inks.black) +
          path('M-12.6 -7.4Q-8 -10.4 -4.2 -7.6', {
            fill: 'none',
            stroke: inks.brown,
            strokeWidth: 1.8,
            strokeLinecap: 'round',
          }) +
          circle(-12.6, 5, 4, { fill: inks.red, fillOpacity: 0.34 }) +
          path('M0 8.4C-5 5.4 -9 11.6 -16 6.6C-15 12.6 -6 15.6 0 10.8Z', inks.brown),
        { x: 106, y: 80, scaleX: side },
      ),
    ),
    path('M103.6 81Q106 88 108.8 84.4', {
      fill: 'none',
      stroke: mix(skin, copper, 0.5),
      strokeWidth: 1.8,
      strokeLinecap: 'round',
    }),
    path('M101 95Q106 98.6 111 95', {
      fill: 'none',
      stroke: inks.redDeep,
      strokeWidth: 1.7,
      strokeLinecap: 'round',
    }),
    path('M84.6 64L80 20Q106 13 132 20L127.4 64Z', inks.night),
    path('M83.2 50L84.8 65H127.2L128.8 50Q106 56 83.2 50Z', inks.gold),
    place(fleur(inks.paper), { x: 100, y: 51.6, scale: 0.6 }),
    path('M68 66Q72 60 84 62Q106 70 128 62Q140 60 144 66Q126 78 106 76T68 66Z', inks.night),
  );
};

/** The owl of the children's pages, 120 by 120, with a party hat. */
export const owl = (): Drawing => {
  const [plumage, dark] = [mix(inks.goldDeep, copper, 0.4), inks.brown];
  return group(
    {},
    ellipse(60, 114, 30, 3.4, { fill: inks.goldDeep, fillOpacity: 0.24 }),
    path(
      'M26 46L22 28Q34 30 42 36H78Q86 30 98 28L94 46Q102 62 98 80Q92 110 60 110T22 80Q18 62 26 46Z',
      plumage,
    ),
    path('M23 66Q14 82 25 98Q36 94 37 74ZM97 66Q106 82 95 98Q84 94 83 74Z', dark),
    ellipse(60, 86, 23, 22, inks.ivory),
    group(
      { fill: 'none', stroke: inks.gold, strokeWidth: 1.6, strokeLinecap: 'round' },
      path(
        'M46 78Q50 83 54 78Q57 83 60 78Q63 83 66 78Q70 83 74 78M43 87Q47 92 51 87Q55.5 92 60 87Q64.5 92 69 87Q73 92 77 87M49 96Q53 101 57 96Q60 101 63 96Q67 101 71 96',
      ),
    ),
    ...[-1, 1].map((side) =>
      place(
        circle(17, 0, 17.4, inks.paper) +
          circle(17, 0, 17.4, { fill: 'none', stroke: inks.gold, strokeWidth: 2.2 }) +
          circle(14.6, 0.6, 8.6, inks.night) +
          circle(17.6 * 0.98 - (side > 0 ? 0 : 5.6), -2.6, 2.9, inks.white),
        { x: 60, y: 54, scaleX: side },
      ),
    ),
    path('M60 58L54.4 62Q56 72 60 74Q64 72 65.6 62Z', inks.flame),
    group(
      { fill: inks.flame },
      ...[48, 72].map((x) => path(`M${x - 7} 112Q${x - 6} 106 ${x} 106T${x + 7} 112Z`)),
    ),
    place(
      path('M-13 0L0 -32L13 0Q0 5 -13 0Z', inks.redDeep) +
        path('M-9.4 -9L6.4 -16L3.4 -23.6L-6 -17.4ZM-13 0L10.8 -5.4L13 0Q0 5 -13 0Z', inks.gold) +
        circle(0, -33, 4, inks.lantern),
      { x: 60, y: 35, turn: 6 },
    ),
  );
};
