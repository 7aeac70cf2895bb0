import { moveBy, zoomAt, type View } from './parkMapView.web';

type Hands = {
  getView: () => View;
  /** Shows a view at once, as far as there is ground. */
  show: (view: View) => void;
  /** Goes there softly. */
  glide: (view: View, duration: number) => void;
  /** The map stands still. */
  rest: () => void;
};

type Point = { x: number; y: number };

/** A finger may tremble so much and still tap. */
const SLACK = 6;
const DOUBLE_TAP = 300;
/** A thrown map rolls for so long, in milliseconds. */
const ROLL = 260;
const STEP = 80;

const middle = ([a, b = a]: Point[]): Point => {
  const first = a ?? { x: 0, y: 0 };
  const second = b ?? first;
  return { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 };
};
const spread = ([a, b]: Point[]) => (a && b ? Math.hypot(a.x - b.x, a.y - b.y) : 0);

const keys: Partial<Record<string, (view: View) => View>> = {
  ArrowLeft: (view) => moveBy(view, STEP, 0),
  ArrowRight: (view) => moveBy(view, -STEP, 0),
  ArrowUp: (view) => moveBy(view, 0, STEP),
  ArrowDown: (view) => moveBy(view, 0, -STEP),
  '+': (view) => zoomAt(view, 1.5, 0, 0),
  '-': (view) => zoomAt(view, 1 / 1.5, 0, 0),
};

/** One finger moves the map, two also bring it nearer; so do the wheel, two taps and the keyboard. */
export function followHands(map: HTMLElement, { getView, show, glide, rest }: Hands) {
  const stopping = new AbortController();
  const { signal } = stopping;
  const fingers = new Map<number, Point>();
  let last: { point: Point; spread: number; time: number } | undefined;
  let speed: Point = { x: 0, y: 0 };
  let travelled = 0;
  /** Two fingers do not throw the map. */
  let pinched = false;
  let lastTap = -Infinity;

  const fromMiddle = ({ x, y }: Point): Point => {
    const box = map.getBoundingClientRect();
    return { x: x - box.left - box.width / 2, y: y - box.top - box.height / 2 };
  };
  const hold = () => {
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
    hold();
  };

  const move = (event: PointerEvent) => {
    if (!last || !fingers.has(event.pointerId)) return;
    fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
    const before = last;
    hold();
    const [x, y] = [last.point.x - before.point.x, last.point.y - before.point.y];
    travelled += Math.hypot(x, y) + Math.abs(last.spread - before.spread);
    if (travelled < SLACK) return;
    const elapsed = Math.max(last.time - before.time, 1);
    speed = { x: x / elapsed, y: y / elapsed };
    const moved = moveBy(getView(), x, y);
    const at = fromMiddle(last.point);
    const factor = before.spread && last.spread ? last.spread / before.spread : 1;
    show(zoomAt(moved, factor, at.x, at.y));
  };

  const tap = (event: PointerEvent) => {
    const now = performance.now();
    const isSecond = now - lastTap < DOUBLE_TAP;
    lastTap = isSecond ? -Infinity : now;
    if (!isSecond || (event.target as Element).closest('button')) return;
    const at = fromMiddle({ x: event.clientX, y: event.clientY });
    glide(zoomAt(getView(), 2, at.x, at.y), ROLL);
  };

  const release = (event: PointerEvent) => {
    if (!fingers.delete(event.pointerId)) return;
    if (fingers.size > 0) return hold();
    const isMoving = last && performance.now() - last.time < 60;
    const rolls = isMoving && !pinched && Math.hypot(speed.x, speed.y) > 0.2;
    last = undefined;
    if (travelled < SLACK) {
      if (event.type === 'pointerup') tap(event);
      rest();
    } else if (rolls) {
      glide(moveBy(getView(), speed.x * ROLL, speed.y * ROLL), ROLL * 2);
    } else rest();
  };

  const wheel = (event: WheelEvent) => {
    event.preventDefault();
    const at = fromMiddle({ x: event.clientX, y: event.clientY });
    show(zoomAt(getView(), Math.exp(-event.deltaY / 400), at.x, at.y));
    rest();
  };

  /** The end of a drag is no tap on the pin beneath. */
  const swallow = (event: Event) => {
    if (travelled >= SLACK) event.stopPropagation();
  };
  const type = (event: KeyboardEvent) => {
    const change = keys[event.key];
    if (!change) return;
    event.preventDefault();
    glide(change(getView()), ROLL);
  };

  map.addEventListener('pointerdown', press, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', release, { signal });
  map.addEventListener('wheel', wheel, { signal, passive: false });
  map.addEventListener('click', swallow, { signal, capture: true });
  map.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  map.addEventListener('keydown', type, { signal });
  return () => stopping.abort();
}
