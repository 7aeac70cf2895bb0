import { useEffect } from 'react';

import { CLICK_TOLERANCE_PX } from './mouseAndKeyboard.web';
import type { UseMouseDrag } from './useMouseDrag.types';

/** Scrolls with the mouse. After the release, the browser snaps the row into place. */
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
    if (Math.abs(distance) > CLICK_TOLERANCE_PX) moved = true;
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
  return () => stopping.abort();
}

export const useMouseDrag: UseMouseDrag = (row) =>
  useEffect(() => {
    const element: unknown = row.current?.getScrollableNode();
    return element instanceof HTMLElement ? dragByMouse(element) : undefined;
  }, [row]);
