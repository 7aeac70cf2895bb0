import { area, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { steam } from './garnish';
import { halo } from './scenery';

export const burger = () =>
  area('M400 300Q410 150 600 146Q790 150 800 300z', '#d39a52') +
  area('M430 270Q450 172 600 168Q560 200 470 280z', '#ecc180') +
  repeat(9, (index) =>
    at(
      470 + index * 33,
      232 - 60 * Math.sin((index / 8) * Math.PI),
      ellipse(0, 0, 10, 5, ink.cream),
      -30 + index * 8,
    ),
  ) +
  area('M380 318q28 -34 56 0t56 0t56 0t56 0t56 0t56 0t56 0t48 0l6 30H380z', '#7fa35f') +
  box(400, 340, 400, 26, '#c4523d', 12) +
  area('M392 366h416l-60 60l-40 -50l-80 70l-70 -66l-60 46l-40 -46z', '#eebc4e') +
  box(388, 388, 424, 66, '#5a3420', 30) +
  box(392, 452, 416, 24, ink.cream, 12) +
  box(396, 476, 408, 40, '#8d4c7c', 14, 'opacity=".75"') +
  area('M396 512h408q8 100 -70 104H466q-78 -4 -70 -104z', '#d39a52') +
  box(350, 612, 500, 34, 'url(#wood)', 14) +
  line('M600 146V70', '#a47a49', 8) +
  area('M604 66l84 22l-84 26z', ink.red) +
  area('M880 400h150l-22 240H902z', ink.red) +
  repeat(7, (index) =>
    box(888 + index * 19, 300 + ((index * 37) % 60), 17, 140, index % 2 ? '#e8b955' : '#f0cc77', 4),
  ) +
  area('M880 400h150l-4 40H884z', ink.cream);

export const hotDog = () =>
  at(
    600,
    450,
    area('M-330 40Q-350 -60 -240 -70H240Q350 -60 330 40z', '#e0b06b') +
      box(-370, -96, 740, 92, '#a8452f', 46) +
      box(-340, -86, 680, 24, '#cf7152', 12) +
      line('M-300 -60q38 -50 75 0t75 0t75 0t75 0t75 0t75 0t75 0t75 0', '#eab63c', 17) +
      repeat(26, (index) =>
        line(`M${-290 + index * 23} ${-98 + (index % 3) * 12}q10 -18 20 -2`, '#c98a3c', 10),
      ) +
      repeat(
        7,
        (index) =>
          circle(-240 + index * 80, -36, 24, '#7fa35f') +
          circle(-240 + index * 80, -36, 14, '#b9d096'),
      ) +
      area('M-340 0Q-340 130 -200 134H200Q340 130 340 0Q200 40 0 40T-340 0z', '#cf9449') +
      area('M-320 20Q-300 60 -200 66H200Q300 60 320 20Q200 56 0 56T-320 20z', '#e9bf82'),
    -4,
  ) +
  box(270, 586, 660, 34, ink.cream, 8) +
  steam(600, 300);

export const iceCream = () =>
  at(
    600,
    360,
    area('M-104 30L0 300L104 30z', '#d39a52') +
      repeat(6, (index) =>
        line(
          `M${-92 + index * 34} 34L${-30 + index * 18} ${210 - index * 10}M${92 - index * 34} 34L${30 - index * 18} ${210 - index * 10}`,
          '#a8692f',
          5,
        ),
      ) +
      box(-120, 10, 240, 36, '#e5ae5b', 14) +
      circle(-56, -44, 76, '#f0b3a6') +
      circle(60, -44, 76, '#f4ecd2') +
      circle(0, -138, 78, '#6b3f2a') +
      circle(-20, -160, 20, '#8f5a40') +
      ellipse(-78, -70, 20, 14, '#f9d3ca') +
      ellipse(0, -226, 54, 50, '#3a2015') +
      area('M-50 -206q50 -44 100 0v-20q-10 -52 -50 -52t-50 52z', '#4d2c1d') +
      repeat(12, (index) =>
        line(
          `M${-56 + ((index * 31) % 116)} ${-190 + ((index * 23) % 80)}l8 6`,
          [ink.red, ink.gold, ink.pale, ink.cream][index % 4] ?? ink.red,
          8,
        ),
      ) +
      box(60, -300, 20, 130, '#e5ae5b', 6, 'transform="rotate(20 60 -200)"'),
  ) +
  area('M520 620h160l-14 40H534z', ink.bronze) +
  at(
    300,
    470,
    area('M-60 0L0 150L60 0z', '#d39a52') +
      circle(0, -34, 62, '#cfe0b8') +
      circle(-18, -52, 16, '#e6f0d6'),
    -10,
  ) +
  at(
    900,
    470,
    area('M-60 0L0 150L60 0z', '#d39a52') +
      circle(0, -34, 62, '#f0d58c') +
      circle(-18, -52, 16, '#f9eabf'),
    10,
  );

export const cake = () =>
  ellipse(600, 628, 340, 30, 'url(#gold)') +
  repeat(3, (index) => {
    const [width, y] = [560 - index * 150, 500 - index * 120];
    return (
      box(600 - width / 2, y, width, 116, index % 2 ? '#f4ecd2' : '#f0c0b3', 12) +
      line(`M${600 - width / 2 + 8} ${y + 64}h${width - 16}`, index % 2 ? ink.red : '#8d4a34', 10) +
      repeat(Math.floor(width / 50), (drop) =>
        area(
          `M${606 - width / 2 + drop * 50} ${y}h46q0 ${34 + ((drop * 13) % 24)} -23 ${34 + ((drop * 13) % 24)}t-23 ${-34 - ((drop * 13) % 24)}z`,
          ink.cream,
        ),
      ) +
      repeat(
        Math.floor(width / 76),
        (rose) =>
          circle(640 - width / 2 + rose * 76, y - 8, 22, ink.red) +
          line(`M${632 - width / 2 + rose * 76} ${y - 8}a8 8 0 1 1 16 4`, '#e79b8f', 5),
      )
    );
  }) +
  repeat(
    3,
    (index) =>
      box(552 + index * 40, 170, 12, 66, ink.cream, 4) +
      ellipse(558 + index * 40, 152, 8, 16, ink.glow) +
      halo(558 + index * 40, 150, 70),
  ) +
  repeat(
    2,
    (index) =>
      line(`M${index ? 930 : 270} 616V430`, ink.cream, 7) +
      box(index ? 934 : 274, 430, 90, 60, ink.red) +
      box(index ? 934 : 274, 454, 90, 12, ink.cream) +
      box(index ? 958 : 298, 430, 12, 60, ink.cream),
  );

export const pancakes = () =>
  ellipse(600, 630, 380, 40, 'url(#gold)') +
  ellipse(600, 618, 360, 33, ink.cream) +
  repeat(8, (index) =>
    box(380 + (index % 2) * 12, 566 - index * 33, 430, 36, index % 2 ? '#e2b066' : '#c98a3c', 18),
  ) +
  ellipse(600, 338, 214, 36, '#e9bf7c') +
  area(
    'M440 330Q600 280 770 336Q790 420 760 470Q740 480 736 430Q720 380 690 400Q670 520 640 530Q610 520 612 420Q590 370 560 400Q540 470 520 450Q510 380 440 330z',
    ink.red,
  ) +
  circle(560, 288, 52, ink.cream) +
  circle(640, 284, 56, ink.cream) +
  circle(602, 244, 46, ink.cream) +
  repeat(3, (index) =>
    at(
      530 + index * 74,
      210 + Math.abs(index - 1) * 34,
      area('M0 34Q-40 4 -26 -18Q0 -34 26 -18Q40 4 0 34z', '#c4392f') +
        area('M-22 -20l22 -14l22 14l-22 8z', '#6f9c52'),
    ),
  );
