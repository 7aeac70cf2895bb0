import { lazy, Suspense, useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { setAppLanguage } from '@/core/config/settingsSlice';
import { textsFromStorage } from '@/core/language/assembleTexts';
import { languageOnStart } from '@/core/language/languageService';
import { setAllTexts } from '@/core/language/textSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { setupRequiredStartData } from '@/core/storage/startData';
import { useTrackingConsent } from '@/engagement/consent/useTrackingConsent';
import { createPushListeners } from '@/engagement/push/notificationListeners';
import { initAdobeNotification } from '@/engagement/push/pushPermission';
import { appStateService } from '@/platform/appStateService';
import { crashReporting } from '@/platform/crashReporting';
import { GestureRoot } from '@/platform/GestureRoot';
import { perRun } from '@/platform/perRun';
import { splash } from '@/platform/splash';
import { prepareLook } from '@/ui/theme/look';

import { ErrorBoundary } from './ErrorBoundary';
import { addUrlListener } from './links/urlListener';
import { RootContainer } from './RootContainer';
import { store } from './store';

/** The pages that show the ui kit, at "/gallery" or "?gallery". Only in development builds. */
const Gallery =
  __DEV__ && /[/?]gallery/.test(globalThis.location?.href)
    ? lazy(async () => ({ default: (await import('./gallery/Gallery')).Gallery }))
    : undefined;

/** Runs a step of the start. An error is reported, but the app still opens. */
async function runSafely(name: string, step: () => unknown) {
  try {
    await step();
  } catch (error) {
    console.error(`${name} failed`, error);
    crashReporting.recordError(error, name);
  }
}

/** Sets the language and texts that the first screen needs. */
async function prepareTexts(listenToPush: () => Promise<void>) {
  await runSafely('Reading the language', setupRequiredStartData);
  void runSafely('Listening to push messages', listenToPush);
  await runSafely('Choosing the language', () => store.dispatch(setAppLanguage(languageOnStart())));
  await runSafely('Reading the texts', persistentStorage.labelItems.getPromise);
  await runSafely('Putting the texts into the store', () =>
    store.dispatch(setAllTexts(textsFromStorage())),
  );
}

const prepare = (listenToPush: () => Promise<void>) =>
  Promise.all([runSafely('Loading the typefaces', prepareLook), prepareTexts(listenToPush)]);

const thisRun = perRun(() => ({ hadWindow: false }));

export function Root() {
  const [isReady, setIsReady] = useState(false);
  useTrackingConsent();

  useEffect(() => {
    const stopWatchingApp = appStateService.setup();
    // An iPhone that needs memory may close the app's window while the app goes on running. It covers
    // the next window with the splash picture again, and then no loading screen removes it.
    if (Gallery || thisRun().hadWindow) splash.hide();
    thisRun().hadWindow = true;
    initAdobeNotification();
    const urls = addUrlListener();
    const push = createPushListeners();
    void prepare(push.start).then(() => setIsReady(true));
    return () => {
      stopWatchingApp();
      urls.remove();
      push.stop();
    };
  }, []);

  return (
    <GestureRoot>
      <ErrorBoundary>
        <SafeAreaProvider>
          <Provider store={store}>
            {Gallery ? (
              <Suspense>{isReady && <Gallery />}</Suspense>
            ) : (
              <RootContainer isReady={isReady} />
            )}
          </Provider>
        </SafeAreaProvider>
      </ErrorBoundary>
    </GestureRoot>
  );
}
