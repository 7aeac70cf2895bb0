/*
 * Draws four fairground games as SVG fragments. Ring toss, shooting gallery and lucky wheel pass
 * their contents to stall, which wraps them in a back wall, counter, awning, bulbs and posts; the
 * duck pond is drawn without it. Contents use canvas coordinates and are painted before the front
 * of the stall, so whatever reaches behind the counter or the awning is covered. Places and
 * colours come from index arithmetic, with no random numbers drawn here.
 */
import { area, around, at, box, circle, ellipse, ink, line, repeat } from './draw';
import { halo, lamp } from './scenery';

/**
 * The open space for content lies between the posts at x 166 and 1034 and from below the awning,
 * whose straight sides end at y 242, down to the counter at 560. The ten awning strips of 92 cover
 * x 140 to 1060.
 */
const stall = (content: string, paint: string) =>
  box(180, 240, 840, 400, '#1f332a', 8) +
  content +
  box(150, 560, 900, 90, 'url(#wood)', 8) +
  line('M150 562h900', ink.gold, 9) +
  repeat(10, (index) =>
    area(`M${140 + index * 92} 150h92v92q-46 50 -92 0z`, index % 2 ? ink.cream : paint),
  ) +
  box(130, 130, 940, 30, 'url(#gold)', 10) +
  repeat(
    12,
    (index) => circle(170 + index * 78, 145, 8, ink.glow) + halo(170 + index * 78, 145, 28),
  ) +
  line('M166 240V650M1034 240V650', ink.bronze, 16);

/**
 * The origin lies between head and body, and the ears and head are painted before the face so that
 * the features stay visible.
 */
const bear = (x: number, y: number, colour: string, size = 1) =>
  at(
    x,
    y,
    circle(-20, -46, 13, colour) +
      circle(20, -46, 13, colour) +
      circle(0, -28, 29, colour) +
      ellipse(0, 26, 33, 36, colour) +
      ellipse(0, -20, 12, 9, ink.light) +
      circle(-10, -34, 4, ink.night) +
      circle(10, -34, 4, ink.night) +
      circle(0, -24, 4, ink.night) +
      line('M-30 10l-18 18M30 10l18 18', colour, 16),
    0,
    size,
  );

/** Bottles, rings and bears. */
export const ringToss = () =>
  stall(
    repeat(6, (index) =>
      bear(
        250 + index * 140,
        340,
        [ink.copper, ink.rose, ink.gold, ink.blue][index % 4] ?? ink.gold,
        0.95,
      ),
    ) +
      box(190, 378, 820, 14, ink.bronze) +
      repeat(8, (index) => {
        const x = 250 + index * 100;
        // The path is relative to x: a neck 24 wide opens to a body 64 wide. The foot lands at 420
        // + 36 + 40 + 66 = 562, just behind the counter's edge at 560, so the bottles appear to
        // stand on it.
        return (
          area(
            `M${x - 12} 420h24v36q20 16 20 40v66h-64v-66q0 -24 20 -40z`,
            index % 2 ? ink.moss : ink.blue,
          ) + box(x - 15, 412, 30, 13, ink.gold, 4)
        );
      }) +
      ellipse(450, 446, 46, 13, 'none', `stroke="${ink.red}" stroke-width="11"`) +
      ellipse(
        690,
        240,
        50,
        20,
        'none',
        `stroke="${ink.glow}" stroke-width="11" transform="rotate(-24 690 240)"`,
      ),
    ink.red,
  );

/** Ducks of tin, all swimming one way. */
export const shootingGallery = () =>
  stall(
    repeat(
      3,
      (row) =>
        repeat(6, (index) => {
          // The middle row is shifted by 60 so that its ducks stand between those of the rows
          // above and below.
          const [x, y] = [250 + index * 140 + (row % 2) * 60, 312 + row * 84];
          // Leaves out a duck that would run into the right post. This affects the sixth of the
          // middle row, at 250 + 700 + 60 = 1010, so that row has five; the others end at 950.
          return x > 990
            ? ''
            : at(
                x,
                y,
                area(
                  'M-46 0q4 -22 40 -18q4 -30 28 -30q26 2 24 26q-4 40 -40 44h-20q-30 -2 -32 -22z',
                  row === 1 ? ink.gold : ink.cream,
                ) +
                  area('M46 -28l22 6l-22 8z', '#d8823f') +
                  circle(30, -28, 4, ink.night) +
                  circle(-4, 4, 11, ink.red) +
                  circle(-4, 4, 5, ink.cream),
              );
        }) +
        line(
          `M190 ${342 + row * 84}q26 -14 52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0t52 0`,
          ink.blue,
          9,
        ),
    ),
    ink.blue,
  );

