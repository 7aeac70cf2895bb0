import { showAlert } from '@/core/alerts/alerts';

/** Tells the buyer that the result of the payment is not known yet, so that nobody pays twice. */
export function alertPaymentIsOpen() {
  void showAlert({ title: 'PaymentOpenTitle', text: 'PaymentOpenText', animation: 'TIME_OUT' });
}
