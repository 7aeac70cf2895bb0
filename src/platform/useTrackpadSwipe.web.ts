import { useEffect, useEffectEvent } from 'react';

import type { UseTrackpadSwipe } from './useTrackpadSwipe.types';

/** How far a swipe must go to turn a page. */
const TURN_PX = 30;
/** A swipe rolls on by itself after the fingers have left. It has ended after this pause. */
const PAUSE_MS = 100;

export const useTrackpadSwipe: UseTrackpadSwipe = (area, turn) => {
  const turnPage = useEffectEvent(turn);
  useEffect(() => {
    const element: unknown = area.current;
    if (!(element instanceof HTMLElement)) return;
    let distance = 0;
    let last = 0;
    const roll = (event: WheelEvent) => {
      const { deltaX, deltaY, timeStamp } = event;
      if (Math.abs(deltaX) <= Math.abs(deltaY)) return;
      // Otherwise the browser would leave the page.
      event.preventDefault();
      const before = timeStamp - last > PAUSE_MS ? 0 : distance;
      distance = before + deltaX;
      last = timeStamp;
      if (Math.abs(before) < TURN_PX && Math.abs(distance) >= TURN_PX)
        turnPage(Math.sign(distance));
    };
    element.addEventListener('wheel', roll, { passive: false });
    return () => element.removeEventListener('wheel', roll);
  }, [area]);
};
