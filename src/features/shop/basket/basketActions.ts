import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';

import type { BasketAction } from './basketItem';

/**
 * Asks for a change of the ticket basket. Changes go out together once none has come for `timeout`
 * milliseconds; a newer change of the same line takes the place of the one that waits.
 */
export const addToBasketActionQueueRequest = (basketAction: BasketAction, timeout = 0) => ({
  type: 'ADD_TO_BASKET_ACTION_QUEUE_REQUEST' as const,
  basketAction,
  timeout,
});

/** The queue holds something new. */
export const notifyNewItemInBasketQueue = (timeout = 0) => ({
  type: 'NEW_BASKET_ACTION' as const,
  timeout,
});

/** Sends what the queue holds. */
export const modifyBasketRequest = () => ({ type: 'MODIFY_BASKET_REQUEST' as const });

/** Who is logged in has changed: an open basket may have other prices now. */
export const tryApplyMembershipDiscountRequest = () => ({
  type: 'TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST' as const,
});

/** The visitor wants to know what a basket costs, after a change that was lost on the way. */
export const confirmBasketRequest = (context: PurchaseContext) => ({
  type: 'CONFIRM_BASKET_REQUEST' as const,
  context,
});
