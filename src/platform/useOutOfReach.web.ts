import { useLayoutEffect } from 'react';

import type { UseOutOfReach } from './useOutOfReach.types';

export const useOutOfReach: UseOutOfReach = (view, isAway) =>
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = isAway;
  }, [view, isAway]);
