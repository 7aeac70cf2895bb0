import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { alertBasketIsGone } from '@/features/shop/basket/alertBasketIsGone';
import { totalReceived } from '@/features/shop/basket/basketCertaintySlice';
import type { ServerBasket } from '@/features/shop/basket/changeBasket';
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
};
