import type { AppState } from '@/core/store/appState';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { membershipPaymentSelectors } from '@/features/membership/payment/membershipPaymentSlice';
import { upgradeBasketSelectors } from '@/features/membership/upgrade/upgradeBasketSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';

import type { PurchaseContext } from './purchaseContexts';
import { purchaseSelectors } from './purchaseSlice';

/** Purchases with a basket of their own; all others use the shop's. */
const basketIds: Partial<Record<PurchaseContext, (state: AppState) => string | null | undefined>> =
  {
    MEMBERSHIP: membershipBasketSelectors.basketId,
    ADD_CARD: membershipPaymentSelectors.basketId,
    UPGRADE_CARD: upgradeBasketSelectors.basketId,
    UPGRADE_KVR_CARD: upgradeBasketSelectors.basketId,
  };

/** The basket that is bought in a context. */
export const basketIdFor = (context: PurchaseContext) => (state: AppState) =>
  (basketIds[context] ?? basketSelectors.basketId)(state) ?? null;

/** The basket that is being bought. */
export const purchaseBasketId = (state: AppState) =>
  basketIdFor(purchaseSelectors.purchaseContext(state))(state);
