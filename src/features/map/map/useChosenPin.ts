import { useEffect, useRef, useState } from 'react';

import type { SheetContainer } from '@/features/map/sheet/useSheetContainer';
import type { SceneKey } from '@/navigation/scenes/sceneParams';

import type { MapMarker } from './markers';

const LIST: SceneKey = 'MAIN_MAP_BOTTOM_SCREEN';

const getSinglePin = ([first, ...others]: readonly MapMarker[]) =>
  others.length === 0 ? first?.id : undefined;

/**
 * The selected pin, whose place the sheet shows. When the pins change because of another category
 * or filter, the sheet goes back to its list.
 */
export function useChosenPin(markers: MapMarker[], container: SheetContainer) {
  const [chosen, choose] = useState(() => getSinglePin(markers));
  const shown = useRef(markers);

  useEffect(() => {
    if (shown.current === markers) return;
    shown.current = markers;
    if (container.isReady() && container.canGoBack()) container.goBack();
    choose(getSinglePin(markers));
  }, [markers, container]);

  useEffect(
    () =>
      container.addListener('state', ({ data: { state } }) => {
        if (state?.index === 0 && state.routes[0]?.name === LIST) choose(undefined);
      }),
    [container],
  );
  return [chosen, choose] as const;
}
