import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { settingsSelector } from '../../core/config/settingsSlice';
import { isTimeSinceTypeQuantity } from '../../core/time/dates';
import { reloadActions } from '../../server/cache/reloadActions';

/** One for the whole process, which starts with fresh data. */
let lastReload = Date.now();

/** Asks quietly for the places anew when a visitor opens their list after a while. */
export function useFoodReload() {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  useEffect(() => {
    if (!isTimeSinceTypeQuantity(lastReload, 'minute', minutes)) return;
    lastReload = Date.now();
    dispatch(reloadActions.reloadFood(false));
  }, [dispatch, minutes]);
}
