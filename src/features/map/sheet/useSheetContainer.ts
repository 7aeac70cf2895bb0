import {
  useNavigationContainerRef,
  type NavigationContainerRefWithCurrent,
  type ParamListBase,
} from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { mapSheetNavigationRef } from '@/navigation/navigationService';

export type SheetContainer = NavigationContainerRefWithCurrent<ParamListBase>;

/** A page's map may lie over the map of the home tab, which stays as it is beneath. */
const open: SheetContainer[] = [];

const pointToTopmost = () => {
  mapSheetNavigationRef.current = open.at(-1)?.current ?? null;
};

/**
 * The navigation of one map's sheet. Links to places reach the topmost map; once it closes, the one
 * beneath. `onReady` is for the container itself.
 */
export function useSheetContainer() {
  const container: SheetContainer = useNavigationContainerRef<ParamListBase>();
  const onReady = useCallback(() => {
    open.push(container);
    pointToTopmost();
  }, [container]);
  useEffect(
    () => () => {
      const at = open.indexOf(container);
      if (at >= 0) open.splice(at, 1);
      pointToTopmost();
    },
    [container],
  );
  return { container, onReady };
}
