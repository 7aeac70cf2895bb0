/*
 * Builds scenes of the park as strings of SVG markup, by adding up shapes from the drawing
 * helpers. SVG paints in document order, so the order of the additions decides what covers what,
 * and moving a term can hide it or bring it to the front. The scenes share a layout about 1200
 * units wide. `home` calls `frame` itself with its own height; the other functions return bare
 * fragments, which pictures.ts wraps in a frame.
 */
import { area, around, at, box, chance, circle, ellipse, ink, line, repeat } from './draw';
import { person } from './people';
import { frame, GROUND, halo, lamp, lantern, lanterns, treetops } from './scenery';

/** Lamps on the far shore, and their light on the water. */
export const lake = () =>
  repeat(11, (index) => {
    // Eleven lamps run from x = 50 to 50 + 10 × 112 = 1170. The dashed streak below each one is
    // 60, 90 or 120 units long, by `index % 3`.
    const x = 50 + index * 112;
    return (
      lamp(x, 626, 74) +
      line(
        `M${x} 640v${60 + (index % 3) * 30}`,
        ink.glow,
        8,
        'opacity=".35" stroke-dasharray="14 9"',
      )
    );
  }) +
  box(430, 470, 340, 150, ink.cream) +
  repeat(6, (index) => area(`M${450 + index * 54} 620v-90a18 18 0 0 1 36 0v90z`, ink.glow)) +
  area('M400 474L600 350L800 474z', ink.moss) +
  box(592, 310, 16, 50, 'url(#gold)') +
  circle(600, 304, 13, ink.glow) +
  halo(600, 540, 330, 0.5) +
  box(380, 616, 440, 18, 'url(#wood)') +
  repeat(4, (index) =>
    at(
      160 + index * 300,
      720 + (index % 2) * 30,
      area('M-50 0h90a40 12 0 1 1 -90 0z', ink.leaf) +
        repeat(5, (leaf) =>
          at(0, -4, ellipse(0, -15, 7, 17, leaf % 2 ? ink.rose : ink.cream), -56 + leaf * 28),
        ),
    ),
  );

/** Arrows to everywhere. */
export const signpost = () =>
  box(588, 190, 26, GROUND - 180, 'url(#wood)', 6) +
  circle(601, 180, 22, 'url(#gold)') +
  repeat(4, (index) =>
    at(
      600,
      250 + index * 86,
      index % 2
        ? area(
            'M-250 -32H30V32H-250L-290 0z',
            [ink.red, ink.moss, ink.blue, ink.copper][index] ?? ink.red,
          )
        : area(
            'M-30 -32H250L290 0L250 32H-30z',
            [ink.red, ink.moss, ink.blue, ink.copper][index] ?? ink.red,
          ),
      index % 2 ? 3 : -3,
    ),
  ) +
  at(720, 246, circle(0, -8, 9, ink.cream) + line('M0 6V24', ink.cream, 10), -3) +
  at(450, 338, area('M-20 14V-6L0 -22L20 -6V14z', ink.cream), 3) +
  at(
    720,
    418,
    area('M0 -22l6 14l16 2l-12 10l4 16l-14 -9l-14 9l4 -16l-12 -10l16 -2z', ink.cream),
    -3,
  ) +
  at(450, 508, line('M-20 0H20M8 -12L22 0L8 12', ink.cream, 7), 183) +
  lamp(300, GROUND, 250) +
  lamp(900, GROUND, 250) +
  repeat(9, (index) =>
    area(`M${470 + index * 30} 656q8 -44 24 -10q14 -30 22 10z`, index % 2 ? ink.moss : ink.leaf),
  );

/** Little houses with lit windows. */
export const lanternStreet = () =>
  repeat(6, (index) => {
    // Houses stand 190 apart and are 170 wide, while the roofs overhang by 12 on both sides, so
    // neighbouring roofs overlap by 4. The remainder varies the heights without chance: index 1
    // gives 250 + 67 = 317, index 2 gives 250 + 134 % 110 = 274. At the minimum of 250 the lower
    // windows end 92 above the ground and the door's arch reaches 79, so a much smaller base would
    // make them collide.
    const [x, height] = [40 + index * 190, 250 + ((index * 67) % 110)];
    // One paint for each of the six houses; a seventh would fall back to red. The same paint draws
    // the bar down each window, so that it matches the wall.
    const paint = [ink.red, '#d7b668', ink.moss, ink.cream, ink.blue, ink.copper][index] ?? ink.red;
    return (
      box(x, GROUND - height, 170, height, paint) +
      area(
        `M${x - 12} ${GROUND - height}L${x + 85} ${GROUND - height - 90}L${x + 182} ${GROUND - height}z`,
        ink.night,
      ) +
      repeat(
        4,
        (pane) =>
          box(
            x + 26 + (pane % 2) * 72,
            GROUND - height + 30 + Math.floor(pane / 2) * 74,
            44,
            54,
            ink.glow,
            4,
          ) +
          line(
            `M${x + 48 + (pane % 2) * 72} ${GROUND - height + 30 + Math.floor(pane / 2) * 74}v54`,
            paint,
            5,
          ),
      ) +
      area(`M${x + 62} ${GROUND}v-56a23 23 0 0 1 46 0v56z`, ink.brown)
    );
  }) + repeat(5, (index) => lamp(130 + index * 236, 700, 190));

