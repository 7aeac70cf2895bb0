import { call, delay } from 'typed-redux-saga';

import { SECOND } from '@/core/time/durations';

import { awaitOrder } from './awaitOrder';
import { endPayment, explainPaymentFailure } from './endPayment';
import { changeOpenPayment, type OpenPayment } from './openPayment';
import type { PaidOrder } from './paymentActions';
import { postOrder } from './postOrder';

const ATTEMPTS = 6;
const RETRY_PAUSE_MS = 3 * SECOND;

/** Places the order that the buyer has paid for and waits for. Returns whether that worked. */
export function* placeOrder(payment: OpenPayment, order: PaidOrder) {
  yield* call(changeOpenPayment, payment, { order });
  for (let left = ATTEMPTS - 1; left >= 0; left -= 1) {
    const answer = yield* call(postOrder, payment, order, left);
    if (!answer.ok) return yield* explainPaymentFailure(payment, answer);
    const result = yield* call(awaitOrder, payment);
    // Only "Failed" is tried again. A successful order must not be placed twice.
    if (result.status !== 'Failed') return yield* endPayment(payment, result);
    if (left) yield* delay(RETRY_PAUSE_MS);
  }
  return yield* explainPaymentFailure(payment, { why: 'unknown', message: 'The order failed' });
}
