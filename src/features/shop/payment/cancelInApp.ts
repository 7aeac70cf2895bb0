import { call } from 'typed-redux-saga';

import { askAboutPayment } from '@/features/shop/purchase/askAsBuyer';

import { awaitOrder } from './awaitOrder';
import { alertPaymentIsOpen, endPayment } from './endPayment';
import { forgetOpenPayment, type OpenPayment } from './openPayment';

/** The server knows an approved payment after this time. */
const SERVER_DELAY_MS = 3000;

/** Cancels a payment in the payment app. Returns false if it may be approved, now or later. */
export function* cancelInApp(payment: OpenPayment) {
  const answer = yield* askAboutPayment(
    payment,
    '/AppShop/AppShopCheckout/CancelMobilePayAppPayment',
    { PaymentId: payment.paymentId },
    { retry: 5, silentErrors: true },
  );
  if (!answer.ok && answer.why !== 'refused') {
    alertPaymentIsOpen();
    return false;
  }
  if (!answer.ok) {
    // The payment has ended already. The server knows whether it was approved.
    const result = yield* call(awaitOrder, payment, SERVER_DELAY_MS);
    if (result.status !== 'None' && result.status !== 'Failed') {
      yield* call(endPayment, payment, result);
      return false;
    }
  }
  yield* call(forgetOpenPayment, payment.basketId);
  return true;
}
