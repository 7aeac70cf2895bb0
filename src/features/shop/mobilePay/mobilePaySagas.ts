import { call, delay, put, race, take } from 'typed-redux-saga';

import {
  hideAlert,
  showAlertWith2Actions,
  showDefaultError,
  showError,
} from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { tellPaymentIsOpen } from '@/features/shop/payment/endPayment';
import { forgetOpenPayment, getOpenPayment } from '@/features/shop/payment/openPayment';
import { placeOrderRequest, settlePaymentRequest } from '@/features/shop/payment/paymentActions';
import { restorePurchase } from '@/features/shop/payment/restorePurchase';
import { getBasketPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { paymentApp } from '@/platform/paymentApp';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import {
  mobilePayAppstartFinalizeOrderRequest,
  mobilePayPaymentCancel,
  mobilePayPaymentRequest,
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
  else if (status === 'Failed') showDefaultError(yield* appSelect(textSelector.getText));
  else yield* put(settlePaymentRequest());
}

function* payInApp({ redirectUrl }: ReturnType<typeof mobilePayPaymentRequest>) {
  const getText = yield* appSelect(textSelector.getText);
  if (!(yield* call(paymentApp.isInstalled))) {
    showError(getText, 'AppSwitchMobilePayNotInstalled');
    return;
  }
  // The way back is no reason to load everything anew.
  persistentStorage.appPaymentsRequestSentTime.set(Date.now());
  const trip = watchTrip();
  try {
    yield* call(paymentApp.open, redirectUrl);
    yield* race({
      silent: call(waitForEnd, trip, redirectUrl),
      told: take('MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST'),
    });
  } catch (error) {
    const { code = '' } = error as { code?: string | number };
    showError(getText, reasons[code] ?? 'ErrorTextGeneric');
  } finally {
    trip.forget();
  }
}

/** Only what is not paid can be cancelled. */
function* cancelPayment() {
  const { status } = yield* call(getBasketPlaceOrderStatus);
  if (status !== 'None') return;
  yield* handleControllerRequest(
    '/AppShop/AppShopCheckout/CancelMobilePayAppPayment',
    'post',
    { PaymentId: getOpenPayment()?.paymentId },
    {
      retry: 5,
      silentErrors: true,
      *success() {
        yield* put(mobilePayAppstartFinalizeOrderRequest('rejected'));
      },
      // Not left waiting: the next payment asks how this one ended.
      *failure() {
        yield* put(mobilePayAppstartFinalizeOrderRequest('failed'));
      },
    },
  );
}

/** The payment app has sent the buyer back, perhaps into an app that the phone had ended meanwhile. */
function* finishPayment({ status }: ReturnType<typeof mobilePayAppstartFinalizeOrderRequest>) {
  const payment = getOpenPayment();
  if (!payment?.paymentId || !status) return;
  const getText = yield* appSelect(textSelector.getText);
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
  } else if (status === 'rejected') {
    yield* call(forgetOpenPayment);
    showError(getText, 'AppSwitchPaymentCancelled');
  } else showDefaultError(getText);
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
    catchErrorAndAlert(cancelPayment, 'Cancel MobilePay payment failed'),
  ),
];
