import { call, delay, put, race, take } from 'typed-redux-saga';

import {
  hideAlert,
  showAlertWith2Actions,
  showDefaultError,
  showError,
} from '../../core/alerts/alerts';
import { appSelect } from '../../core/app/select';
import { dispatchToStore } from '../../core/app/storeAccess';
import type { TextId } from '../../core/language/textIds';
import { textSelector } from '../../core/language/textSlice';
import { takeLatest, type SagaGroup } from '../../core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '../../core/sagas/workerWrappers';
import { persistentStorage } from '../../core/storage/persistentStorage';
import { paymentApp } from '../../platform/paymentApp';
import { handleControllerRequest } from '../../server/requests/serverRequests';
import { tellPaymentIsOpen } from '../payment/endPayment';
import { forgetOpenPayment, getOpenPayment } from '../payment/openPayment';
import { placeOrderRequest, settlePaymentRequest } from '../payment/paymentActions';
import { restorePurchase } from '../payment/restorePurchase';
import { getBasketPlaceOrderStatus } from '../purchase/getBasketPlaceOrderStatus';
import { PaymentMethod } from '../purchase/purchaseContexts';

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

/** Back without a word from the payment app: goes on waiting, and asks how it stands. */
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
}

/** Asks the server until it has heard of the payment. */
function* followPayment(redirectUrl: string) {
  const start = Date.now();
  let isAsked = false;
  while (Date.now() - start < PATIENCE) {
    yield* delay(1000);
    const { status } = yield* call(getBasketPlaceOrderStatus);
    if (status !== 'None') {
      if (isAsked) hideAlert();
      if (status === 'Failed') showDefaultError(yield* appSelect(textSelector.getText));
      else yield* put(settlePaymentRequest());
      return;
    }
    if (!isAsked && Date.now() - start > QUESTION_AFTER) {
      isAsked = true;
      yield* call(askBuyer, redirectUrl);
    }
  }
  yield* call(tellPaymentIsOpen);
}

function* payInApp({ redirectUrl }: ReturnType<typeof mobilePayPaymentRequest>) {
  const getText = yield* appSelect(textSelector.getText);
  if (!(yield* call(paymentApp.isInstalled))) {
    showError(getText, 'AppSwitchMobilePayNotInstalled');
    return;
  }
  // The way back is no reason to load everything anew.
  void persistentStorage.appPaymentsRequestSentTime.set(Date.now());
  const trip = watchTrip();
  try {
    yield* call(paymentApp.open, redirectUrl);
    yield* race({
      wait: call(function* () {
        yield* call(trip.end);
        yield* call(followPayment, redirectUrl);
      }),
      // The payment app tells the end itself.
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
  takeLatest(
    'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT',
    catchErrorAndAlert(cancelPayment, 'Cancel MobilePay payment failed'),
  ),
];
