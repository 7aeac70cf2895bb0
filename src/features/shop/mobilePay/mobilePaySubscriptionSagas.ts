import { call, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { currentOpenPayment } from '@/features/shop/openPayments/currentOpenPayment';
import { settlePaymentRequest } from '@/features/shop/openPayments/openPaymentActions';
import {
  findByPaymentId,
  hasEnded,
  keepReport,
  lastAgreement,
} from '@/features/shop/openPayments/storedPayments';
import { readAgreement } from '@/features/shop/payment/paymentAddresses';
import { navigationService } from '@/navigation/navigationService';
import { appStateService } from '@/platform/appStateService';

import type {
  mobilePaySubscriptionFinalizePurchase,
  mobilePaySubscriptionForegroundListenerRequest,
} from './mobilePayActions';

const HOST = 'MPSubscriptionListener';

/** A link says that the buyer has agreed. The phone may have closed and restarted the app. */
function* finishAgreement({ url }: ReturnType<typeof mobilePaySubscriptionFinalizePurchase>) {
  appStateService.removeFromForegroundListener(HOST);
  const report = readAgreement(url);
  if (!report.transactionId) throw new Error('Unexpected error');
  const known = findByPaymentId(report.transactionId);
  // The park may give a second try to pay the id of the first one, which has ended.
  if (!known && hasEnded(report.transactionId)) return;
  const payment = known ?? lastAgreement();
  // Without a payment, the agreement's page has said the same before, and the order is placed.
  if (payment) yield* put(settlePaymentRequest(yield* call(keepReport, payment, report), true));
}

const returnToApp = () =>
  new Promise<void>((resolve) => appStateService.addToForegroundListener(HOST, resolve));

/** Asks the server for the result when the buyer returns without one from the agreement page. */
function* watchReturns() {
  try {
    while (true) {
      const payment = yield* appSelect(currentOpenPayment);
      if (!payment) return;
      yield* call(returnToApp);
      appStateService.removeFromForegroundListener(HOST);
      const { name } = navigationService.getCurrentRoute();
      if (name === 'APP_SHOP_PAYING_SCENE') yield* put(settlePaymentRequest(payment));
    }
  } finally {
    appStateService.removeFromForegroundListener(HOST);
  }
}

export const mobilePaySubscriptionSagas: SagaGroup = () => [
  takeLatest(
    'MOBILE_PAY_SUBSCRPTION_FINALIZE_PURCHASE_REQUEST',
    showSpinnerAndErrors(finishAgreement, 'Finalize MobilePay subscription failed'),
  ),
  takeLatest<ReturnType<typeof mobilePaySubscriptionForegroundListenerRequest>>(
    'MOBILE_PAY_SUBSCRIPTION_FOREGROUND_LISTENER_REQUEST',
    watchReturns,
  ),
];
