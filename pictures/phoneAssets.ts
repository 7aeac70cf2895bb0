import { inks, mix } from './inks';
import { litEmblem } from './lights';
import { logo } from './logo';
import { fleur, lantern } from './ornaments';
import { row, type Picture } from './picture';
import { type Drawing, clipped, place, rect, withGlow, withTiles } from './svg';

const appIcon =
  (size: number, radius: number, ground = true) =>
  (): Drawing =>
    (ground
      ? withGlow(
          [
            [0, inks.green],
            [0.6, inks.greenDeep],
            [1, inks.night],
          ],
          (paint) => rect(0, 0, size, size, paint),
        ) +
        withTiles(
          { width: size / 6, height: (size / 6) * 1.4 },
          place(fleur(inks.goldBright), { x: size / 24, y: size / 18, scale: size / 460 }),
          (paint) => rect(0, 0, size, size, { fill: paint, opacity: 0.1 }),
        )
      : '') + place(litEmblem(radius), { x: size / 2, y: size * 0.49 });

/** Pictures that the phones' systems need, such as app icons. */
export const phoneAssets: Record<string, Picture> = {
  'assets/icon.png': row(1024, 1024, appIcon(1024, 250), { scale: 1, quality: 'full' }),
  'assets/adaptive-icon.png': row(1024, 1024, appIcon(1024, 175, false), {
    scale: 1,
    quality: 'full',
  }),
  'assets/splash.png': row(
    414,
    896,
    () =>
      withGlow(
        [
          [0, inks.green],
          [0.7, inks.greenDeep],
          [1, inks.night],
        ],
        (paint) => rect(0, 0, 414, 896, paint),
      ) +
      // The name is as large and as bright as in the first frame of the loading animation.
      place(logo(inks.goldBright, mix(inks.green, inks.goldBright, 0.5)), {
        x: 59.2,
        y: 402.1,
        scale: 2.548,
      }),
    { quality: 'full' },
  ),
  'assets/notification_icon.png': row(
    96,
    96,
    () => place(lantern({ radius: 27, color: inks.white, cord: 12, tassel: 15 }), { x: 48, y: 47 }),
    { scale: 1 },
  ),
  'assets/favicon.png': row(
    96,
    96,
    () => clipped(rect(0, 0, 96, 96, { rx: 20 }), appIcon(96, 25)()),
    { scale: 1 },
  ),
};
