import { useEffect } from 'react';

import { mitVeloraSelector } from '../../account/mitVeloraSlice';
import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { settingsSelector } from '../../core/config/settingsSlice';
import { isTimeSinceTypeQuantity } from '../../core/time/dates';
import { reloadActions } from '../../server/cache/reloadActions';

/** One for the whole run, which starts with fresh data. */
let lastReload = Date.now();

/** Fetches the programme's catalogue anew when the screen comes up and the last one has aged. */
export function useMasterReload() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  useEffect(() => {
    if (!isLoggedIn || !isTimeSinceTypeQuantity(lastReload, 'minute', minutes)) return;
    lastReload = Date.now();
    dispatch(reloadActions.reloadZulGeneral(false));
  }, [dispatch, isLoggedIn, minutes]);
}
