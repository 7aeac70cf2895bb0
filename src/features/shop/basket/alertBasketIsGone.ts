import { showAlert } from '@/core/alerts/alerts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';

/** For a basket that could not be loaded again and has been emptied. */
export function alertBasketIsGone(id: string | null | undefined) {
  const payments = persistentStorage.mobilePayPurchaseData.get() ?? [];
  // The server may have dropped the basket because it is paid after all.
  if (payments.some(({ basketId }) => basketId === id)) alertPaymentIsOpen();
  else void showAlert({ title: 'BasketGoneTitle', text: 'BasketGoneText' });
}
