import { call } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { askPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';

import { awaitOrder } from './awaitOrder';
import { cancelInApp } from './cancelInApp';
import { endPayment, tellPaymentIsOpen } from './endPayment';
import { getOpenPayment } from './openPayment';
import { placeOrder } from './placeOrder';

/** A server that has not begun with an order by then has lost it. */
const BEGINS_WITHIN = 180_000;

/**
 * Sees the last payment of this basket through, if its end is not known yet. Gives whether nobody is
 * to pay now: the basket is paid, or may be.
 */
export function* settleOpenPayment(silentErrors = false) {
  const payment = getOpenPayment();
  if (!payment || payment.basketId !== (yield* appSelect(purchaseBasketId))) return false;
  const result = yield* call(askPlaceOrderStatus, silentErrors);
  if (!result) return true;

  const { status } = result;
  if (status !== 'None' && status !== 'Failed') {
    yield* call(endPayment, yield* call(awaitOrder));
  } else if (payment.order) yield* call(placeOrder, payment.order);
  else if (payment.isUnanswered && Date.now() - payment.startedAt < BEGINS_WITHIN) {
    yield* call(tellPaymentIsOpen);
  } else return false;
  return true;
}

/**
 * Before a new payment of this basket: sees the last one through, and ends it in the payment app,
 * where the buyer could still approve it. Gives whether the basket may be paid.
 */
export function* clearWayForPayment() {
  if (yield* call(settleOpenPayment)) return false;
  const payment = getOpenPayment();
  const isSame = payment?.basketId === (yield* appSelect(purchaseBasketId));
  return !payment?.isInApp || !isSame || (yield* call(cancelInApp, payment));
}
