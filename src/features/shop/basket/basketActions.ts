import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';

import type { BasketAction } from './basketItem';

/**
 * Changes the ticket basket. Changes are sent together when there was no new one for `timeout`
 * milliseconds. A newer change of the same line replaces the older one.
 */
export const addToBasketActionQueueRequest = (basketAction: BasketAction, timeout = 0) => ({
  type: 'ADD_TO_BASKET_ACTION_QUEUE_REQUEST' as const,
  basketAction,
  timeout,
});

/** There is a new change in the queue. */
export const notifyNewItemInBasketQueue = (timeout = 0) => ({
  type: 'NEW_BASKET_ACTION' as const,
  timeout,
});

/** Sends all changes in the queue. */
export const modifyBasketRequest = () => ({ type: 'MODIFY_BASKET_REQUEST' as const });

/** Updates the prices in the basket after a login or logout. */
export const tryApplyMembershipDiscountRequest = () => ({
  type: 'TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST' as const,
});

/** Loads the basket again after a lost change, when the user asks for it. */
export const confirmBasketRequest = (context: PurchaseContext) => ({
  type: 'CONFIRM_BASKET_REQUEST' as const,
  context,
});
