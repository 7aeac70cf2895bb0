import { useCallback } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';

import { reloadActions } from './reloadActions';
import { thisRun } from './thisRun';

type Area = Exclude<keyof typeof reloadActions, 'reloadProfile'>;

/** For the moment in which a screen comes up: asks quietly for an area anew when its data has aged. */
export function useStaleReload(area: Area) {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  return useCallback(() => {
    const { areaReloads, startedAt } = thisRun();
    // The app starts with fresh data.
    if (!isTimeSinceTypeQuantity(areaReloads.get(area) ?? startedAt, 'minute', minutes)) return;
    areaReloads.set(area, Date.now());
    dispatch(reloadActions[area](false));
  }, [area, dispatch, minutes]);
}
