import type * as Crashlytics from '@react-native-firebase/crashlytics';

import type { CrashReporting } from './crashReporting.types';
import { toError } from './toError';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk(
  'Crash reporting',
  'FIREBASE',
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  () => require('@react-native-firebase/crashlytics') as typeof Crashlytics,
);

export const crashReporting: CrashReporting = {
  log: (line) => {
    const loaded = sdk();
    loaded?.log(loaded.getCrashlytics(), line);
  },
  recordError: (error, name) => {
    const loaded = sdk();
    loaded?.recordError(loaded.getCrashlytics(), toError(error), name);
  },
};
