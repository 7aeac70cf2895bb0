import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { settingsSelector } from '../../core/config/settingsSlice';
import { isTimeSinceTypeQuantity } from '../../core/time/dates';
import { reloadActions } from '../../server/cache/reloadActions';

/** One for the whole process, which starts with fresh data. */
let lastReload = Date.now();

/** Asks quietly for the rides anew when a visitor comes back to them after a while. */
export function useRideReload() {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  useFocusEffect(
    useCallback(() => {
      if (!isTimeSinceTypeQuantity(lastReload, 'minute', minutes)) return;
      lastReload = Date.now();
      dispatch(reloadActions.reloadRides(false));
    }, [dispatch, minutes]),
  );
}
