import { useEffect } from 'react';

import type { UseDragArea } from './useDragArea.types';

/** The mouse may move this far during a click. */
const CLICK_TOLERANCE_PX = 8;

export const useDragArea: UseDragArea = (area) =>
  useEffect(() => {
    const element: unknown = area.current;
    if (!(element instanceof HTMLElement)) return;
    const stopping = new AbortController();
    const { signal } = stopping;
    let start = 0;
    const press = ({ clientX }: PointerEvent) => void (start = clientX);
    const click = (event: MouseEvent) => {
      // Clicks of a keyboard or screen reader (`detail` 0) have no start position.
      if (event.detail > 0 && Math.abs(event.clientX - start) > CLICK_TOLERANCE_PX)
        event.stopPropagation();
    };
    element.addEventListener('pointerdown', press, { signal, capture: true });
    element.addEventListener('click', click, { signal, capture: true });
    // Otherwise the browser would drag the picture itself.
    element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    return () => stopping.abort();
  }, [area]);
