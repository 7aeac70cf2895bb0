import { call, delay, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { countProducts } from '@/features/shop/basket/basketSlice';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors, setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import type { PlacedOrder } from './newTickets';
import { isSentByMail } from './orderSize';

function* showConfirmation(order: PlacedOrder) {
  const email = yield* appSelect(purchaseSelectors.email);
  // The server may leave out the products.
  const quantity = countProducts(order.payment.lines);
  yield* put(
    appLinkRequest(
      shopScenes.getPurchaseConfirmationScene(email ?? '', quantity, undefined, order),
    ),
  );
}

/** Other products have no code to show. */
const withCode = [
  'TicketProduct',
  'RideTicketProduct',
  'PackageProduct',
  'MembershipSubscriptionProduct',
];

/** Opens the new season cards, or the confirmation with the bought tickets above it. */
export function* tryToShowReceipt(order: PlacedOrder) {
  const { products } = order;
  const isOwnSeasonCard =
    (yield* appSelect(purchaseSelectors.purchaseContext)) === PURCHASE_FLOW_CONTEXT.MEMBERSHIP &&
    (yield* appSelect(purchaseSelectors.emailIsLoggedInProfile));

  if (isOwnSeasonCard) {
    yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.REGULAR));
    navigationService.popToTab();
    yield* delay(1000);
    yield* put(appLinkRequest(scenes.getMitVeloraScene('newCards')));
    yield* delay(1000);
    yield* put(appLinkRequest(revurozavaScenes.getBuyVeloraCardSuccessScene(products)));
  } else {
    yield* call(showConfirmation, order);
    const codes = products.filter(({ ProductType }) => withCode.includes(ProductType));
    // Buyers without an account receive their tickets by email.
    const hasAccount = yield* appSelect(mitVeloraSelector.isLoggedIn);
    if (hasAccount && codes.length && !isSentByMail(products.length)) {
      yield* put(appLinkRequest(scenes.getAppShopRecieptScene(codes)));
    }
  }
  navigationService.resetTab('SHOP_PRODUCTS_TAB');
}
