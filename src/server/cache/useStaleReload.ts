import { useCallback } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';

import { reloadActions } from './reloadActions';
import { thisRun } from './thisRun';

type Area = Exclude<keyof typeof reloadActions, `reloadProfile${string}`>;

/**
 * Returns a function for when a screen opens: it reloads an area in the background if its data is
 * old.
 */
export function useStaleReload(area: Area) {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  return useCallback(() => {
    const { areaReloads, startedAt } = thisRun();
    // The data is new when the app starts.
    if (!isTimeSinceTypeQuantity(areaReloads.get(area) ?? startedAt, 'minute', minutes)) return;
    areaReloads.set(area, Date.now());
    dispatch(reloadActions[area](false));
  }, [area, dispatch, minutes]);
}
