import type { AppState } from '@/core/store/appState';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { upgradeBasketSelectors } from '@/features/membership/upgrade/upgradeBasketSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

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
