import type * as Crashlytics from '@react-native-firebase/crashlytics';

import type { CrashReporting } from './crashReporting.types';
import { toError } from './toError';
import { vendorSdk } from './vendorSdk';

const service = vendorSdk('Crash reporting', 'FIREBASE', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('@react-native-firebase/crashlytics') as typeof Crashlytics;
  return { sdk, crashlytics: sdk.getCrashlytics() };
});

type Rejections = {
  allRejections: true;
  onUnhandled: (id: number, error: unknown) => void;
};
/** The phones' JavaScript engine. */
const engine = globalThis as {
  HermesInternal?: { enablePromiseRejectionTracker?: (options: Rejections) => void };
};

export const crashReporting: CrashReporting = {
  start: () => {
    // The SDK reports other errors by itself, but with this engine not those in promises. While
    // developing, React Native shows them.
    if (!service() || __DEV__) return;
    engine.HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => crashReporting.recordError(error, 'Unhandled promise'),
    });
  },
  allow: async (isAllowed) => {
    const loaded = service();
    if (!loaded) return;
    await loaded.sdk.setCrashlyticsCollectionEnabled(loaded.crashlytics, isAllowed);
    // The phone keeps reports that it may not send, and would send them after a later consent.
    if (!isAllowed) await loaded.sdk.deleteUnsentReports(loaded.crashlytics);
  },
  log: (line) => {
    const loaded = service();
    loaded?.sdk.log(loaded.crashlytics, line);
  },
  recordError: (error, name) => {
    const loaded = service();
    loaded?.sdk.recordError(loaded.crashlytics, toError(error), name);
  },
};
