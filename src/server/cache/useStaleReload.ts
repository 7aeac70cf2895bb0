import { useCallback } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';

import { reloadActions } from './reloadActions';

type Area = Exclude<keyof typeof reloadActions, 'reloadProfile'>;

/** The app starts with fresh data. */
const start = Date.now();
const lastReloads: Partial<Record<Area, number>> = {};

/** For the moment in which a screen comes up: asks quietly for an area anew when its data has aged. */
export function useStaleReload(area: Area) {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  return useCallback(() => {
    if (!isTimeSinceTypeQuantity(lastReloads[area] ?? start, 'minute', minutes)) return;
    lastReloads[area] = Date.now();
    dispatch(reloadActions[area](false));
  }, [area, dispatch, minutes]);
}
