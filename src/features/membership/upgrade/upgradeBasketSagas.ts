import { put } from 'typed-redux-saga';

import type { MemberLeft } from '@/core/member/memberLeft';
import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { DeliveryReplyWire } from '@/features/shop/payment/paymentWire';
import { assembleCreditCards } from '@/features/shop/purchase/assembleCreditCards';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setCreditCards,
  purchaseSelectors,
  setPurchaseContext,
  setPurchaseUpgradeKinds,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import { assembleUpgradeBasket } from './assembleUpgradeOptions';
import type { addToUpgradeBasketAction, startUpgradePayment } from './upgradeActions';
import { resetUpgradeBasket, setUpgradeBasket } from './upgradeBasketSlice';
import type { UpgradeBasketWire } from './upgradeWire';

/** The server makes a basket of the chosen card. */
function* selectOption(selection: ReturnType<typeof addToUpgradeBasketAction>) {
  const { VisualId, UpgradeProductId, kvr = false, upgradeSameTo365 = false } = selection;
  yield* handleControllerRequest<UpgradeBasketWire>(
    '/mitvelora/appshopmembershipupgrade/selectupgradeoption',
    'post',
    { VisualId, UpgradeProductId },
    {
      *success(reply) {
        const basket = assembleUpgradeBasket(reply);
        if (!basket.Entries.length) throw new Error('No entries for basket');
        yield* put(setUpgradeBasket(basket));
        const { fromCard, toCard } = selection;
        const { getUpgradeBasketScene } = upgradePassScenes;
        yield* put(appLinkRequest(getUpgradeBasketScene(kvr, upgradeSameTo365, fromCard, toCard)));
      },
      *failure() {
        yield* put({ type: 'UPGRADE_BASKET_ERROR' });
      },
    },
  );
}

/** The member buys; the payment sheet opens with the cards that are saved. */
function* startPayment({ kvr = false, fromCard, toCard }: ReturnType<typeof startUpgradePayment>) {
  const member = yield* appSelect(mitVeloraSelector.primaryContact);
  if (!member) throw new Error('Nobody to buy the upgrade');
  const { email: Email, firstName: FirstName, lastName: LastName } = member;
  const reply = yield* handleControllerRequest<DeliveryReplyWire>(
    '/AppShop/AppShopCheckout/PostDeliveryInformationApp',
    'post',
    { Form: { Email, FirstName, LastName } },
    { tempLogin: false },
  );
  if (!reply) return;
  const valid = reply.CreditCards?.filter((card) => !card?.Expired);
  const { UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;
  yield* put(setCreditCards(assembleCreditCards(valid)));
  yield* put(setPurchaseContext(kvr ? UPGRADE_KVR_CARD : UPGRADE_CARD));
  yield* put(setPurchaseUpgradeKinds({ fromCard, toCard }));
  trackingServices.trackUpgradePaymentScene(kvr);
  yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
}

/** The basket names the member's card. A payment page that is open still needs it. */
function* clearAfterLogout() {
  if (!(yield* appSelect(purchaseSelectors.paymentUrl))) yield* put(resetUpgradeBasket());
}

// A second tap is no second basket.
export const upgradeBasketSagas: SagaGroup = () => [
  takeLeading(
    'ADD_TO_UPGRADE_BASKET_ACTION_QUEUE_REQUEST',
    showSpinner(catchErrorAndAlert(selectOption, 'Failed to select the upgrade')),
  ),
  takeLeading(
    'START_UPRGADE_PAYMENT',
    showSpinner(catchErrorAndAlert(startPayment, 'Failed to start the upgrade payment')),
  ),
  takeLatest<MemberLeft>('MEMBER_LEFT', clearAfterLogout),
];
