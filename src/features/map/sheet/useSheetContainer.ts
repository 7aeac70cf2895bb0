import {
  useFocusEffect,
  useNavigationContainerRef,
  type NavigationContainerRefWithCurrent,
  type ParamListBase,
} from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { mapSheetNavigationRef } from '@/navigation/navigationService';
import { backButton } from '@/platform/backButton';

export type SheetContainer = NavigationContainerRefWithCurrent<ParamListBase>;

/**
 * The maps that are open. The map of a page can be on top of the home tab's map, which keeps its
 * state.
 */
const open: SheetContainer[] = [];

const pointToTopmost = () => {
  mapSheetNavigationRef.current = open.at(-1)?.current ?? null;
};

/**
 * The navigation container of a map's sheet. Links to places open in the topmost map. When it
 * closes, they open in the map below. Pass `onReady` to the container.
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
  // While the map is in front, the phone's back button first closes the open place.
  useFocusEffect(
    useCallback(() => {
      const back = backButton.listen(() => {
        if (!container.current?.canGoBack()) return false;
        container.goBack();
        return true;
      });
      return () => back.remove();
    }, [container]),
  );
  return { container, onReady };
}
