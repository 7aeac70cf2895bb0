import type { AppState } from '../../core/app/rootReducer';
import { membershipBasketSelectors } from '../../membership/basket/membershipBasketSlice';
import { upgradeBasketSelectors } from '../../membership/upgrade/upgradeBasketSlice';
import { basketSelectors } from '../basket/basketSlice';
import type { PurchaseContext } from '../purchase/purchaseContexts';
import { purchaseSelectors } from '../purchase/purchaseSlice';

type Total = (state: AppState) => number | undefined;

/** All other purchases have the basket of tickets. */
const totals: Partial<Record<PurchaseContext, Total>> = {
  MEMBERSHIP: membershipBasketSelectors.basketTotal,
  UPGRADE_CARD: upgradeBasketSelectors.basketPrice,
  UPGRADE_KVR_CARD: upgradeBasketSelectors.basketPrice,
};

/** What the buyer is about to pay, in kroner. */
export const paidTotal = (state: AppState) => {
  const total = totals[purchaseSelectors.purchaseContext(state)];
  return (total ?? basketSelectors.basketTotalPrice)(state) ?? 0;
};
