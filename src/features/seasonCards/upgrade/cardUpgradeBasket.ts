import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { alertBasketIsGone } from '@/features/shop/basket/alertBasketIsGone';
import { totalReceived } from '@/features/shop/basket/basketCertaintySlice';
import type { ServerBasket } from '@/features/shop/basket/changeBasket';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import { isOfOtherMember } from '@/features/shop/openPayments/openPayment';
import { getOpenPayments } from '@/features/shop/openPayments/storedPayments';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { navigationService } from '@/navigation/navigationService';
import {
  askController,
  explainFailure,
  type Answer,
  type RequestFailure,
} from '@/server/requests/serverRequests';

import { assembleUpgradeBasket } from './assembleUpgradeOptions';
import {
  kindOfCard,
  resetUpgradeBasket,
  setUpgradeBasket,
  upgradeBasketSelectors,
} from './upgradeBasketSlice';
import type { UpgradeBasketWire } from './upgradeWire';

const unusable: RequestFailure = { ok: false, why: 'unknown', message: 'No card or no price' };

/**
 * Requests a new basket for the upgrade of this card. Treats an answer without a price as a failure:
 * the user must know what is charged.
 */
export function* askForUpgrade(
  VisualId: string,
  UpgradeProductId: string,
): SagaGenerator<Answer<unknown>> {
  const answer = yield* askController<UpgradeBasketWire>(
    // eslint-disable-next-line no-restricted-syntax -- each request creates a new basket
    '/mitvelora/appshopmembershipupgrade/selectupgradeoption',
    { VisualId, UpgradeProductId },
  );
  if (!answer.ok) return answer;
  const basket = assembleUpgradeBasket(answer.data);
  if (!basket.EncryptedId || !basket.Entries.length || basket.Price == null) {
    yield* call(explainFailure, unusable);
    return unusable;
  }
  const oldKind = yield* appSelect(kindOfCard(VisualId));
  yield* put(setUpgradeBasket({ ...basket, visualId: VisualId, oldKind }));
  yield* put(totalReceived('cardUpgrade'));
  return answer;
}

const upgrades: string[] = [
  PURCHASE_FLOW_CONTEXT.UPGRADE_CARD,
  PURCHASE_FLOW_CONTEXT.UPGRADE_KVR_CARD,
];

/** The member has begun to pay for an upgrade on this phone, and nobody knows the result yet. */
const isUpgradeOpen = (state: AppState) =>
  getOpenPayments().some(
    (payment) => upgrades.includes(payment.purchaseContext) && !isOfOtherMember(payment)(state),
  );

/**
 * The basket of one card upgrade. It cannot be read from the server. If an answer gets lost, the
 * basket is emptied and the user chooses the upgrade again.
 */
export const cardUpgradeBasket: ServerBasket = {
  name: 'cardUpgrade',
  *read(silentErrors) {
    const id = yield* appSelect(upgradeBasketSelectors.basketId);
    yield* put(resetUpgradeBasket());
    if (!silentErrors) alertBasketIsGone(id);
    return true;
  },
  *renew() {
    const basket = yield* appSelect(upgradeBasketSelectors.basket);
    // Removed, because the login has expired.
    if (!basket) return false;
    const product = basket.Entries[0]?.UpgradeProductId;
    if (!basket.visualId || !product) return yield* call(cardUpgradeBasket.read, false);
    return (yield* call(askForUpgrade, basket.visualId, product)).ok;
  },
  *check() {
    const held = yield* appSelect(upgradeBasketSelectors.basket);
    if (!held) return true;
    // The member may have bought the same upgrade on another phone.
    yield* call(loadProfile, { timeout: 10 * SECOND });
    // If the login has expired, waits for the logout.
    yield* delay(0);
    if (!(yield* appSelect(mitVeloraSelector.loginToken))) return false;
    const kind = yield* appSelect(kindOfCard(held.visualId));
    if (kind !== undefined && kind === held.oldKind) return true;
    yield* put(resetUpgradeBasket());
    // These pages show the old card.
    navigationService.removeFromFlow([
      'MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE',
      'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE',
    ]);
    // Without a kind, another member has logged in since the upgrade was chosen.
    if (!kind) alertBasketIsGone(held.EncryptedId);
    else if (yield* appSelect(isUpgradeOpen)) alertPaymentIsOpen();
    else void showAlert({ title: 'UpgradedCardChangedTitle', text: 'UpgradedCardChangedText' });
    return true;
  },
};
