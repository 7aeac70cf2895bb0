import type * as AdobeCore from '@adobe/react-native-aepcore';

import type { Adobe, ContextData } from './adobe.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk('Adobe', 'ADOBE_APP_ID', (appId) => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const loaded = require('@adobe/react-native-aepcore') as typeof AdobeCore;
  void loaded.MobileCore.initializeWithAppId(String(appId));
  loaded.MobileCore.setPrivacyStatus(loaded.PrivacyStatus.UNKNOWN);
  return loaded;
});

/** The SDK accepts only texts. */
const toText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');
const toTexts = (data: ContextData) =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, toText(value)]));

export const adobe: Adobe = {
  trackAction: (name, data) => void sdk()?.MobileCore.trackAction(name, toTexts(data)),
  trackState: (name, data) => void sdk()?.MobileCore.trackState(name, toTexts(data)),
  allow: (isAllowed) => {
    const loaded = sdk();
    if (!loaded) return;
    const { OPT_IN, OPT_OUT } = loaded.PrivacyStatus;
    loaded.MobileCore.setPrivacyStatus(isAllowed ? OPT_IN : OPT_OUT);
  },
  getCloudId: async () => sdk()?.Identity.getExperienceCloudId(),
  setPushIdentifier: (token) => sdk()?.MobileCore.setPushIdentifier(token),
  collectPii: (data) => sdk()?.MobileCore.collectPii(data),
};
