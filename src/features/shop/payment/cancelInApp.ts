import { call } from 'typed-redux-saga';

import { askAboutPayment } from '@/features/shop/purchase/askAsBuyer';

import { awaitOrder } from './awaitOrder';
import { endPayment, tellPaymentIsOpen } from './endPayment';
import { forgetOpenPayment, type OpenPayment } from './openPayment';

/** An approved payment is known to the server by then. */
const UNTIL_SEEN = 3000;

/** Ends a payment in the payment app. Gives false while the buyer may have approved it, or still can. */
export function* cancelInApp({ paymentId }: Pick<OpenPayment, 'paymentId'>) {
  const answer = yield* askAboutPayment(
    '/AppShop/AppShopCheckout/CancelMobilePayAppPayment',
    { PaymentId: paymentId },
    { retry: 5, silentErrors: true },
  );
  if (!answer.ok && answer.why !== 'refused') {
    yield* call(tellPaymentIsOpen);
    return false;
  }
  if (!answer.ok) {
    // It has ended already, one way or the other.
    const result = yield* call(awaitOrder, UNTIL_SEEN);
    if (result.status !== 'None' && result.status !== 'Failed') {
      yield* call(endPayment, result);
      return false;
    }
  }
  yield* call(forgetOpenPayment);
  return true;
}
