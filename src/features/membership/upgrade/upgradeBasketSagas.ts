import { call, put } from 'typed-redux-saga';

import { takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { DeliveryReplyWire } from '@/features/shop/payment/paymentWire';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  setPurchaseContext,
  setPurchaseUpgradeKinds,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';
import { askController } from '@/server/requests/serverRequests';

import type { addToUpgradeBasketAction, startUpgradePayment } from './upgradeActions';
import { resetUpgradeBasket, setUpgradeBasket, upgradeBasketSelectors } from './upgradeBasketSlice';
import type { UpgradeBasketWire } from './upgradeWire';

/** Only the member who holds the card can upgrade it. The user comes back to the same screen. */
function* askForLogin() {
  const { NORMAL } = MitVeloraFlowContexts;
  yield* put(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene(NORMAL)));
}

/** The server makes a basket of the chosen card. */
function* selectOption(selection: ReturnType<typeof addToUpgradeBasketAction>) {
  const { VisualId, UpgradeProductId, kvr = false, upgradeSameTo365 = false } = selection;
  const answer = yield* askController<UpgradeBasketWire>(
    '/mitvelora/appshopmembershipupgrade/selectupgradeoption',
    { VisualId, UpgradeProductId },
  );
  // Without a price the user would not know what is charged.
  const isUsable = answer.ok && answer.data.Entries?.length && answer.data.Price != null;
  if (!isUsable) {
    yield* put({ type: 'UPGRADE_BASKET_ERROR' });
    if (answer.ok) throw new Error('No entries or no price for basket');
    if (answer.why === 'loggedOut') yield* call(askForLogin);
    return;
  }
  yield* put(setUpgradeBasket({ ...answer.data, visualId: VisualId }));
  const { fromCard, toCard } = selection;
  const { getUpgradeBasketScene } = upgradePassScenes;
  yield* put(appLinkRequest(getUpgradeBasketScene(kvr, upgradeSameTo365, fromCard, toCard)));
}

/** Whether the member holds the card in the basket: another one may have logged in meanwhile. */
const holdsUpgradedCard = (state: AppState) => {
  const visualId = upgradeBasketSelectors.basket(state)?.visualId;
  return mitVeloraSelector.passes(state)?.some((pass) => pass.visualId === visualId) ?? false;
};

/** Tells the server who buys, and opens the payment sheet with the member's saved cards. */
function* startPayment({ kvr = false, fromCard, toCard }: ReturnType<typeof startUpgradePayment>) {
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!member) {
    yield* call(askForLogin);
    return;
  }
  if (!(yield* appSelect(holdsUpgradedCard))) {
    yield* put(resetUpgradeBasket());
    yield* put(popRequest());
    throw new Error('The member does not hold the card');
  }
  const { email: Email, firstName: FirstName, lastName: LastName } = member;
  const answer = yield* askController<DeliveryReplyWire>(
    '/AppShop/AppShopCheckout/PostDeliveryInformationApp',
    { Form: { Email, FirstName, LastName } },
    { tempLogin: false, mayBeEmpty: true },
  );
  if (!answer.ok) {
    if (answer.why === 'loggedOut') yield* call(askForLogin);
    return;
  }
  const valid = answer.data?.CreditCards?.filter(({ Expired }) => !Expired);
  const { UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;
  yield* put(setCreditCards(assembleCreditCards(valid)));
  yield* put(setPurchaseContext(kvr ? UPGRADE_KVR_CARD : UPGRADE_CARD));
  yield* put(setPurchaseUpgradeKinds({ fromCard, toCard }));
  trackingServices.trackUpgradePaymentScene(kvr);
  yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
}

// The second of two quick taps does nothing.
export const upgradeBasketSagas: SagaGroup = () => [
  takeLeading(
    'ADD_TO_UPGRADE_BASKET_ACTION_QUEUE_REQUEST',
    showSpinner(catchErrorAndAlert(selectOption, 'Failed to select the upgrade')),
  ),
  takeLeading(
    'START_UPRGADE_PAYMENT',
    showSpinner(catchErrorAndAlert(startPayment, 'Failed to start the upgrade payment')),
  ),
];
