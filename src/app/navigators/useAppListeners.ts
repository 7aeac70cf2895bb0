import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { addUrlListener } from '@/app/links/urlListener';
import { setGetTextForPermissions } from '@/core/alerts/devicePermissions';
import { languageOnForeground } from '@/core/language/languageService';
import { useGetText } from '@/core/language/useGetText';
import { loadRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';
import { androidBackRequest, urlSchemeLinkRequest } from '@/navigation/links/linkActions';
import { appStateService } from '@/platform/appStateService';
import { backButton } from '@/platform/backButton';

import { fetchRemainingScreens } from './lazyScreen';

const FOREGROUND = 'mainNavigation';
const BACKGROUND = 'mainNavigationBackground';

/** Listens to the back button, to links, and to the app going to the background and returning. */
export function useAppListeners() {
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const getText = useGetText();
  const isOpen = useAppSelector(mainSelector.loadingAnimationFinished);

  // Permission dialogs are shown in the app's language.
  useEffect(() => setGetTextForPermissions(getText), [getText]);

  useEffect(() => {
    if (!isOpen) return;
    // Always handle the event, because by default Android closes the app.
    const back = backButton.listen(() => {
      dispatch(androidBackRequest());
      return true;
    });
    // At the first start a saga follows the address that started the app, once the data is loaded.
    const urls = addUrlListener(
      (url, relUrl) => dispatch(urlSchemeLinkRequest(url, relUrl)),
      mainSelector.loadedFinished(store.getState()),
    );
    appStateService.addToForegroundListener(FOREGROUND, () => {
      persistentStorage.lastTimeAppForeground.set(Date.now());
      if (languageOnForeground(dispatch)) return;
      dispatch(loadRequest());
      dispatch(onForegroundUpdateRidePhotosRequest());
    });
    appStateService.addToBackgroundListener(BACKGROUND, () => {
      persistentStorage.lastTimeAppBackground.set(Date.now());
    });

    return () => {
      back.remove();
      urls.remove();
      appStateService.removeFromForegroundListener(FOREGROUND);
      appStateService.removeToBackgroundListener(BACKGROUND);
    };
  }, [isOpen, dispatch, store]);

  // Starts only now, so that the pictures of the first tab are loaded first.
  const isLoaded = useAppSelector(mainSelector.loadedFinished);
  useEffect(() => {
    if (isLoaded) void fetchRemainingScreens();
  }, [isLoaded]);
}
