import { useEffect } from 'react';

import { setGetTextForPermissions } from '@/core/alerts/devicePermissions';
import { languageOnForeground } from '@/core/language/languageService';
import { useGetText } from '@/core/language/useGetText';
import { loadRequest, startupRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { hasUnreadData } from '@/core/storage/startData';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';
import { androidBackRequest } from '@/navigation/links/linkActions';
import { navigationRef } from '@/navigation/navigationService';
import { appStateService } from '@/platform/appStateService';
import { backButton } from '@/platform/backButton';

import { fetchRemainingScreens } from './lazyScreen';

const FOREGROUND = 'mainNavigation';
const BACKGROUND = 'mainNavigationBackground';

/** Listens to the back button, and to the app going to the background and returning. */
export function useAppListeners() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isOpen = useAppSelector(mainSelector.loadingAnimationFinished);

  // Permission dialogs are shown in the app's language.
  useEffect(() => setGetTextForPermissions(getText), [getText]);

  useEffect(() => {
    if (!isOpen) return;
    const back = backButton.listen(() => {
      // Always handle a press on a phone, because by default Android closes the app. On the first
      // screen, the press is reported as an action that nothing handles.
      const isHandled = backButton.isOnlyForApp || navigationRef.canGoBack();
      if (isHandled) dispatch(androidBackRequest());
      return isHandled;
    });
    appStateService.addToForegroundListener(FOREGROUND, () => {
      persistentStorage.lastTimeAppForeground.set(Date.now());
      if (languageOnForeground(dispatch)) return;
      dispatch(hasUnreadData() ? startupRequest() : loadRequest());
      dispatch(onForegroundUpdateRidePhotosRequest());
    });
    appStateService.addToBackgroundListener(BACKGROUND, () => {
      persistentStorage.lastTimeAppBackground.set(Date.now());
    });

    return () => {
      back.remove();
      appStateService.removeFromForegroundListener(FOREGROUND);
      appStateService.removeToBackgroundListener(BACKGROUND);
    };
  }, [isOpen, dispatch]);

  // Starts only now, so that the pictures of the first tab are loaded first.
  const isLoaded = useAppSelector(mainSelector.loadedFinished);
  useEffect(() => {
    if (isLoaded) void fetchRemainingScreens();
  }, [isLoaded]);
}
