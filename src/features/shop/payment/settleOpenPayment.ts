import { call } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { askPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';

import { awaitOrder } from './awaitOrder';
import { cancelInApp } from './cancelInApp';
import { alertPaymentIsOpen, endPayment } from './endPayment';
import { getOpenPayment } from './openPayment';
import { placeOrder } from './placeOrder';

/** If the server does not know a payment after three minutes, it will not make it any more. */
const PAYMENT_START_TIMEOUT_MS = 180_000;

/**
 * Gets and handles the result of the last payment of this basket, if it is not known yet. Returns
 * true when the basket is paid or may be, so that it must not be paid again.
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
  else if (payment.isUnanswered && Date.now() - payment.startedAt < PAYMENT_START_TIMEOUT_MS) {
    alertPaymentIsOpen();
  } else return false;
  return true;
}

/**
 * Ends an earlier payment of this basket before a new one starts, also in the payment app, where
 * the buyer could still approve it. Returns whether the basket may be paid.
 */
export function* endEarlierPayment() {
  if (yield* call(settleOpenPayment)) return false;
  const payment = getOpenPayment();
  const isSame = payment?.basketId === (yield* appSelect(purchaseBasketId));
  return !payment?.isInApp || !isSame || (yield* call(cancelInApp, payment));
}
