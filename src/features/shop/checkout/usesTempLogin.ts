import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

/** Whoever has made an account on the way buys with it before its address is confirmed. */
export const usesTempLogin = (state: AppState) =>
  !mitVeloraSelector.isLoggedIn(state) &&
  Boolean(mitVeloraSelector.tempLoginToken(state)) &&
  purchaseSelectors.profileCreatedDuringPurchase(state);
