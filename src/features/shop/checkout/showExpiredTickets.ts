import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { checkRefusal } from '@/features/shop/purchase/confirmTotal';
import { basketIdFor } from '@/features/shop/purchase/purchaseBasket';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { readList, toNumber } from '@/server/records/readers';
import { askController } from '@/server/requests/serverRequests';

import type { ExpiredProductsWire } from './checkoutWire';

/**
 * Asks the server for tickets in the basket whose day has passed, and shows them above the basket.
 * Returns whether there are any; undefined when the server did not say.
 */
export function* showExpiredTickets(context: PurchaseContext) {
  // The store may still have the context of an earlier purchase with another basket.
  const queryBasketId = (yield* appSelect(basketIdFor(context))) ?? '';
  const answer = yield* askController<ExpiredProductsWire>(
    '/AppShop/AppShopBasket/ValidateBasketExpiredProducts',
    {},
    { queryBasketId },
  );
  yield* call(checkRefusal, context, answer);
  if (!answer.ok) return undefined;
  if (!answer.data.ContainsExpiredProducts) return false;
  const expired = readList(answer.data.ExpiredOrderLinePositions, toNumber);
  navigationService.removeFromFlow(['APP_SHOP_PAYING_SCENE']);
  yield* put(appLinkRequest(scenes.getAppShopExpiredOrderlineScene(expired)));
  return true;
}
