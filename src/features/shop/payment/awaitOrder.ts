import { call, delay } from 'typed-redux-saga';

import { getBasketPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';

import type { OpenPayment } from './openPayment';

const ORDER_TIMEOUT_MS = 120_000;
/** The milliseconds until the next request, by status. All other statuses are final. */
const pauses: Partial<Record<string, number>> = { None: 1000, InProgress: 5000 };

/**
 * Asks the server until the order has a final status, for at most two minutes. `unknownTimeout` is
 * the time in milliseconds after which it gives up if the server does not know the order.
 */
export function* awaitOrder(payment: OpenPayment, unknownTimeout = ORDER_TIMEOUT_MS) {
  const start = Date.now();
  while (true) {
    const result = yield* call(getBasketPlaceOrderStatus, payment);
    if (result.isPaymentRejected) return { ...result, status: 'FailedCancelled' as const };
    const pause = pauses[result.status];
    const timeout = result.status === 'None' ? unknownTimeout : ORDER_TIMEOUT_MS;
    if (!pause || Date.now() - start + pause > timeout) return result;
    yield* delay(pause);
  }
}
