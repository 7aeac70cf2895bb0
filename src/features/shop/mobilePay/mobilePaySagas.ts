import { call, delay, put, race, take } from 'typed-redux-saga';

import { hideAlert, showAlert, showAlertWith2Actions } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { cancelInApp } from '@/features/shop/payment/cancelInApp';
import { tellPaymentIsOpen } from '@/features/shop/payment/endPayment';
import { getOpenPayment } from '@/features/shop/payment/openPayment';
import { placeOrderRequest, settlePaymentRequest } from '@/features/shop/payment/paymentActions';
import { restorePurchase } from '@/features/shop/payment/restorePurchase';
import { settleOpenPayment } from '@/features/shop/payment/settleOpenPayment';
import { getBasketPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { paymentApp } from '@/platform/paymentApp';

import {
  mobilePayPaymentCancel,
  mobilePayPaymentRequest,
  type mobilePayAppstartFinalizeOrderRequest,
} from './mobilePayActions';
import { watchTrip } from './watchTrip';

const PATIENCE = 330_000;
const QUESTION_AFTER = 5000;

/** Why the payment app did not open, by its own codes. */
const reasons: Partial<Record<string, TextId>> = {
  3: 'AppSwitchMobilePayOutdated',
  6: 'AppSwitchMobilePayTimeout',
  7: 'AppSwitchAmountExceeded',
  8: 'AppSwitchMobilePayTimeout',
};

/** Back without a word from the payment app: asks how it stands. Gives what takes the question away. */
function* askBuyer(redirectUrl: string) {
  showAlertWith2Actions(
    yield* appSelect(textSelector.getText),
    'AppPaymentsPopupTitle',
    'AppPaymentsPopupDescription',
    'AppPaymentsPopupCancel',
    () => dispatchToStore(mobilePayPaymentCancel()),
    'AppPaymentsPopupContinue',
    () => dispatchToStore(mobilePayPaymentRequest(redirectUrl)),
  );
  const question = mainSelector.showErrorModal(getStoreState());
  return () => {
    if (mainSelector.showErrorModal(getStoreState()) === question) hideAlert();
  };
}

/** Asks the server until it has heard of the payment. */
function* followPayment(redirectUrl: string) {
  const start = Date.now();
  let takeBack: (() => void) | undefined;
  try {
    while (Date.now() - start < PATIENCE) {
      yield* delay(1000);
      const { status } = yield* call(getBasketPlaceOrderStatus);
      if (status !== 'None') return status;
      if (!takeBack && Date.now() - start > QUESTION_AFTER) {
        takeBack = yield* call(askBuyer, redirectUrl);
      }
    }
    return 'None';
  } finally {
    takeBack?.();
  }
}

/** The payment app may say nothing: then the server knows, once it has heard of the payment. */
function* waitForEnd(trip: ReturnType<typeof watchTrip>, redirectUrl: string) {
  yield* call(trip.end);
  const status = yield* call(followPayment, redirectUrl);
  if (status === 'None') yield* call(tellPaymentIsOpen);
  else if (status === 'Failed') void showAlert({ text: 'ErrorTextGeneric' });
  else yield* put(settlePaymentRequest());
}

function* payInApp({ redirectUrl }: ReturnType<typeof mobilePayPaymentRequest>) {
  if (!(yield* call(paymentApp.isInstalled))) {
    void showAlert({ text: 'AppSwitchMobilePayNotInstalled' });
    return;
  }
  // The way back is no reason to load everything anew.
  persistentStorage.appPaymentsRequestSentTime.set(Date.now());
  const trip = watchTrip();
  try {
    yield* call(paymentApp.open, redirectUrl);
    yield* race({
      silent: call(waitForEnd, trip, redirectUrl),
      told: take([
        'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST',
        'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT',
      ]),
    });
  } catch (error) {
    const { code = '' } = error as { code?: string | number };
    void showAlert({ text: reasons[code] ?? 'ErrorTextGeneric' });
  } finally {
    trip.forget();
  }
}

/** Only what is not paid can be cancelled. */
function* cancelPayment() {
  const payment = getOpenPayment();
  if (!payment) return;
  yield* call(restorePurchase, payment);
  // The server knows better than the address of the way back, which any page can open.
  if (yield* call(settleOpenPayment)) return;
  if (yield* call(cancelInApp, payment)) void showAlert({ text: 'AppSwitchPaymentCancelled' });
}

/** The payment app has sent the buyer back, perhaps into an app that the phone had ended meanwhile. */
function* finishPayment({ status }: ReturnType<typeof mobilePayAppstartFinalizeOrderRequest>) {
  const payment = getOpenPayment();
  if (!payment?.isInApp || !payment.paymentId || !status) return;
  if (status === 'successful') {
    yield* call(restorePurchase, payment);
    yield* put(
      placeOrderRequest({
        transactionId: payment.paymentId,
        status: 'ok',
        error: null,
        paymentMethod: PaymentMethod.MobilePayAppPayments,
      }),
    );
  } else if (status === 'rejected') yield* call(cancelPayment);
  else void showAlert({ text: 'ErrorTextGeneric' });
}

export const mobilePaySagas: SagaGroup = () => [
  takeLatest(
    'MOBILE_PAY_REQUEST_PAYMENT',
    showSpinner(catchErrorAndAlert(payInApp, 'Mobile pay failed')),
  ),
  takeLatest(
    'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST',
    showSpinner(catchErrorAndAlert(finishPayment, 'Finalize order at startup failed')),
  ),
  takeLatest<ReturnType<typeof mobilePayPaymentCancel>>(
    'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT',
    showSpinner(catchErrorAndAlert(cancelPayment, 'Cancel MobilePay payment failed')),
  ),
];
