import { call, put } from 'typed-redux-saga';

import type { MemberLeft } from '@/core/member/memberLeft';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import type { DeliveryReplyWire } from '@/features/shop/checkout/checkoutWire';
import { findByBasketId } from '@/features/shop/openPayments/storedPayments';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { confirmTotal } from '@/features/shop/purchase/confirmTotal';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  setPurchaseContext,
  setPurchaseUpgradeKinds,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';
import { reloadActions } from '@/server/cache/reloadActions';
import { askController } from '@/server/requests/serverRequests';

import { askForUpgrade, cardUpgradeBasket } from './cardUpgradeBasket';
import {
  upgradeBasketError,
  type addToUpgradeBasketAction,
  type startUpgradePayment,
} from './upgradeActions';
import { resetUpgradeBasket, upgradeBasketSelectors } from './upgradeBasketSlice';

/** Creates the basket for the chosen upgrade and opens its page. */
function* selectOption(selection: ReturnType<typeof addToUpgradeBasketAction>) {
  const { VisualId, UpgradeProductId, kvr = false, upgradeSameTo365 = false } = selection;
  const answer = yield* changeBasket(cardUpgradeBasket, {
    send: () => askForUpgrade(VisualId, UpgradeProductId),
    forMembers: true,
  });
  if (!answer.ok) {
    yield* put(upgradeBasketError());
    // Another phone may have upgraded the card.
    if (answer.why === 'refused') yield* put(reloadActions.reloadProfileQuietly);
    return;
  }
  const { fromCard, toCard } = selection;
  const { getUpgradeBasketScene } = upgradePassScenes;
  yield* put(appLinkRequest(getUpgradeBasketScene(kvr, upgradeSameTo365, fromCard, toCard)));
}

/** Sends the buyer's name to the server and opens the payment sheet with the saved cards. */
function* startPayment({ kvr = false, fromCard, toCard }: ReturnType<typeof startUpgradePayment>) {
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!member) throw new Error('Only a member can buy an upgrade');
  const { UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;
  const context = kvr ? UPGRADE_KVR_CARD : UPGRADE_CARD;
  if (!(yield* call(confirmTotal, context))) return;
  const { email: Email, firstName: FirstName, lastName: LastName } = member;
  const answer = yield* askController<DeliveryReplyWire>(
    // eslint-disable-next-line no-restricted-syntax -- sending the name twice does no harm
    '/AppShop/AppShopCheckout/PostDeliveryInformationApp',
    { Form: { Email, FirstName, LastName } },
    { tempLogin: false, mayBeEmpty: true },
  );
  if (!answer.ok) return;
  yield* put(setCreditCards(assembleCreditCards(answer.data?.CreditCards)));
  yield* put(setPurchaseContext(context));
  yield* put(setPurchaseUpgradeKinds({ fromCard, toCard }));
  trackingServices.trackUpgradePaymentScene(kvr);
  yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
}

/** Removes the basket, which contains the member's card, unless a payment still needs it. */
function* clearAfterLogout() {
  const basketId = yield* appSelect(upgradeBasketSelectors.basketId);
  if (!findByBasketId(basketId ?? null)) yield* put(resetUpgradeBasket());
}

// The second of two quick taps does nothing.
export const upgradeBasketSagas: SagaGroup = () => [
  takeLeading(
    'ADD_TO_UPGRADE_BASKET_ACTION_QUEUE_REQUEST',
    showSpinnerAndErrors(selectOption, 'Failed to select the upgrade'),
  ),
  takeLeading(
    'START_UPRGADE_PAYMENT',
    showSpinnerAndErrors(startPayment, 'Failed to start the upgrade payment'),
  ),
  takeLatest<MemberLeft>('MEMBER_LEFT', clearAfterLogout),
];
