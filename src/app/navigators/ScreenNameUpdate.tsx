import { lazy, Suspense, useEffect, useRef, useState } from 'react';

import { isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { mapSheetNavigationRef, navigationRef } from '@/navigation/navigationService';
import { crashReporting } from '@/platform/crashReporting';
import { firebase } from '@/platform/firebase';

const SceneNamePill = lazy(async () => {
  const module = await import('@/features/more/developer/SceneNamePill');
  return { default: module.SceneNamePill };
});

/** Later events are reported with this screen name, too. */
async function reportScreen(name: string) {
  await firebase.setDefaultEventParameters({ screen_name: name });
  // Another screen may have opened in the meantime, so name this one here, too.
  await firebase.logEvent('screen_view', { screen_name: name });
}

/** Reports the current screen to the usage statistics whenever it changes. */
export function ScreenNameUpdate() {
  const last = useRef('');
  const [pill, setPill] = useState('');

  useEffect(() => {
    const report = (container: typeof navigationRef) => {
      const name = container.getCurrentRoute()?.name ?? 'unknown';
      setPill(!isProduction() && persistentStorage.showSceneName.get() ? name : '');
      if (name === last.current) return;
      last.current = name;
      reportScreen(name).catch((error: unknown) =>
        crashReporting.recordError(error, 'screen view'),
      );
    };
    const subscriptions = [
      navigationRef.addListener('state', () => report(navigationRef)),
      // The map's sheet is created later; its events are received from then on. It may open just
      // before the map's own screen, but is reported after it.
      mapSheetNavigationRef.addListener('state', () =>
        queueMicrotask(() => report(mapSheetNavigationRef)),
      ),
    ];
    return () => subscriptions.forEach((remove) => remove());
  }, []);

  if (!pill) return null;
  return (
    <Suspense>
      <SceneNamePill name={pill} />
    </Suspense>
  );
}
