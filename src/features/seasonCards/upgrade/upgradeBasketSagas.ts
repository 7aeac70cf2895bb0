import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { MemberLeft } from '@/core/member/memberLeft';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { loadProfile } from '@/features/member/profile/updateProfileFromServer';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import type { DeliveryReplyWire } from '@/features/shop/checkout/checkoutWire';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import {
  findOpenPayment,
  getOpenPayments,
  isOfOtherMember,
} from '@/features/shop/openPayments/openPayment';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { confirmTotal } from '@/features/shop/purchase/confirmTotal';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  setPurchaseContext,
  setPurchaseUpgradeKinds,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';
import { askController } from '@/server/requests/serverRequests';

import { askForUpgrade, cardUpgradeBasket } from './cardUpgradeBasket';
import {
  upgradeBasketError,
  type addToUpgradeBasketAction,
  type startUpgradePayment,
} from './upgradeActions';
import { kindOfCard, resetUpgradeBasket, upgradeBasketSelectors } from './upgradeBasketSlice';

/** Creates the basket for the chosen upgrade and opens its page. */
function* selectOption(selection: ReturnType<typeof addToUpgradeBasketAction>) {
  const { VisualId, UpgradeProductId, kvr = false, upgradeSameTo365 = false } = selection;
  const answer = yield* changeBasket(cardUpgradeBasket, {
    send: () => askForUpgrade(VisualId, UpgradeProductId),
    forMembers: true,
  });
  if (!answer.ok) {
    yield* put(upgradeBasketError());
    return;
  }
  const { fromCard, toCard } = selection;
  const { getUpgradeBasketScene } = upgradePassScenes;
  yield* put(appLinkRequest(getUpgradeBasketScene(kvr, upgradeSameTo365, fromCard, toCard)));
}

const { UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;

/** The member has begun to pay for an upgrade on this phone, and nobody knows the result yet. */
const isUpgradeOpen = (state: AppState) =>
  getOpenPayments().some(
    (payment) =>
      [UPGRADE_CARD, UPGRADE_KVR_CARD].some((context) => context === payment.purchaseContext) &&
      !isOfOtherMember(payment)(state),
  );

/** Whether the card can still be upgraded. If not, the buyer has seen why. */
function* isCardUnchanged(): SagaGenerator<boolean> {
  const { visualId, oldKind } = (yield* appSelect(upgradeBasketSelectors.basket)) ?? {};
  // The member may have bought the same upgrade on another phone.
  yield* call(loadProfile, { timeout: 10 * SECOND });
  // The login has expired, and the page for the next one is open.
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return false;
  const kind = yield* appSelect(kindOfCard(visualId));
  if (kind !== undefined && kind === oldKind) return true;
  if (kind !== undefined && (yield* appSelect(isUpgradeOpen))) {
    alertPaymentIsOpen();
    return false;
  }
  yield* put(resetUpgradeBasket());
  yield* put(popRequest());
  // Another member may have logged in since the upgrade was chosen.
  if (kind === undefined) throw new Error('The member does not hold the card');
  void showAlert({ title: 'UpgradedCardChangedTitle', text: 'UpgradedCardChangedText' });
  return false;
}

/** Sends the buyer's name to the server and opens the payment sheet with the saved cards. */
function* startPayment({ kvr = false, fromCard, toCard }: ReturnType<typeof startUpgradePayment>) {
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!member) throw new Error('Only a member can buy an upgrade');
  if (!(yield* call(isCardUnchanged))) return;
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
  if (!findOpenPayment(basketId ?? null)) yield* put(resetUpgradeBasket());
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
