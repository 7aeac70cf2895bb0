import type { Spot } from '@/features/map/map/mapPlane';
import { parkGround } from '@/features/map/map/parkGround';

import { between, keepOnGround, type View } from './parkMapView.web';

/** Pins get smaller when zoomed out, so that they do not hide each other. */
const pinSize = (scale: number) => Math.max(0.64, Math.min(1, 0.4 + scale * 0.2));

/**
 * Moves the map without rendering React components again. `box` contains the picture of the park
 * and elements whose `data-spot` attribute has their position in the park.
 */
export function createMapLayers(box: HTMLElement, picture: HTMLElement, start: View) {
  let view = start;
  let sharpAt = 0;
  let animationFrame = 0;

  function draw(target: View) {
    const { clientWidth: width, clientHeight: height } = box;
    if (!width || !height) return;
    view = keepOnGround(target, width, height);
    const { right, up, scale } = view;
    const toScreen = (spot: Spot) =>
      `translate(${width / 2 + (spot.right - right) * scale}px, ${height / 2 - (spot.up - up) * scale}px)`;

    const corner = toScreen({ right: parkGround.left, up: parkGround.top });
    picture.style.transform = `${corner} scale(${scale / (sharpAt || 1)})`;
    box.style.setProperty('--pin', String(pinSize(scale)));
    box.querySelectorAll<HTMLElement>('[data-spot]').forEach((element) => {
      const [spotRight = 0, spotUp = 0] = (element.dataset.spot ?? '').split(' ').map(Number);
      element.style.transform = toScreen({ right: spotRight, up: spotUp });
    });
  }

  /**
   * While moving, the picture is only scaled, which is fast but blurred. This renders it sharply.
   */
  function rest() {
    if (sharpAt === view.scale) return;
    sharpAt = view.scale;
    picture.style.width = `${parkGround.width * sharpAt}px`;
    draw(view);
  }

  const stop = () => cancelAnimationFrame(animationFrame);

  const glide = (target: View, duration: number) => {
    stop();
    const [from, to] = [view, keepOnGround(target, box.clientWidth, box.clientHeight)];
    const begin = performance.now();
    const fly = (now: number) => {
      const part = Math.min(Math.max(now - begin, 0) / duration, 1);
      draw(between(from, to, part));
      if (part < 1) animationFrame = requestAnimationFrame(fly);
      else rest();
    };
    animationFrame = requestAnimationFrame(fly);
  };

  return {
    getView: () => view,
    rest,
    stop,
    /** Also positions elements that React has just added. */
    refresh: () => draw(view),
    show: (target: View) => {
      stop();
      draw(target);
    },
    glide,
    showSpot: (spot: Spot) => glide({ ...view, ...spot }, 300),
  };
}

export type MapLayers = ReturnType<typeof createMapLayers>;
