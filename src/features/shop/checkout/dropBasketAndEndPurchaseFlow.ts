import { delay, put } from 'typed-redux-saga';

import { resetMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { resetBasket, resetBasketActionQueue } from '@/features/shop/basket/basketSlice';
import { navigationService } from '@/navigation/navigationService';

/** The basket can no longer be paid for: the checkout closes over an empty one. */
export function* dropBasketAndEndPurchaseFlow() {
  navigationService.removeFromFlow([
    'APP_SHOP_PAYING_WEBVIEW_SCENE',
    'APP_SHOP_PAYING_SCENE',
    'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE',
    'PURCHASE_SUMMARY_SCENE',
  ]);
  // The screens are seen leaving before they lose what they show.
  yield* delay(1000);
  yield* put(resetBasketActionQueue());
  yield* put(resetBasket());
  yield* put(resetMembershipBasket());
}
