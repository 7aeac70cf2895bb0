import type { AppState } from '@/core/store/appState';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { isOfOtherMember } from './openPayment';

/** Whether the one who buys now has agreed to newsletters in this purchase. */
export function acceptsNewsletters(state: AppState) {
  const accepted = purchaseSelectors.permissionAccepted(state);
  return accepted?.basketId === purchaseBasketId(state) && !isOfOtherMember(accepted)(state);
}
