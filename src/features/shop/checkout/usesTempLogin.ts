import { mitVeloraSelector } from '../../account/mitVeloraSlice';
import type { AppState } from '../../core/app/rootReducer';
import { purchaseSelectors } from '../purchase/purchaseSlice';

/** Whoever has made an account on the way buys with it before its address is confirmed. */
export const usesTempLogin = (state: AppState) =>
  !mitVeloraSelector.isLoggedIn(state) &&
  Boolean(mitVeloraSelector.tempLoginToken(state)) &&
  purchaseSelectors.profileCreatedDuringPurchase(state);
