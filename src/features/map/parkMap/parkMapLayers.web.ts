import type { Spot } from '@/features/map/map/mapPlane';
import { parkGround } from '@/features/map/map/parkGround';

import { between, keepOnGround, type View } from './parkMapView.web';

/** Pins are smaller from afar, where they would hide each other. */
const pinSize = (scale: number) => Math.max(0.64, Math.min(1, 0.4 + scale * 0.2));

/**
 * Moves the map on the page without drawing it anew: `box` holds the picture of the park, and
 * everything whose `data-spot` tells where in the park it stands.
 */
export function layMap(box: HTMLElement, picture: HTMLElement, start: View) {
  let view = start;
  let sharpAt = 0;
  let flight = 0;

  function draw(wish: View) {
    const { clientWidth: width, clientHeight: height } = box;
    if (!width || !height) return;
    view = keepOnGround(wish, width, height);
    const { right, up, scale } = view;
    const toScreen = (spot: Spot) =>
      `translate(${width / 2 + (spot.right - right) * scale}px, ${height / 2 - (spot.up - up) * scale}px)`;

    const corner = toScreen({ right: parkGround.left, up: parkGround.top });
    picture.style.transform = `${corner} scale(${scale / (sharpAt || 1)})`;
    box.style.setProperty('--pin', String(pinSize(scale)));
    box.querySelectorAll<HTMLElement>('[data-spot]').forEach((standing) => {
      const [spotRight = 0, spotUp = 0] = (standing.dataset.spot ?? '').split(' ').map(Number);
      standing.style.transform = toScreen({ right: spotRight, up: spotUp });
    });
  }

  /** At another size than its own the picture is quick to move, and blurred: now it gets its size. */
  function rest() {
    if (sharpAt === view.scale) return;
    sharpAt = view.scale;
    picture.style.width = `${parkGround.width * sharpAt}px`;
    draw(view);
  }

  const stop = () => cancelAnimationFrame(flight);

  const glide = (wish: View, duration: number) => {
    stop();
    const [from, to] = [view, keepOnGround(wish, box.clientWidth, box.clientHeight)];
    const begin = performance.now();
    const fly = (now: number) => {
      const part = Math.min(Math.max(now - begin, 0) / duration, 1);
      draw(between(from, to, part));
      if (part < 1) flight = requestAnimationFrame(fly);
      else rest();
    };
    flight = requestAnimationFrame(fly);
  };

  return {
    getView: () => view,
    rest,
    stop,
    /** What React has just added takes its place, too. */
    refresh: () => draw(view),
    show: (wish: View) => {
      stop();
      draw(wish);
    },
    glide,
    showSpot: (spot: Spot) => glide({ ...view, ...spot }, 300),
  };
}

export type LaidMap = ReturnType<typeof layMap>;
