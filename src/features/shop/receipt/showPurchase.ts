import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { setAssingCardJustPurchasedPass } from '@/features/passes/assignCard/assignCardSlice';
import { showAddPaymentReceipt } from '@/features/seasonCards/payment/showAddPaymentReceipt';
import { countProducts } from '@/features/shop/basket/basketSlice';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setPurchaseContext,
  setPurchaseEmail,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';

import { findNewRideTickets, sectionOfOrder, type PlacedOrder } from './newTickets';

const { ADD_CARD, MEMBERSHIP, RIDE_PHOTO, SINGLE_RIDE, UPGRADE_CARD, UPGRADE_KVR_CARD } =
  PURCHASE_FLOW_CONTEXT;

/** Opens the account in place of the shop. The next page covers it before it is drawn. */
function* openAccountBelow(section: MitVeloraSection) {
  navigationService.popToTab();
  navigationService.resetTab('SHOP_PRODUCTS_TAB');
  yield* put(appLinkRequest(scenes.getMitVeloraScene(section)));
}

function* showSeasonCards({ products }: PlacedOrder) {
  yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.REGULAR));
  // The page must not offer to assign a card that was bought earlier.
  yield* put(setAssingCardJustPurchasedPass(null));
  yield* openAccountBelow('newCards');
  yield* put(appLinkRequest(revurozavaScenes.getBuyVeloraCardSuccessScene(products)));
}

function* showRideTickets(rides: ProfileTicket[]) {
  yield* openAccountBelow('singleRideTickets');
  yield* put(appLinkRequest(scenes.getScannableFullScreenScene(rides, 0, 'singleride', true)));
}

/** Opens the page that thanks the buyer. It opens the codes when the account contains them. */
function* showConfirmation(order: PlacedOrder) {
  const { payment } = order;
  if (!(yield* appSelect(purchaseSelectors.purchaseWithProfile))) {
    // The login has expired since then. The tickets are in the account that has paid.
    yield* put(setPurchaseEmail({ email: payment.email, emailIsLoggedInProfile: false }));
  }
  const email = yield* appSelect(purchaseSelectors.email);
  // The server may leave out the products.
  const quantity = countProducts(payment.lines);
  if (payment.purchaseContext !== RIDE_PHOTO) {
    yield* openAccountBelow(yield* appSelect(sectionOfOrder(order)));
  }
  yield* put(
    appLinkRequest(
      shopScenes.getPurchaseConfirmationScene(email ?? '', quantity, undefined, order),
    ),
  );
}

function* showUpgradedCard(kvr: boolean) {
  const { fromCard, toCard } = (yield* appSelect(purchaseSelectors.upgradeKind)) ?? {};
  yield* put(appLinkRequest(upgradePassScenes.getUpgradePassSuccessScene(kvr, fromCard, toCard)));
}

/** Opens the first page after the payment. */
export function* showPurchase(order: PlacedOrder) {
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  const isMember = yield* appSelect(purchaseSelectors.emailIsLoggedInProfile);
  // The account may have been loaded between the payment and the order.
  const rides = yield* appSelect(findNewRideTickets(order));

  if (context === UPGRADE_CARD || context === UPGRADE_KVR_CARD) {
    yield* call(showUpgradedCard, context === UPGRADE_KVR_CARD);
  } else if (context === ADD_CARD) yield* call(showAddPaymentReceipt);
  else if (context === MEMBERSHIP && isMember) yield* call(showSeasonCards, order);
  else if (context === SINGLE_RIDE && rides.length) yield* call(showRideTickets, rides);
  else yield* call(showConfirmation, order);
}