/** Roses, a bench and a fountain. */
export const garden = () => {
  // The roses on the arch take their sizes from this source first, then the flower bed its
  // positions and sizes. The thirty roses sit at radius 140, midway between the arch's curves of
  // 150 and 130, and step by 6 degrees from 180 to 354, which covers the upper half of the circle.
  const any = chance('roses');
  return (
    ellipse(600, 590, 200, 40, ink.blue) +
    line(
      'M600 590V470M600 470Q560 420 540 560M600 470Q640 420 660 560M600 470Q510 400 480 570M600 470Q690 400 720 570',
      ink.pale,
      7,
      'opacity=".8"',
    ) +
    ellipse(600, 606, 214, 34, 'none', 'stroke="#dcd6bc" stroke-width="15"') +
    area('M180 660V380a150 150 0 0 1 300 0v280h-20V384a130 130 0 0 0 -260 0v276z', ink.moss) +
    repeat(30, (index) =>
      circle(
        ...around(330, 384, 140, 180 + index * 6),
        any(12, 20),
        [ink.red, ink.rose, ink.cream][index % 3] ?? ink.red,
      ),
    ) +
    at(
      880,
      610,
      box(-130, -70, 260, 20, 'url(#wood)', 6) +
        box(-130, -130, 260, 18, 'url(#wood)', 6) +
        box(-130, -164, 260, 18, 'url(#wood)', 6) +
        line('M-110 -170V20M110 -170V20', ink.night, 12),
    ) +
    repeat(64, (index) => {
      // The position is drawn once and kept, so that a flower lands on its own bush, 10 units
      // higher. Odd bushes get a flower: rose where `index % 4` is 1, gold where it is 3.
      const [x, y] = [any(0, 1200), any(680, 800)];
      return (
        circle(x, y, any(12, 28), index % 4 ? ink.leaf : ink.moss) +
        (index % 2
          ? circle(
              x,
              y - 10,
              any(9, 17),
              [ink.red, ink.rose, ink.cream, ink.gold][index % 4] ?? ink.red,
            )
          : '')
      );
    }) +
    lamp(760, 640, 240)
  );
};

/** A card of gold in the evening. */
export const seasonCard = () => {
  // The card is drawn around its own centre, so `at` can place and tilt it without shifting it
  // sideways. The faint band ends in the same corner radius of 26 as the box; change both
  // together, or it will stick out at the lower corners.
  const card = (paint: string) =>
    box(-270, -170, 540, 340, paint, 26) +
    box(-270, -170, 540, 340, 'none', 26, `stroke="${ink.light}" stroke-width="4"`) +
    area(
      'M-270 60Q0 -60 270 40V144a26 26 0 0 1 -26 26H-244a26 26 0 0 1 -26 -26z',
      ink.cream,
      'opacity=".12"',
    );
  // The gold card comes second and so lies on top of the green one. Its star and bars are inside
  // the same `at` call and tilt with it. The bars follow from the index alone and encode nothing:
  // widths cycle through 4, 8 and 12, and the step of 16 leaves a gap of at least 4.
  return (
    halo(600, 400, 430, 0.8) +
    at(500, 440, card(ink.moss), -12) +
    at(
      660,
      410,
      card('#b4974f') +
        area('M-200 -110l14 30l33 4l-24 23l6 33l-29 -16l-29 16l6 -33l-24 -23l33 -4z', ink.cream) +
        repeat(26, (index) =>
          box(-210 + index * 16, 60, 4 + ((index * 7) % 3) * 4, 74, ink.night),
        ) +
        box(-224, -10, 190, 18, ink.cream, 9, 'opacity=".8"') +
        box(-224, 20, 120, 12, ink.cream, 6, 'opacity=".5"'),
      6,
    )
  );
};

