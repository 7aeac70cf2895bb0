import type { Spot } from '@/features/map/map/mapPlane';
import { parkGround } from '@/features/map/map/parkGround';

/** The visible part of the park: the spot in the middle, and the scale in points per metre. */
export type View = Spot & { scale: number };

const MAX_SCALE = 12;
/** Even when zoomed out fully, the map can be moved: the sheet may cover half of it. */
const SPARE_GROUND = 1.35;

const clamp = (value: number, min: number, max: number) =>
  min > max ? (min + max) / 2 : Math.max(min, Math.min(max, value));

/** The view closest to the requested one that shows nothing outside the drawing. */
export function keepOnGround(target: View, width: number, height: number): View {
  const { left, top, width: across, height: down } = parkGround;
  const farthest = Math.max(width / across, height / down) * SPARE_GROUND;
  const scale = clamp(target.scale, farthest, MAX_SCALE);
  const [halfWidth, halfHeight] = [width / scale / 2, height / scale / 2];
  return {
    scale,
    right: clamp(target.right, left + halfWidth, left + across - halfWidth),
    up: clamp(target.up, top - down + halfHeight, top - halfHeight),
  };
}

/** Zooms around a point that is x points right of and y points below the middle. */
export function zoomAt(view: View, factor: number, x: number, y: number): View {
  const scale = view.scale * factor;
  const shift = 1 / view.scale - 1 / scale;
  return { scale, right: view.right + x * shift, up: view.up - y * shift };
}

export const moveBy = (view: View, x: number, y: number): View => ({
  ...view,
  right: view.right - x / view.scale,
  up: view.up + y / view.scale,
});

const ease = (part: number) => (part < 0.5 ? 4 * part ** 3 : 1 - (2 - 2 * part) ** 3 / 2);

/** A step of an animation, from 0 to 1. The scale changes exponentially, which looks even. */
export function between(from: View, to: View, part: number): View {
  const progress = ease(part);
  const mix = (a: number, b: number) => a + (b - a) * progress;
  return {
    scale: from.scale * (to.scale / from.scale) ** progress,
    right: mix(from.right, to.right),
    up: mix(from.up, to.up),
  };
}
