import { useEffect } from 'react';

import type { UseDragArea } from './useDragArea.types';

/** So far a mouse may move and still click. */
const SLACK = 8;

export const useDragArea: UseDragArea = (area) =>
  useEffect(() => {
    const element: unknown = area.current;
    if (!(element instanceof HTMLElement)) return;
    const stopping = new AbortController();
    const { signal } = stopping;
    let start = 0;
    const press = ({ clientX }: PointerEvent) => void (start = clientX);
    const click = (event: MouseEvent) => {
      // A key and a screen reader click without having pressed.
      if (event.detail > 0 && Math.abs(event.clientX - start) > SLACK) event.stopPropagation();
    };
    element.addEventListener('pointerdown', press, { signal, capture: true });
    element.addEventListener('click', click, { signal, capture: true });
    // A picture would leave the page with the mouse.
    element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    return () => stopping.abort();
  }, [area]);
