import { put } from 'typed-redux-saga';

import { navigationService } from '@/navigation/navigationService';
import { buyerQuestions } from '@/navigation/scenes/checkoutScenes';

import { resetMembershipBasket } from './membershipBasketSlice';
import { initMembershipShopRequest } from './membershipShopActions';

/** Drops a basket that the server refuses. The user begins again with the list of season cards. */
export function* restartMembershipShop(opensShop = true) {
  yield* put(resetMembershipBasket());
  if (opensShop) yield* put(initMembershipShopRequest());
  navigationService.removeFromFlow([
    'START_DATE_SELECTOR_SCENE',
    'PURCHASE_SUMMARY_SCENE',
    ...buyerQuestions,
  ]);
}
