import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { MINUTE } from '@/core/time/durations';
import { isTimeToOfferPush } from '@/engagement/push/pushPermission';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { startAccountLoad } from '@/features/passes/onTheirWay/awaitedAccount';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';
import { navigationService } from '@/navigation/navigationService';
import { reloadActions } from '@/server/cache/reloadActions';

import type { HubCategoryKey } from './hubSections';

/**
 * When a member opens the hub, offers push messages and reloads old data. Returns the function for
 * pull-to-refresh.
 */
export function useHubRefresh(category: HubCategoryKey) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const minutes = useAppSelector(settingsSelector.getRefreshMinutes);

  const reload = useCallback(
    (isAsked: boolean) => {
      dispatch(isAsked ? reloadActions.reloadProfile : reloadActions.reloadProfileQuietly);
      if (category !== 'TourPhotos') return;
      dispatch(reloadActions.reloadRides(isAsked));
      if (isAsked) dispatch(onForegroundUpdateRidePhotosRequest(true));
    },
    [category, dispatch],
  );

  useOpenByItself({
    isDue: isLoggedIn,
    isAllowed: () => isTimeToOfferPush(persistentStorage.lastCheckPushMitVelora),
    open: () => navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'MitVelora' }),
  });
  const isActive = isFocused && isLoggedIn;
  useEffect(() => {
    const updated = persistentStorage.lastUpdatedProfile.get();
    const isOld = isTimeSinceTypeQuantity(updated, 'minute', minutes);
    // A member at the gate must see the cards, even if the server does not answer.
    if (isActive && isOld && startAccountLoad(minutes * MINUTE)) reload(false);
  }, [isActive, minutes, reload]);
  return useCallback(() => reload(true), [reload]);
}
