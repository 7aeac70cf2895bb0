import { useEffect } from 'react';

import type { UseHiddenScroll } from './hiddenScroll.types';

export const useHiddenScroll: UseHiddenScroll = (box, open, lower) =>
  useEffect(() => {
    const element: unknown = box.current;
    if (!(element instanceof HTMLElement)) return;
    const restore = ({ target }: Event) => {
      if (!(target instanceof HTMLElement) || target.scrollTop === 0) return;
      if (getComputedStyle(target).overflowY !== 'hidden') return;
      target.scrollTop = 0;
      open();
    };
    const uncover = ({ target }: Event) => {
      if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
      const { x, y, width, height } = target.getBoundingClientRect();
      const inFront = document.elementFromPoint(x + width / 2, y + height / 2);
      if (!element.contains(target) && element.contains(inFront)) lower?.();
    };
    const around = element.parentElement;
    element.addEventListener('scroll', restore, { capture: true });
    around?.addEventListener('focusin', uncover);
    return () => {
      element.removeEventListener('scroll', restore, { capture: true });
      around?.removeEventListener('focusin', uncover);
    };
  }, [box, open, lower]);
