import type * as UsercentricsSdk from '@usercentrics/react-native-sdk';

import type { ConsentPlatform } from './consentPlatform.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk('Consent', 'USERCENTRICS_SETTINGS_ID', (settingsId) => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const loaded = require('@usercentrics/react-native-sdk') as typeof UsercentricsSdk;
  return { ...loaded, settingsId };
});

export const consentPlatform: ConsentPlatform = {
  configure: ({ isChatty, version }) => {
    const loaded = sdk();
    if (!loaded) return;
    const { settingsId, UsercentricsLoggerLevel: level, UsercentricsOptions } = loaded;
    const loggerLevel = isChatty ? level.debug : level.none;
    loaded.Usercentrics.configure(new UsercentricsOptions({ settingsId, loggerLevel, version }));
  },
  getStatus: async () => sdk()?.Usercentrics.status(),
  showFirstLayer: async () => (await sdk()?.Usercentrics.showFirstLayer({}))?.consents ?? [],
  showSecondLayer: async () => (await sdk()?.Usercentrics.showSecondLayer({}))?.consents ?? [],
};
