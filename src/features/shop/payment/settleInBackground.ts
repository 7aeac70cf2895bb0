import { call, delay, race, take } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { addSpinnerWithId, spinnerSelector } from '@/core/sagas/spinnersSlice';
import { mainSelector } from '@/core/start/mainSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { deliverEarlierOrder } from '@/features/shop/receipt/deliverEarlierOrder';

import { askOutcome } from './askOutcome';
import { forgetOpenPayment, getOpenPayments, type OpenPayment } from './openPayment';
import { restorePurchase } from './restorePurchase';

/** The app is not open yet, or the user is paying or waits for something else. */
const isBusy = (state: AppState) =>
  !mainSelector.loadingAnimationFinished(state) ||
  spinnerSelector.spinners(state).length > 0 ||
  Boolean(purchaseSelectors.paymentUrl(state));

/** The baskets that the app has shown since it started. */
type ShownBaskets = Set<string | null>;

/** Asks for the result of a payment for which nobody waits, and forgets it once there is one. */
function* settle(payment: OpenPayment, shown: ShownBaskets) {
  const { outcome } = yield* race({
    outcome: call(askOutcome, payment),
    // A new payment asks by itself.
    isInterrupted: take(addSpinnerWithId.type),
  });
  if (!outcome || outcome.kind === 'unknown' || outcome.kind === 'noAnswer') return;
  if (outcome.kind === 'placed') {
    yield* call(deliverEarlierOrder, payment);
    return;
  }
  const isUnpaid = outcome.kind === 'payable' || outcome.kind === 'unpaid';
  if (isUnpaid && !shown.has(payment.basketId)) yield* call(restorePurchase, payment);
  shown.add(payment.basketId);
  if (outcome.kind === 'refused') void showAlert({ text: { raw: outcome.reason } });
  if (outcome.kind !== 'payable') yield* call(forgetOpenPayment, payment.basketId);
}

const PAUSES_MS = [0, 2, 4, 8, 16, 30].map((seconds) => seconds * SECOND);
const LONGEST_PAUSE_MS = 60 * SECOND;

/**
 * Asks for the results of all open payments until the server has said what became of each. The user
 * can do something else meanwhile.
 */
export function* settleInBackground(shown: ShownBaskets) {
  for (let round = 0; getOpenPayments().length > 0; round += 1) {
    yield* delay(PAUSES_MS[round] ?? LONGEST_PAUSE_MS);
    for (const payment of getOpenPayments()) {
      if (yield* appSelect(isBusy)) break;
      yield* call(settle, payment, shown);
    }
  }
}
