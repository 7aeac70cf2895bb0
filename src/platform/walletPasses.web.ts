import { recordCall } from './recordedCalls';
import type { WalletPasses } from './walletPasses.types';

export const walletPasses: WalletPasses = {
  suppressPass: () => recordCall('walletPasses.suppressPass'),
  enablePass: () => recordCall('walletPasses.enablePass'),
};
