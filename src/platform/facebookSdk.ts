import type * as FacebookSdk from 'react-native-fbsdk-next';

import { vendorSdk } from './vendorSdk';

let isRunning = false;

const loadSdk = vendorSdk('Facebook', 'FACEBOOK_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('react-native-fbsdk-next') as typeof FacebookSdk;
  // The SDK remembers an earlier consent and would log its start.
  sdk.Settings.setAutoLogAppEventsEnabled(false);
  return sdk;
});

/** Facebook's SDK. It starts when it is first used. */
export function facebookSdk() {
  const sdk = loadSdk();
  if (!isRunning) sdk?.Settings.initializeSDK();
  isRunning = true;
  return sdk;
}

/**
 * Whether the SDK may log events by itself. A refusal does not start it. It counts the start of the app
 * only if it is allowed to before it starts.
 */
export function allowFacebookEvents(isAllowed: boolean) {
  loadSdk()?.Settings.setAutoLogAppEventsEnabled(isAllowed);
  if (isAllowed) facebookSdk();
}
