import { moveBy, zoomAt, type View } from './parkMapView.web';

type MapControls = {
  getView: () => View;
  /** Shows a view without animation. Stops at the edges of the drawing. */
  show: (view: View) => void;
  /** Moves to a view with an animation; the duration is in milliseconds. */
  glide: (view: View, duration: number) => void;
  /** Called when the map stops moving. */
  rest: () => void;
};

type Point = { x: number; y: number };

/** A touch that moves less than this many points is still a tap. */
const TAP_TOLERANCE = 6;
const DOUBLE_TAP_MS = 300;
/** Duration of animations, in milliseconds. */
const ANIMATION_MS = 260;
const KEY_STEP = 80;

const middle = ([a, b = a]: Point[]): Point => {
  const first = a ?? { x: 0, y: 0 };
  const second = b ?? first;
  return { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 };
};
const spread = ([a, b]: Point[]) => (a && b ? Math.hypot(a.x - b.x, a.y - b.y) : 0);

const keys: Partial<Record<string, (view: View) => View>> = {
  ArrowLeft: (view) => moveBy(view, KEY_STEP, 0),
  ArrowRight: (view) => moveBy(view, -KEY_STEP, 0),
  ArrowUp: (view) => moveBy(view, 0, KEY_STEP),
  ArrowDown: (view) => moveBy(view, 0, -KEY_STEP),
  '+': (view) => zoomAt(view, 1.5, 0, 0),
  '-': (view) => zoomAt(view, 1 / 1.5, 0, 0),
};

/**
 * Moves the map with one finger or the arrow keys, and zooms with two fingers, the wheel, a double
 * tap or "+" and "-".
 */
export function handleGestures(map: HTMLElement, { getView, show, glide, rest }: MapControls) {
  const stopping = new AbortController();
  const { signal } = stopping;
  const fingers = new Map<number, Point>();
  let last: { point: Point; spread: number; time: number } | undefined;
  let speed: Point = { x: 0, y: 0 };
  let travelled = 0;
  /** After a pinch the map does not keep moving. */
  let pinched = false;
  let lastTap = -Infinity;

  const fromMiddle = ({ x, y }: Point): Point => {
    const box = map.getBoundingClientRect();
    return { x: x - box.left - box.width / 2, y: y - box.top - box.height / 2 };
  };
  const rememberFingers = () => {
    const points = [...fingers.values()];
    last = { point: middle(points), spread: spread(points), time: performance.now() };
  };

  const press = (event: PointerEvent) => {
    if (event.button !== 0) return;
    fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
    pinched = fingers.size > 1;
    if (!pinched) travelled = 0;
    speed = { x: 0, y: 0 };
    show(getView());
    rememberFingers();
  };

  const move = (event: PointerEvent) => {
    if (!last || !fingers.has(event.pointerId)) return;
    fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
    const before = last;
    rememberFingers();
    const [x, y] = [last.point.x - before.point.x, last.point.y - before.point.y];
    travelled += Math.hypot(x, y) + Math.abs(last.spread - before.spread);
    if (travelled < TAP_TOLERANCE) return;
    const elapsed = Math.max(last.time - before.time, 1);
    speed = { x: x / elapsed, y: y / elapsed };
    const moved = moveBy(getView(), x, y);
    const at = fromMiddle(last.point);
    const factor = before.spread && last.spread ? last.spread / before.spread : 1;
    show(zoomAt(moved, factor, at.x, at.y));
  };

  const tap = (event: PointerEvent) => {
    const now = performance.now();
    const isSecond = now - lastTap < DOUBLE_TAP_MS;
    lastTap = isSecond ? -Infinity : now;
    if (!isSecond || (event.target as Element).closest('button')) return;
    const at = fromMiddle({ x: event.clientX, y: event.clientY });
    glide(zoomAt(getView(), 2, at.x, at.y), ANIMATION_MS);
  };

  const release = (event: PointerEvent) => {
    if (!fingers.delete(event.pointerId)) return;
    if (fingers.size > 0) return rememberFingers();
    const isMoving = last && performance.now() - last.time < 60;
    const keepsMoving = isMoving && !pinched && Math.hypot(speed.x, speed.y) > 0.2;
    last = undefined;
    if (travelled < TAP_TOLERANCE) {
      if (event.type === 'pointerup') tap(event);
      rest();
    } else if (keepsMoving) {
      glide(moveBy(getView(), speed.x * ANIMATION_MS, speed.y * ANIMATION_MS), ANIMATION_MS * 2);
    } else rest();
  };

  const wheel = (event: WheelEvent) => {
    event.preventDefault();
    const at = fromMiddle({ x: event.clientX, y: event.clientY });
    show(zoomAt(getView(), Math.exp(-event.deltaY / 400), at.x, at.y));
    rest();
  };

  /** Prevents the end of a drag from counting as a click on a pin. With a key, `detail` is 0. */
  const ignoreClickAfterDrag = (event: MouseEvent) => {
    if (event.detail > 0 && travelled >= TAP_TOLERANCE) event.stopPropagation();
  };
  const type = (event: KeyboardEvent) => {
    const change = keys[event.key];
    if (!change) return;
    event.preventDefault();
    glide(change(getView()), ANIMATION_MS);
  };

  map.addEventListener('pointerdown', press, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', release, { signal });
  map.addEventListener('wheel', wheel, { signal, passive: false });
  map.addEventListener('click', ignoreClickAfterDrag, { signal, capture: true });
  map.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  map.addEventListener('keydown', type, { signal });
  return () => stopping.abort();
}
