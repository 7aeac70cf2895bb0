import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { pushPermission } from '@/platform/pushPermission';
import { reloadActions } from '@/server/cache/reloadActions';

import type { HubCategoryKey } from './hubSections';

/** One for the whole process; the data of the start count as the first. */
let lastReload = 0;

const isStale = (minutes: number) => {
  const last = Math.max(lastReload, persistentStorage.lastTimeAppLoaded.get() ?? 0);
  return isTimeSinceTypeQuantity(last, 'minute', minutes);
};

/** Offers messages about cards and tickets; who puts it off is asked again after a month. */
async function offerMessages() {
  const asked = persistentStorage.lastCheckPushMitVelora.get();
  if (asked && !isTimeSinceTypeQuantity(asked, 'day', 30)) return;
  if (!(await pushPermission.mayAsk())) return;
  navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'MitVelora' });
}

/** What goes on beside the hub while a member is there; gives the reload for a pull on the screen. */
export function useHubErrands(category: HubCategoryKey) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);

  const reload = useCallback(() => {
    dispatch(reloadActions.reloadProfile);
    if (category === 'TourPhotos') dispatch(reloadActions.reloadRides());
  }, [category, dispatch]);

  const isHere = isFocused && isLoggedIn;
  useEffect(() => {
    if (!isHere) return;
    void offerMessages();
    if (!isStale(minutes)) return;
    lastReload = Date.now();
    reload();
  }, [isHere, minutes, reload]);
  return reload;
}
