import { useEffect } from 'react';

import type { UseHiddenScroll } from './hiddenScroll.types';

export const useHiddenScroll: UseHiddenScroll = (box, open) =>
  useEffect(() => {
    const element: unknown = box.current;
    if (!(element instanceof HTMLElement)) return;
    const restore = ({ target }: Event) => {
      if (!(target instanceof HTMLElement) || target.scrollTop === 0) return;
      if (getComputedStyle(target).overflowY !== 'hidden') return;
      target.scrollTop = 0;
      open();
    };
    element.addEventListener('scroll', restore, { capture: true });
    return () => element.removeEventListener('scroll', restore, { capture: true });
  }, [box, open]);
