import { hideAlert, showAlert } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import { mainSelector } from '@/core/start/mainSlice';
import { getStoreState } from '@/core/store/storeAccess';
import { perRun } from '@/platform/perRun';

const shownAlert = () => mainSelector.showErrorModal(getStoreState());

const thisRun = perRun<{ alert?: ReturnType<typeof shownAlert> }>(() => ({}));

/** Tells the buyer that the result of the payment is not known yet, so that nobody pays twice. */
export function alertPaymentIsOpen(text: TextId = 'PaymentOpenText') {
  void showAlert({ title: 'PaymentOpenTitle', text, animation: 'TIME_OUT' });
  thisRun().alert = shownAlert();
}

/** Call this when the result is known. The buyer may not have closed the alert yet. */
export function hidePaymentIsOpen() {
  if (shownAlert() === thisRun().alert) hideAlert();
}
