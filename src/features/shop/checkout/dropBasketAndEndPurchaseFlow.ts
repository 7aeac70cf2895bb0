import { delay, put } from 'typed-redux-saga';

import { resetMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { resetBasket, resetBasketActionQueue } from '@/features/shop/basket/basketSlice';
import { navigationService } from '@/navigation/navigationService';

/** Closes the checkout and empties the baskets, because the basket can no longer be paid. */
export function* dropBasketAndEndPurchaseFlow() {
  navigationService.removeFromFlow([
    'APP_SHOP_PAYING_WEBVIEW_SCENE',
    'APP_SHOP_PAYING_SCENE',
    'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE',
    'PURCHASE_SUMMARY_SCENE',
  ]);
  // Waits for the closing animation, so that the screens do not become empty in view.
  yield* delay(1000);
  yield* put(resetBasketActionQueue());
  yield* put(resetBasket());
  yield* put(resetMembershipBasket());
}
