import { call, delay, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';
import { resetMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { showAddPaymentReceipt } from '@/features/membership/payment/showAddPaymentReceipt';
import { trackAddedCard } from '@/features/membership/payment/trackAddedCard';
import { resetUpgradeBasket } from '@/features/membership/upgrade/upgradeBasketSlice';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { resetBasket } from '@/features/shop/basket/basketSlice';
import { awaitOrder } from '@/features/shop/payment/awaitOrder';
import { CHECKOUT_DEADLINE } from '@/features/shop/payment/checkoutPatience';
import { forgetOpenPayment, getOpenPayment } from '@/features/shop/payment/openPayment';
import { usesTempLogin } from '@/features/shop/purchase/askAsBuyer';
import type { PlaceOrderStatusResult } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import {
  PURCHASE_FLOW_CONTEXT,
  type PurchaseContext,
} from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setPaymentUrl,
  setPurchaseEmail,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { reset } from '@/navigation/scenes/navigationSlice';
import { scenes } from '@/navigation/scenes/scenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';

import { attempt } from './attempt';
import { prepareCardAssignment, showNewTickets, showRideTickets } from './newTickets';
import { trackOrder } from './trackOrder';
import { tryToShowReceipt } from './tryToShowReceipt';

const { ADD_CARD, MEMBERSHIP, RIDE_PHOTO, SINGLE_RIDE, UPGRADE_CARD, UPGRADE_KVR_CARD } =
  PURCHASE_FLOW_CONTEXT;

/** The server needs a moment until the account holds what was bought. */
function* fetchPurchase(pause: number) {
  yield* delay(pause);
  if (!(yield* appSelect(usesTempLogin))) {
    yield* call(attempt, updateProfileFromServer, CHECKOUT_DEADLINE);
  }
  // Not before: whoever closes the app meanwhile sees the receipt at the next start.
  yield* call(forgetOpenPayment);
}

/** What is paid must not be there to be paid again, whatever else fails. */
function* closeCheckout() {
  navigationService.removeFromFlow([
    'APP_SHOP_BASKET_SCENE',
    'APP_SHOP_PAYING_SCENE',
    'APP_SHOP_PAYING_WEBVIEW_SCENE',
    'RIDE_BUY_TICKET_SCENE',
  ]);
  yield* put(setPaymentUrl(''));
  yield* put(resetBasket());
  yield* put(resetMembershipBasket());
}

function* showUpgradedCard(kvr: boolean) {
  const { fromCard, toCard } = (yield* appSelect(purchaseSelectors.upgradeKind)) ?? {};
  // No way back leads to what is paid.
  navigationService.removeFromFlow([
    'MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE',
    'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE',
    'PASS_UPGRADE_BASKET_SCENE',
    'APP_SHOP_PAYING_SCENE',
    'APP_SHOP_PAYING_WEBVIEW_SCENE',
  ]);
  yield* put(setPaymentUrl(''));
  yield* put(resetUpgradeBasket());
  yield* put(reset(scenes.getHomeScene()));
  yield* put(appLinkRequest(upgradePassScenes.getUpgradePassSuccessScene(kvr, fromCard, toCard)));
}

/** The receipt is worth asking twice for, when the server has not listed what was bought. */
const UNTIL_SEEN = 3000;

type Known = Partial<Pick<PlaceOrderStatusResult, 'orderId' | 'purchasedProducts'>>;

/**
 * The order is placed: the account gets what was bought, the basket is gone, and the buyer is taken
 * to it. Nothing that fails here makes the purchase a failure.
 */
export function* handleOrderPlaced({ orderId, purchasedProducts }: Known = {}) {
  const { email: paidBy = null, total } = getOpenPayment() ?? {};
  const context: PurchaseContext = yield* appSelect(purchaseSelectors.purchaseContext);
  const products = purchasedProducts ?? (yield* call(awaitOrder, UNTIL_SEEN)).purchasedProducts;
  const passes = yield* appSelect(mitVeloraSelector.passes);
  const tickets = yield* appSelect(mitVeloraSelector.tickets);

  if (context === UPGRADE_CARD || context === UPGRADE_KVR_CARD) {
    yield* call(fetchPurchase, 1000);
    yield* call(showUpgradedCard, context === UPGRADE_KVR_CARD);
    return;
  }
  if (context === ADD_CARD) {
    yield* call(fetchPurchase, 500);
    yield* put(setPaymentUrl(''));
    yield* call(showAddPaymentReceipt);
    yield* call(attempt, trackAddedCard);
    return;
  }
  yield* call(attempt, trackOrder, orderId, total);
  yield* call(closeCheckout);
  yield* call(fetchPurchase, 500);

  const isLoggedIn = yield* appSelect(mitVeloraSelector.isLoggedIn);
  if (!(yield* appSelect(purchaseSelectors.email))) {
    // The login has expired since: the tickets are in the account that has paid.
    yield* put(setPurchaseEmail({ email: paidBy, emailIsLoggedInProfile: false }));
  }
  if (context === SINGLE_RIDE && isLoggedIn) {
    yield* call(attempt, showRideTickets, tickets);
    return;
  }
  if (context === RIDE_PHOTO) yield* put({ type: 'UPDATE_RIDE_PHOTO_DATA_BACKGROUND_REQUEST' });
  else if (context === MEMBERSHIP) yield* call(attempt, prepareCardAssignment, passes);
  else yield* call(attempt, showNewTickets, tickets);
  yield* call(attempt, tryToShowReceipt, products);
  yield* put(scheduleReviewFlowRequest());
}
