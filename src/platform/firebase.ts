import type * as FirebaseAnalytics from '@react-native-firebase/analytics';

import type { Firebase } from './firebase.types';
import { vendorSdk } from './vendorSdk';

const service = vendorSdk('Firebase', 'FIREBASE', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('@react-native-firebase/analytics') as typeof FirebaseAnalytics;
  return { sdk, analytics: sdk.getAnalytics() };
});

const withAnalytics = async (
  run: (
    sdk: typeof FirebaseAnalytics,
    analytics: FirebaseAnalytics.Analytics,
  ) => void | Promise<void>,
) => {
  const loaded = service();
  // Some of these functions are typed as void, but all return promises.
  if (loaded) await run(loaded.sdk, loaded.analytics);
};

export const firebase: Firebase = {
  logEvent: (name, parameters) =>
    withAnalytics((sdk, analytics) => sdk.logEvent(analytics, name, parameters)),
  setDefaultEventParameters: (parameters) =>
    withAnalytics((sdk, analytics) => sdk.setDefaultEventParameters(analytics, parameters)),
  setUserId: (id) => withAnalytics((sdk, analytics) => sdk.setUserId(analytics, id)),
  setUserProperties: (properties) =>
    withAnalytics(async (sdk, analytics) => {
      // Not all at once: on iPhones that cannot delete a value.
      for (const [name, value] of Object.entries(properties)) {
        await sdk.setUserProperty(analytics, name, value);
      }
    }),
  allowAnalytics: (isAllowed) =>
    withAnalytics(async (sdk, analytics) => {
      await sdk.setAnalyticsCollectionEnabled(analytics, isAllowed);
      await sdk.setConsent(analytics, { analytics_storage: isAllowed });
    }),
  allowAdvertising: (isAllowed) =>
    withAnalytics((sdk, analytics) =>
      sdk.setConsent(analytics, {
        ad_storage: isAllowed,
        ad_user_data: isAllowed,
        ad_personalization: isAllowed,
      }),
    ),
};
