import type * as Crashlytics from '@react-native-firebase/crashlytics';

import type { CrashReporting } from './crashReporting.types';
import { toError } from './toError';
import { vendorSdk } from './vendorSdk';

const service = vendorSdk('Crash reporting', 'FIREBASE', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('@react-native-firebase/crashlytics') as typeof Crashlytics;
  return { sdk, crashlytics: sdk.getCrashlytics() };
});

export const crashReporting: CrashReporting = {
  log: (line) => {
    const loaded = service();
    loaded?.sdk.log(loaded.crashlytics, line);
  },
  recordError: (error, name) => {
    const loaded = service();
    loaded?.sdk.recordError(loaded.crashlytics, toError(error), name);
  },
};