/** A wheel with numbers, and shelves of chocolate. */
export const luckyWheel = () =>
  stall(
    repeat(2, (side) =>
      repeat(
        3,
        (row) =>
          repeat(
            3,
            (index) =>
              box(
                212 + side * 600 + index * 62,
                290 + row * 84,
                50,
                44,
                [ink.red, ink.gold, ink.copper][(index + row) % 3] ?? ink.gold,
                4,
              ) +
              line(
                `M${237 + side * 600 + index * 62} ${290 + row * 84}v44M${212 + side * 600 + index * 62} ${312 + row * 84}h50`,
                ink.cream,
                4,
              ),
          ) + box(200 + side * 600, 336 + row * 84, 200, 9, ink.bronze),
      ),
    ) +
      repeat(16, (index) => {
        // The two rim points of one segment. Sixteen steps of 22.5 degrees make 360, so the last
        // segment ends where the first begins; a different count needs a different angle.
        const [a, b] = [
          around(600, 400, 168, index * 22.5),
          around(600, 400, 168, index * 22.5 + 22.5),
        ];
        // Odd segments are cream, and the even ones run red, gold, moss and repeat, because index
        // % 3 gives 0, 2, 1 for 0, 2, 4. The arc takes the short way round, as a segment is far
        // below 180 degrees.
        return (
          area(
            `M600 400L${a.join(' ')}A168 168 0 0 1 ${b.join(' ')}z`,
            index % 2 ? ink.cream : ([ink.red, ink.moss, ink.gold][index % 3] ?? ink.red),
          ) + circle(...around(600, 400, 168, index * 22.5), 7, ink.glow)
        );
      }) +
      circle(600, 400, 168, 'none', 'stroke="#8d7446" stroke-width="12"') +
      circle(600, 400, 34, 'url(#gold)') +
      area('M600 254l-20 -46h40z', ink.night),
    ink.moss,
  );

/** Rubber ducks in a round pool. */
export const duckPond = () => {
  // Drawn facing right, with a ring on its head for the hook to catch.
  const duck = (colour: string) =>
    area(
      'M-66 10q-4 -40 20 -30q30 8 50 -2q-8 -50 34 -54q44 0 42 42q-2 66 -66 76q-74 4 -80 -32z',
      colour,
    ) +
    area('M78 -40l34 10l-32 14z', '#d8823f') +
    circle(50, -42, 7, ink.night) +
    line('M-40 8q24 22 54 4', '#a5813f', 7) +
    line('M38 -76V-104', ink.bronze, 6) +
    circle(38, -114, 11, 'none', `stroke="${ink.bronze}" stroke-width="6"`);
  // The blue ellipse is smaller and 14 higher than the gold one, so the rim vanishes at the back,
  // where both reach y 492, and shows 28 at the front. The ripples look scattered but are fixed:
  // index 4 gives 340 + 692 % 540 = 492 and 560 + 148 % 96 = 612. A negative first scale mirrors a
  // duck, and the two nearest ducks come last so that they overlap the rest.
  return (
    ellipse(600, 620, 500, 128, 'url(#gold)') +
    ellipse(600, 606, 478, 114, ink.blue) +
    repeat(8, (index) =>
      ellipse(
        340 + ((index * 173) % 540),
        560 + ((index * 37) % 96),
        70,
        9,
        ink.pale,
        'opacity=".5"',
      ),
    ) +
    at(340, 560, duck('#e0bf63'), 0, 0.9) +
    at(860, 566, duck(ink.rose), 0, '-0.9 0.9') +
    at(580, 530, duck(ink.cream), 0, 0.75) +
    at(470, 636, duck('#e0bf63'), 0, 1.1) +
    at(740, 640, duck('#e0bf63'), 0, '-1 1') +
    line('M960 200L700 330V400', ink.bronze, 10) +
    line('M700 400q2 26 20 20q14 -8 6 -22', ink.light, 7) +
    lamp(80, 640, 190)
  );
};
