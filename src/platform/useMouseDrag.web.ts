import { useEffect } from 'react';

import type { UseMouseDrag } from './useMouseDrag.types';

/** So far a mouse may move and still click. */
const SLACK = 5;

/** Follows the mouse, and then lets the browser bring the row to rest. */
function dragByMouse(row: HTMLElement) {
  const stopping = new AbortController();
  const { signal } = stopping;
  const { scrollSnapType } = row.style;
  let start: { x: number; left: number } | undefined;
  let moved = false;

  const press = ({ pointerType, button, clientX }: PointerEvent) => {
    moved = false;
    if (pointerType === 'mouse' && button === 0) start = { x: clientX, left: row.scrollLeft };
  };
  const move = ({ clientX }: PointerEvent) => {
    if (!start) return;
    const distance = start.x - clientX;
    if (Math.abs(distance) > SLACK) moved = true;
    if (!moved) return;
    row.style.scrollSnapType = 'none';
    row.scrollLeft = start.left + distance;
  };
  const release = () => {
    start = undefined;
    if (moved) row.style.scrollSnapType = scrollSnapType;
  };
  row.addEventListener('pointerdown', press, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  // Neither a dragged picture nor a click on what was dragged.
  row.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  const swallow = (event: Event) => {
    if (moved) event.stopPropagation();
  };
  row.addEventListener('click', swallow, { signal, capture: true });
  return () => stopping.abort();
}

export const useMouseDrag: UseMouseDrag = (row) =>
  useEffect(() => {
    const element: unknown = row.current?.getScrollableNode();
    return element instanceof HTMLElement ? dragByMouse(element) : undefined;
  }, [row]);
