import { NativeModules } from 'react-native';

import type { WalletPasses } from './walletPasses.types';

const nativeModules = NativeModules as { PassKitHelper?: WalletPasses };

/** Works only on iPhones, and only in builds with this native module. */
export const walletPasses: WalletPasses = {
  suppressPass: () => nativeModules.PassKitHelper?.suppressPass(),
  enablePass: () => nativeModules.PassKitHelper?.enablePass(),
};
