import type * as FacebookSdk from 'react-native-fbsdk-next';

import { vendorSdk } from './vendorSdk';

/** Facebook's SDK, awake from its first use on. */
export const facebookSdk = vendorSdk('Facebook', 'FACEBOOK_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('react-native-fbsdk-next') as typeof FacebookSdk;
  sdk.Settings.initializeSDK();
  return sdk;
});
