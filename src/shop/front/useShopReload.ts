import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { settingsSelector } from '../../core/config/settingsSlice';
import { isTimeSinceTypeQuantity } from '../../core/time/dates';
import { reloadActions } from '../../server/cache/reloadActions';

/** One for the whole process, which starts with fresh data. */
let lastReload = Date.now();

/** Asks quietly for a fresh catalogue when the shop is opened after a while. */
export function useShopReload() {
  const dispatch = useAppDispatch();
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);
  useEffect(() => {
    if (!isTimeSinceTypeQuantity(lastReload, 'minute', minutes)) return;
    lastReload = Date.now();
    dispatch(reloadActions.reloadShop(false));
    // Once, when the screen is made; a change of the setting is no visit.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
}
