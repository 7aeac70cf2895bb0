import type { PlaceOrderStatus } from '@/features/shop/purchase/purchaseContexts';
import type { PurchasedProduct } from '@/features/shop/purchase/assemblePurchasedProducts';

import type { BasketAction } from './basketItem';

/** Put after every basket that the server has sent and the store has taken in. */
export const ON_BASKET_RECEIVED = 'ON_BASKET_RECEIVED';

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

export const getBasketByBasketIdRequest = (basketId: string | null | undefined) => ({
  type: 'GET_BASKET_CONTENT_BY_BASKET_ID_REQUEST' as const,
  basketId,
});

/** Who is logged in has changed: an open basket may have other prices now. */
export const tryApplyMembershipDiscountRequest = () => ({
  type: 'TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST' as const,
});

type PlaceOrderCallback = (
  status: PlaceOrderStatus,
  purchasedProducts: PurchasedProduct[],
  isPaymentRejected: boolean,
) => unknown;

/** Asks how far an order is; the callback, a saga or a plain function, gets the answer. */
export const checkBasketPlaceOrderStatusRequest = (callback?: PlaceOrderCallback) => ({
  type: 'CHECK_BASKET_PLACE_ORDER_STATUS_REQUEST' as const,
  callback,
});
