import { call, delay } from 'typed-redux-saga';

import { getBasketPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';

const PATIENCE = 120_000;
const pauses: Partial<Record<string, number>> = { None: 1000, InProgress: 5000 };

/**
 * Asks until the server knows how an order has ended, or nobody can be kept waiting any longer.
 * `untilSeen`: so long the server may know nothing of it at all.
 */
export function* awaitOrder(untilSeen = PATIENCE) {
  const start = Date.now();
  while (true) {
    const result = yield* call(getBasketPlaceOrderStatus);
    if (result.isPaymentRejected) return { ...result, status: 'FailedCancelled' as const };
    const pause = pauses[result.status];
    const patience = result.status === 'None' ? untilSeen : PATIENCE;
    if (!pause || Date.now() - start + pause > patience) return result;
    yield* delay(pause);
  }
}
