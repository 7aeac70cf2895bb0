import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';

import { ask, hideAlert, showAlert } from '@/core/alerts/alerts';
import { appSelect } from '@/core/store/select';
import { MINUTE, SECOND } from '@/core/time/durations';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';

import { askOutcome, type PaymentOutcome } from './askOutcome';
import { cancelInApp } from './cancelInApp';
import { alertPaymentIsOpen, endPayment } from './endPayment';
import { forgetOpenPayment, getOpenPayments, type OpenPayment } from './openPayment';

/** Handles the result of a payment, if the server has one. Returns whether it has. */
export function* handleResult(payment: OpenPayment, outcome: PaymentOutcome) {
  if (outcome.kind === 'placed' || outcome.kind === 'rejected') {
    yield* call(endPayment, payment, outcome.result);
    return true;
  }
  if (outcome.kind !== 'refused') return false;
  yield* call(forgetOpenPayment, payment.basketId);
  void showAlert({ text: { raw: outcome.reason } });
  return true;
}

/** Asks every two seconds, until the payment is no longer open or `timeout` ms have passed. */
function* awaitResult(payment: OpenPayment, timeout = Infinity) {
  const start = Date.now();
  while (Date.now() - start < timeout) {
    yield* delay(2 * SECOND);
    const outcome = yield* call(askOutcome, payment);
    if (outcome.kind !== 'payable' && outcome.kind !== 'noAnswer') return outcome;
  }
  return undefined;
}

/**
 * The buyer has closed the payment page. Only the buyer knows whether the bank is still working, so
 * asks, unless its answer arrives first. Returns whether the basket can be paid in another way.
 */
function* askAboutPage(payment: OpenPayment): SagaGenerator<boolean> {
  const { isUnpaid, early } = yield* race({
    isUnpaid: call(() =>
      ask({
        title: 'PaymentPageClosedTitle',
        text: 'PaymentPageClosedText',
        ok: 'PaymentPageClosedPay',
        cancel: 'PaymentPageClosedWait',
        cancelFirst: true,
      }),
    ),
    early: call(awaitResult, payment),
  });
  if (isUnpaid) return true;
  if (early) hideAlert();
  const outcome = early ?? (yield* call(awaitResult, payment, 2 * MINUTE));
  if (!outcome || !(yield* call(handleResult, payment, outcome))) alertPaymentIsOpen();
  return false;
}

/**
 * Gets and handles the result of an open payment of the basket that is being bought. Returns
 * whether this basket can still be paid. If not, the buyer has seen why.
 */
export function* settlePayment(payment: OpenPayment): SagaGenerator<boolean> {
  const outcome = yield* call(askOutcome, payment, false);
  if (outcome.kind === 'unpaid') return true;
  if (outcome.kind === 'payable') {
    return yield* call(payment.isInApp ? cancelInApp : askAboutPage, payment);
  }
  const hasResult = yield* call(handleResult, payment, outcome);
  if (!hasResult && outcome.kind === 'unknown') alertPaymentIsOpen();
  return false;
}

/**
 * The same for another basket, which the buyer may have paid without knowing. What was paid is
 * delivered first, and the buyer sees it before paying for something else.
 */
function* settleOtherPayment(payment: OpenPayment): SagaGenerator<boolean> {
  const outcome = yield* call(askOutcome, payment, false);
  if (outcome.kind === 'payable') return true;
  if (outcome.kind === 'unknown') {
    return yield* call(() =>
      ask({
        title: 'PaymentOpenTitle',
        text: 'PaymentOpenOtherText',
        ok: 'PaymentOpenOtherPay',
        cancel: 'PaymentOpenOtherWait',
        cancelFirst: true,
      }),
    );
  }
  if (outcome.kind === 'unpaid' || outcome.kind === 'rejected') {
    yield* call(forgetOpenPayment, payment.basketId);
    return true;
  }
  yield* call(handleResult, payment, outcome);
  return false;
}

/** Settles all open payments before a new one starts. Returns whether the buyer may pay now. */
export function* endEarlierPayments() {
  const basketId = yield* appSelect(purchaseBasketId);
  for (const payment of getOpenPayments()) {
    const isSame = payment.basketId === basketId;
    if (!(yield* call(isSame ? settlePayment : settleOtherPayment, payment))) return false;
  }
  return true;
}
