import type { AppState } from '../../core/app/rootReducer';
import { membershipBasketSelectors } from '../../membership/basket/membershipBasketSlice';
import { basketSelectors } from '../basket/basketSlice';
import { PURCHASE_FLOW_CONTEXT } from '../purchase/purchaseContexts';
import { purchaseSelectors } from '../purchase/purchaseSlice';

/** What the buyer is about to pay, in kroner. */
export const paidTotal = (state: AppState) =>
  purchaseSelectors.purchaseContext(state) === PURCHASE_FLOW_CONTEXT.MEMBERSHIP
    ? membershipBasketSelectors.basketTotal(state)
    : basketSelectors.basketTotalPrice(state);