/** Candles on white cloths, and lanterns above them. */
export const restaurantEvening = () =>
  repeat(3, (index) => {
    const x = 200 + index * 400;
    // `(side + 1) / 2` turns -1 and 1 into 0 and 1, so table 0 seats persons 0 and 1, and table 1
    // seats persons 1 and 2. Taking the options type from `person` itself keeps the two in step.
    const guest = (side: number, options: Parameters<typeof person>[1]) =>
      at(x + side * 150, 742, person(index + (side + 1) / 2, options), 0, 0.92);
    // Guests are painted before the cloth, which therefore covers whatever of them reaches past
    // the table's edge. The candle and glasses follow, to stand on top of it.
    return (
      guest(-1, { coat: [ink.night, ink.moss, ink.blue][index], right: [66, 50] }) +
      guest(1, { coat: [ink.red, ink.gold, ink.rose][index], left: [-66, 50], skirt: true }) +
      area(`M${x - 104} 570h208l22 190h-252z`, '#ded5b8') +
      ellipse(x, 570, 104, 21, ink.cream) +
      halo(x, 506, 150) +
      box(x - 5, 500, 10, 64, ink.cream) +
      ellipse(x, 488, 7, 14, ink.glow) +
      repeat(2, (side) =>
        at(
          x + (side ? 62 : -62),
          560,
          area('M-18 -50h36q-2 34 -18 34t-18 -34z', side ? '#dfc169' : '#7c2436') +
            line('M0 -16V4M-10 5h20', ink.pale, 4),
        ),
      )
    );
  }) + lanterns([-20, 230], [1220, 230], { sag: 60, count: 13, size: 13 });

/** The picture behind the home tab's header: tall, calm where the texts stand. */
export function home() {
  // These sizes go to `frame` at the end and also bound the scattered stars and glints, so both
  // uses have to agree.
  const [width, height] = [1200, 1520];
  const any = chance('home');
  // The legs and halo scale with the radius: at r = 210 the feet land 273 below the hub, at y =
  // 1073, above the water's edge at 1110. Sixteen spokes of 22.5 degrees close the full circle.
  const wheel = (x: number, y: number, r: number) =>
    halo(x, y, r * 1.5, 0.4) +
    line(`M${x} ${y}l${-r * 0.5} ${r * 1.3}M${x} ${y}l${r * 0.5} ${r * 1.3}`, ink.bronze, 13) +
    circle(x, y, r, 'none', `stroke="${ink.light}" stroke-width="7"`) +
    repeat(
      16,
      (index) =>
        line(`M${x} ${y}L${around(x, y, r, index * 22.5).join(' ')}`, ink.gold, 3) +
        circle(...around(x, y, r, index * 22.5), 9, ink.glow) +
        halo(...around(x, y, r, index * 22.5), 30),
    ) +
    circle(x, y, 20, 'url(#gold)');
  // Layers run from back to front: sky, stars, moon, far trees, wheel, track, near trees, water,
  // lanterns. The track is one path painted twice, 18 wide in dark and then 9 wide in gold, which
  // leaves a dark edge, so the two path strings must stay identical. The two lantern chains join
  // at (640, 450), the end of the first and the start of the second.
  return frame(
    box(0, 0, width, height, 'url(#sky)') +
      repeat(120, () =>
        circle(
          any(0, width),
          any(0, 720),
          any(1, 3),
          ink.cream,
          `opacity="${any(0.2, 0.9).toFixed(2)}"`,
        ),
      ) +
      halo(1075, 330, 210, 0.5) +
      circle(1075, 330, 54, ink.cream) +
      treetops('home far', 960, 120, ink.leaf) +
      wheel(300, 800, 210) +
      line(
        'M560 1060C640 1050 660 700 760 700S860 1040 960 1000S1060 800 1260 820',
        ink.night,
        18,
      ) +
      line(
        'M560 1060C640 1050 660 700 760 700S860 1040 960 1000S1060 800 1260 820',
        'url(#gold)',
        9,
      ) +
      treetops('home near', 1070, 130, ink.tree) +
      box(0, 1110, width, 500, 'url(#water)') +
      repeat(60, () =>
        line(
          `M${any(-20, width)} ${any(1120, height)}h${any(30, 170)}`,
          any() > 0.4 ? ink.glow : ink.pale,
          3,
          `opacity="${any(0.12, 0.5).toFixed(2)}"`,
        ),
      ) +
      repeat(9, (index) => lantern(60 + index * 136, 1112 + (index % 2) * 16, 17)) +
      lanterns([-40, 560], [640, 450], { sag: 110, count: 9, size: 15 }) +
      lanterns([640, 450], [1240, 580], { sag: 100, count: 8, size: 15 }),
    width,
    height,
  );
}
