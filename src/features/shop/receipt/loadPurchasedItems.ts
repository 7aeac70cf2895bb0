import type { Task } from 'redux-saga';
import { call, delay, join, put, race, spawn } from 'typed-redux-saga';

import { continueOnError } from '@/core/sagas/continueOnError';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { belongings, isInAccount } from '@/features/passes/onTheirWay/purchasesOnTheirWay';
import type { PurchasedProduct } from '@/features/shop/openPayments/assemblePurchasedProducts';
import { hasAccount, isUpgrade, type OpenPayment } from '@/features/shop/openPayments/openPayment';
import { CHECKOUT_TIMEOUT_MS } from '@/features/shop/purchase/checkoutTimeout';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { prepareCardAssignment } from './newTickets';
import { isSentByMail } from './orderSize';
import { purchaseIsOnItsWay } from './receiptActions';

const { purchasesOnTheirWay, lastUpdatedProfile } = persistentStorage;

/** How often the first request is repeated if it fails, every three seconds. */
const RETRIES = 2;

/** After this time the payment ends without the account, so that the buyer can start another one. */
const PATIENCE_MS = 3 * SECOND;

/** Ride photos and large orders are not in the account. A new account can be loaded only later. */
const arrivesInAccount =
  (payment: OpenPayment, products: readonly PurchasedProduct[]) => (state: AppState) =>
    payment.purchaseContext !== PURCHASE_FLOW_CONTEXT.RIDE_PHOTO &&
    !isSentByMail(products.length) &&
    (hasAccount(payment)(state) || purchaseSelectors.profileCreatedDuringPurchase(state));

/**
 * Loads the account after a purchase. The server may need some seconds to add what was bought. If it
 * is not there yet, or the answer takes long after a payment that has just ended (`isAwaited`), the app
 * asks again in the background.
 */
export function* loadPurchasedItems(
  payment: OpenPayment,
  products: readonly PurchasedProduct[] = [],
  isAwaited = true,
) {
  const before = yield* appSelect(belongings);
  const isExpected = yield* appSelect(arrivesInAccount(payment, products));
  if (isExpected) {
    // Before the account is loaded, because the buyer may look there at once.
    const { memberId, email } = payment;
    const purchase = {
      memberId,
      email,
      products,
      isUpgrade: isUpgrade(payment),
      before,
      orderedAt: Date.now(),
    };
    purchasesOnTheirWay.set([...(purchasesOnTheirWay.get() ?? []), purchase]);
  }
  yield* delay(SECOND / 2);
  let loading: Task | undefined;
  if (yield* appSelect(mitVeloraSelector.isLoggedIn)) {
    const options = { timeout: CHECKOUT_TIMEOUT_MS, retry: RETRIES };
    loading = yield* spawn(continueOnError, updateProfileFromServer, options);
    if (isAwaited) yield* race([join(loading), delay(PATIENCE_MS)]);
    else yield* join(loading);
    yield* call(prepareCardAssignment, { products, before });
  }
  if (!isExpected) return;
  // If the phone closes the app before the purchase has arrived, the next start loads the account.
  if (!(yield* appSelect(isInAccount({ products, before })))) lastUpdatedProfile.set(null);
  yield* spawn(function* () {
    if (loading) yield* join(loading);
    yield* put(purchaseIsOnItsWay());
  });
}
