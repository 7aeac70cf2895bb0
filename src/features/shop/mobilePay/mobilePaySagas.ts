import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, race, take } from 'typed-redux-saga';

import { hideAlert, showAlert, showChoice } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { SECOND } from '@/core/time/durations';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import { getBasketPlaceOrderStatus } from '@/features/shop/openPayments/getBasketPlaceOrderStatus';
import {
  mobilePayPaymentCancel,
  settlePaymentRequest,
} from '@/features/shop/openPayments/openPaymentActions';
import { findStored, lastPaymentInApp } from '@/features/shop/openPayments/storedPayments';
import { paymentApp } from '@/platform/paymentApp';

import {
  mobilePayPaymentRequest,
  type mobilePayAppstartFinalizeOrderRequest,
} from './mobilePayActions';
import { watchAppSwitch } from './watchAppSwitch';

/** How long the server may take to report a payment after the buyer has returned. */
const PAYMENT_TIMEOUT_MS = 330_000;
/** The longest pause between two questions to a server that does not answer. */
const LONGEST_PAUSE_MS = 10 * SECOND;
/** After this time the buyer can cancel the payment or return to the payment app. */
const QUESTION_DELAY_MS = 5000;

/** The messages for the error codes with which the payment app refuses to open. */
const reasons: Partial<Record<string, TextId>> = {
  3: 'AppSwitchMobilePayOutdated',
  6: 'AppSwitchMobilePayTimeout',
  7: 'AppSwitchAmountExceeded',
  8: 'AppSwitchMobilePayTimeout',
};

/** Asks the buyer whether to cancel or to continue. Returns a function that hides the question. */
function askToContinue(redirectUrl: string) {
  showChoice({
    title: 'AppPaymentsPopupTitle',
    text: 'AppPaymentsPopupDescription',
    choices: [
      { text: 'AppPaymentsPopupCancel', onPress: () => dispatchToStore(mobilePayPaymentCancel()) },
      {
        text: 'AppPaymentsPopupContinue',
        onPress: () => dispatchToStore(mobilePayPaymentRequest(redirectUrl)),
      },
    ],
  });
  const question = mainSelector.showErrorModal(getStoreState());
  return () => {
    if (mainSelector.showErrorModal(getStoreState()) === question) hideAlert();
  };
}

/** Gets the result from the server, in case the payment app does not report it. */
function* waitForResult(appSwitch: ReturnType<typeof watchAppSwitch>, redirectUrl: string) {
  yield* call(appSwitch.waitForReturn);
  const payment = lastPaymentInApp();
  if (!payment) return;
  const start = Date.now();
  let hideQuestion: (() => void) | undefined;
  let pause = SECOND;
  try {
    while (Date.now() - start < PAYMENT_TIMEOUT_MS) {
      yield* delay(pause);
      if (!findStored(payment)) return;
      const { status, failure } = yield* call(getBasketPlaceOrderStatus, payment);
      pause = failure ? Math.min(pause * 2, LONGEST_PAUSE_MS) : SECOND;
      if (status !== 'None') {
        yield* put(settlePaymentRequest(payment));
        return;
      }
      // Asks again if another alert has replaced the question: nothing else ends the waiting.
      const hasAlert = yield* appSelect((state) => mainSelector.showErrorModal(state).show);
      if (!hasAlert && Date.now() - start > QUESTION_DELAY_MS) {
        hideQuestion = askToContinue(redirectUrl);
      }
    }
  } finally {
    hideQuestion?.();
  }
  alertPaymentIsOpen();
}

const mayBePaid = (status?: string) => status === undefined || status === 'successful';

/**
 * The payment app says that nothing was paid, or the buyer cancels. After "successful" the app goes
 * on asking the server, because any web page can open that link.
 */
const isUnpaidReturn = ({ type, status }: Action & { status?: string }) =>
  type === 'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT' ||
  (type === 'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST' && !mayBePaid(status));

function* payInApp({ redirectUrl }: ReturnType<typeof mobilePayPaymentRequest>) {
  if (!(yield* call(paymentApp.isInstalled))) {
    void showAlert({ text: 'AppSwitchMobilePayNotInstalled' });
    return;
  }
  // Prevents a complete reload when the buyer returns to the app.
  persistentStorage.appPaymentsRequestSentTime.set(Date.now());
  const appSwitch = watchAppSwitch();
  try {
    yield* call(paymentApp.open, redirectUrl);
    yield* race({
      fromServer: call(waitForResult, appSwitch, redirectUrl),
      fromPaymentApp: take(isUnpaidReturn),
    });
  } catch (error) {
    const { code = '' } = error as { code?: string | number };
    void showAlert({ text: reasons[code] ?? 'ErrorTextGeneric' });
  } finally {
    appSwitch.stop();
  }
}

/** The payment app has returned the buyer. The phone may have closed and restarted this app. */
function* finishPayment({ status }: ReturnType<typeof mobilePayAppstartFinalizeOrderRequest>) {
  const payment = lastPaymentInApp();
  if (!payment) return;
  if (mayBePaid(status)) yield* put(settlePaymentRequest(payment, true));
  else if (status === 'rejected') yield* put(mobilePayPaymentCancel());
  else void showAlert({ text: 'ErrorTextGeneric' });
}

export const mobilePaySagas: SagaGroup = () => [
  takeLatest('MOBILE_PAY_REQUEST_PAYMENT', showSpinnerAndErrors(payInApp, 'Mobile pay failed')),
  takeLatest(
    'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST',
    showSpinnerAndErrors(finishPayment, 'Finalize order at startup failed'),
  ),
];
