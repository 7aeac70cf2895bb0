import type * as FacebookSdk from 'react-native-fbsdk-next';

import type { FacebookEvents } from './facebookEvents.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk('Facebook', 'FACEBOOK_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const { AppEventsLogger } = require('react-native-fbsdk-next') as typeof FacebookSdk;
  return AppEventsLogger;
});

export const facebookEvents: FacebookEvents = {
  logEvent: (name) => sdk()?.logEvent(name),
};
