import { call, delay } from 'typed-redux-saga';

import { SECOND } from '@/core/time/durations';
import { askAboutPayment } from '@/features/shop/purchase/askAsBuyer';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';

import { awaitOrder } from './awaitOrder';
import { CHECKOUT_TIMEOUT_MS } from './checkoutTimeout';
import { endPayment, explainPaymentFailure } from './endPayment';
import { changeOpenPayment } from './openPayment';
import type { PaidOrder } from './paymentActions';
import type { PlaceOrderWire } from './paymentWire';

const toWire = ({ transactionId, status, error, externalId = '', paymentMethod }: PaidOrder) => {
  const outcome = { Status: status, Error: error };
  const order: PlaceOrderWire =
    paymentMethod === PaymentMethod.MobilePayAppPayments
      ? { ExternalTransactionId: transactionId, ...outcome }
      : { TransactionId: transactionId, ...outcome, ExternalId: externalId };
  return order;
};

const ATTEMPTS = 6;
const RETRY_PAUSE_MS = 3 * SECOND;

/** Places the order that the buyer has paid for. Returns whether that worked. */
export function* placeOrder(order: PaidOrder) {
  yield* call(changeOpenPayment, { order });
  for (let left = ATTEMPTS - 1; left >= 0; left -= 1) {
    const answer = yield* askAboutPayment('/WebShop/AppShopCheckout/PlaceOrderApp', toWire(order), {
      retry: left,
      timeout: CHECKOUT_TIMEOUT_MS,
      silentErrors: true,
    });
    if (!answer.ok) return yield* explainPaymentFailure(answer);
    const result = yield* call(awaitOrder);
    // Only "Failed" is tried again. A successful order must not be placed twice.
    if (result.status !== 'Failed') return yield* endPayment(result);
    if (left) yield* delay(RETRY_PAUSE_MS);
  }
  return yield* explainPaymentFailure({ why: 'unknown', message: 'The order failed' });
}
