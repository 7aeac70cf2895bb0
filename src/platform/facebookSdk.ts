import type * as FacebookSdk from 'react-native-fbsdk-next';

import { vendorSdk } from './vendorSdk';

let isRunning = false;
let mayLogEvents = false;

/** Facebook's SDK. It starts when it is first used. */
export const facebookSdk = vendorSdk('Facebook', 'FACEBOOK_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('react-native-fbsdk-next') as typeof FacebookSdk;
  // The SDK remembers an earlier consent and would log its start.
  sdk.Settings.setAutoLogAppEventsEnabled(false);
  sdk.Settings.initializeSDK();
  if (mayLogEvents) sdk.Settings.setAutoLogAppEventsEnabled(true);
  isRunning = true;
  return sdk;
});

/** Whether the SDK may log events by itself. A refusal does not start it. */
export function allowFacebookEvents(isAllowed: boolean) {
  mayLogEvents = isAllowed;
  if (isAllowed || isRunning) facebookSdk()?.Settings.setAutoLogAppEventsEnabled(isAllowed);
}
