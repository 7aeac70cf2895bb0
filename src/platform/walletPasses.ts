import { NativeModules } from 'react-native';

import type { WalletPasses } from './walletPasses.types';

const nativeModules = NativeModules as { PassKitHelper?: WalletPasses };

/** Only iPhones have such passes, and only builds that carry the module can hold them back. */
export const walletPasses: WalletPasses = {
  suppressPass: () => nativeModules.PassKitHelper?.suppressPass(),
  enablePass: () => nativeModules.PassKitHelper?.enablePass(),
};
