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
import { androidBackRequest, urlSchemeLinkRequest } from '@/navigation/links/linkActions';
import { appStateService } from '@/platform/appStateService';
import { backButton } from '@/platform/backButton';

import { fetchRemainingScreens } from './lazyScreen';

const FOREGROUND = 'mainNavigation';
const BACKGROUND = 'mainNavigationBackground';

/** Hears the phone for as long as the app is on screen: its back button, links, coming and going. */
export function useAppListeners() {
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const getText = useGetText();
  const isOpen = useAppSelector(mainSelector.loadingAnimationFinished);

  // The phone's questions speak the visitor's language.
  useEffect(() => setGetTextForPermissions(getText), [getText]);

  useEffect(() => {
    if (!isOpen) return;
    // Handled always: the phone's own answer would be to leave the app.
    const back = backButton.listen(() => {
      dispatch(androidBackRequest());
      return true;
    });
    // At the first start a saga follows the address that started the app, after the first load.
    const urls = addUrlListener(
      (url, relUrl) => dispatch(urlSchemeLinkRequest(url, relUrl)),
      mainSelector.loadedFinished(store.getState()),
    );
    appStateService.addToForegroundListener(FOREGROUND, () => {
      persistentStorage.lastTimeAppForeground.set(Date.now());
      if (languageOnForeground(dispatch)) return;
      dispatch(loadRequest());
      dispatch({ type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' });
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

  // After the pictures of the first tab, which are fetched while the loading screen fades.
  const isLoaded = useAppSelector(mainSelector.loadedFinished);
  useEffect(() => {
    if (isLoaded) void fetchRemainingScreens();
  }, [isLoaded]);
}
