import type * as AdobeCore from '@adobe/react-native-aepcore';

import type { Adobe, ContextData } from './adobe.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk('Adobe', 'ADOBE_APP_ID', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const { MobileCore } = require('@adobe/react-native-aepcore') as typeof AdobeCore;
  return MobileCore;
});

/** The SDK takes texts alone. */
const toText = (value: unknown) =>
  typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');
const toTexts = (data: ContextData) =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, toText(value)]));

export const adobe: Adobe = {
  trackAction: (name, data) => void sdk()?.trackAction(name, toTexts(data)),
  trackState: (name, data) => void sdk()?.trackState(name, toTexts(data)),
};
