import { call, delay, put, spawn } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { whenNewsMayOpen } from '@/core/interruptions/interruptions';
import { memberLeft, type MemberLeft } from '@/core/member/memberLeft';
import { continueOnError } from '@/core/sagas/continueOnError';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { MINUTE, SECOND } from '@/core/time/durations';
import { mitVeloraSelector, setIsLoggedIn } from '@/features/member/mitVeloraSlice';
import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { cancelReviewFlowRequest } from '@/features/more/review/reviewActions';
import { endAccountPause } from '@/features/passes/onTheirWay/awaitedAccount';
import {
  findMissing,
  findOnTheirWay,
  isInAccount,
  mayBringCards,
  numbersOf,
  type PurchaseOnItsWay,
} from '@/features/passes/onTheirWay/purchasesOnTheirWay';

import { prepareCardAssignment } from './newTickets';

const { purchasesOnTheirWay, lastUpdatedProfile } = persistentStorage;

/** After this time the app no longer asks by itself. */
const LONGEST_WAIT_MS = 15 * MINUTE;
/** While a purchase is missing, the pauses between the requests are not longer than this. */
const LONGEST_PAUSE_MS = 30 * SECOND;

/** The buyer has paid, and the account has nothing of this purchase. */
function* explainMissing(purchase: PurchaseOnItsWay) {
  yield* put(cancelReviewFlowRequest());
  const buyer = yield* appSelect(mitVeloraSelector.memberId);
  yield* call(whenNewsMayOpen);
  // While the buyer was busy, the purchase may have arrived, or somebody else may have logged in.
  const isOver =
    (yield* appSelect(mitVeloraSelector.memberId)) !== buyer ||
    (yield* appSelect(isInAccount(purchase)));
  if (!isOver) void showAlert({ title: 'OrderMissingTitle', text: 'OrderMissingText' });
}

/**
 * Ends the wait for each purchase that has arrived, or that takes too long. `isLoaded`: the account was
 * loaded just now, so what is missing is really not there.
 */
function* endWaits(isLoaded: boolean) {
  const ofMember = yield* appSelect(findOnTheirWay);
  for (const purchase of purchasesOnTheirWay.get() ?? []) {
    const isOfMember = ofMember.includes(purchase);
    const hasArrived = isOfMember && (yield* appSelect(isInAccount(purchase)));
    if (!hasArrived && Date.now() - purchase.orderedAt < LONGEST_WAIT_MS) continue;
    const isMissing =
      !purchase.isUpgrade &&
      numbersOf(purchase.products).length > 0 &&
      (yield* appSelect(findMissing)).includes(purchase);
    if (isMissing && !isLoaded) continue;
    const others = purchasesOnTheirWay.get()?.filter((other) => other !== purchase);
    purchasesOnTheirWay.set(others?.length ? others : null);
    if (!isOfMember) continue;
    // Tickets must not take the place of a season card that was bought since then.
    if (mayBringCards(purchase)) yield* call(prepareCardAssignment, purchase);
    if (hasArrived) continue;
    // The next start, or the next look at the account page, loads the account once more.
    lastUpdatedProfile.set(null);
    endAccountPause();
    if (isMissing) yield* spawn(explainMissing, purchase);
  }
}

/** Loads the account until it contains everything that was bought, with longer and longer pauses. */
function* awaitPurchases() {
  let isLoaded = false;
  for (let pause = SECOND; ; pause *= 2) {
    yield* call(endWaits, isLoaded);
    if (!(yield* appSelect(findOnTheirWay)).length) return;
    if ((yield* appSelect(findMissing)).length) pause = Math.min(pause, LONGEST_PAUSE_MS);
    yield* delay(pause);
    isLoaded = false;
    yield* call(continueOnError, function* () {
      isLoaded = yield* call(loadProfile);
    });
  }
}

/** After these, there is a new purchase to wait for, or another member, or none. */
const occasions = [
  'PURCHASE_IS_ON_ITS_WAY' as const,
  LOAD_FINISHED,
  setIsLoggedIn.type,
  memberLeft.type,
];

export const receiptSagas: SagaGroup = () => [
  takeLatest<{ type: (typeof occasions)[number] }>(occasions, awaitPurchases),
  takeLatest<MemberLeft>(memberLeft.type, function* ({ payload }): Generator {
    // After an expired login, the member may log in again and look for the purchase.
    if (payload === 'loggedOut') purchasesOnTheirWay.set(null);
  }),
];
