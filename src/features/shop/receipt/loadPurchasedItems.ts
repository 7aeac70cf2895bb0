import isEqual from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { call, delay, join, put, race, spawn, take } from 'typed-redux-saga';

import { memberLeft } from '@/core/member/memberLeft';
import { continueOnError } from '@/core/sagas/continueOnError';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector, setPurchaseOnItsWay } from '@/features/account/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';
import { isTicketSwiped } from '@/features/passes/tickets/isTicketSwiped';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import { CHECKOUT_TIMEOUT_MS } from '@/features/shop/purchase/checkoutTimeout';

import { prepareCardAssignment } from './newTickets';
import { isSentByMail } from './orderSize';

/** How often the first request is repeated if it fails, every three seconds. */
const RETRIES = 2;

/** How long the buyer waits for the account before the app shows the receipt without it. */
const PATIENCE_MS = 3 * SECOND;

/** The pauses before the later requests, 40 seconds in all. */
const PAUSES_MS = [1, 2, 4, 8, 10, 15].map((seconds) => seconds * SECOND);

/** What a purchase can change about the cards and tickets in the account. */
function belongings(state: AppState) {
  const { passes = [], tickets = [] } = mitVeloraSelector.profile(state) ?? {};
  return [
    ...passes.map(({ visualId, appliedEntitlements, kind, paymentMethodId }) => ({
      visualId,
      details: [appliedEntitlements, kind, paymentMethodId],
    })),
    ...tickets.map(({ visualId, appliedEntitlements }) => ({
      visualId,
      details: [appliedEntitlements],
    })),
  ];
}

type Belongings = ReturnType<typeof belongings>;

/** The buyer may be offline at the gate, so the phone needs the code before that. */
const isWithoutCode = (visualId: string) => (state: AppState) => {
  const ticket = mitVeloraSelector
    .profile(state)
    ?.tickets.find((candidate) => candidate.visualId === visualId);
  return Boolean(ticket && !ticket.imageUrl && !isTicketSwiped(ticket)(state));
};

/** Upgrades have no number of their own. They change a card or ticket that the buyer had `before`. */
const isInAccount =
  (products: readonly PurchasedProduct[], before: Belongings) => (state: AppState) => {
    const now = belongings(state);
    const numbers = products.flatMap(({ VisualId }) => VisualId || []);
    if (!numbers.length) return !isEqual(now, before);
    return numbers.every(
      (number) => now.some(({ visualId }) => visualId === number) && !isWithoutCode(number)(state),
    );
  };

/** Waits for the request that is still on its way, and then asks again until all is there. */
function* awaitPurchase(loading: Task, products: readonly PurchasedProduct[], before: Belongings) {
  // If the phone closes the app before the purchase has arrived, the next start loads the account.
  persistentStorage.lastUpdatedProfile.set(null);
  yield* put(setPurchaseOnItsWay(products.map(({ ProductType }) => ProductType)));
  try {
    yield* join(loading);
    for (const pause of PAUSES_MS) {
      if (yield* appSelect(isInAccount(products, before))) break;
      yield* delay(pause);
      yield* call(continueOnError, updateProfileFromServer);
    }
    yield* call(prepareCardAssignment, before);
  } finally {
    yield* put(setPurchaseOnItsWay(null));
  }
}

/**
 * Loads the account after a purchase. The server may need some seconds to add what was bought. If it
 * is not there yet, or the answer takes long while the buyer waits (`isAwaited`), the app asks again
 * in the background.
 */
export function* loadPurchasedItems(products: readonly PurchasedProduct[] = [], isAwaited = true) {
  const before = yield* appSelect(belongings);
  yield* delay(SECOND / 2);
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  const options = { timeout: CHECKOUT_TIMEOUT_MS, retry: RETRIES };
  const loading = yield* spawn(continueOnError, updateProfileFromServer, options);
  if (isAwaited) yield* race([join(loading), delay(PATIENCE_MS)]);
  else yield* join(loading);
  yield* call(prepareCardAssignment, before);
  if (isSentByMail(products.length)) return;
  if (yield* appSelect(isInAccount(products, before))) return;
  yield* spawn(function* () {
    yield* race([call(awaitPurchase, loading, products, before), take(memberLeft.type)]);
  });
}
