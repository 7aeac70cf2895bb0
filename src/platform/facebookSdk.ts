import type * as FacebookSdk from 'react-native-fbsdk-next';

import { vendorSdk } from './vendorSdk';

let isRunning = false;
let mayLogEvents = false;

/** Facebook's SDK, which starts at its first use. */
export const facebookSdk = vendorSdk('Facebook', 'FACEBOOK_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('react-native-fbsdk-next') as typeof FacebookSdk;
  // It remembers an earlier consent, and would log its own start.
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
