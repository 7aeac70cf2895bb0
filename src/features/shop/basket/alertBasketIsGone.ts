import { showAlert } from '@/core/alerts/alerts';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import { findByBasketId } from '@/features/shop/openPayments/storedPayments';

/** For a basket that could not be loaded again and has been emptied. */
export function alertBasketIsGone(id: string | null | undefined) {
  // The server may have dropped the basket because it is paid after all.
  if (findByBasketId(id)) alertPaymentIsOpen();
  else void showAlert({ title: 'BasketGoneTitle', text: 'BasketGoneText' });
}
