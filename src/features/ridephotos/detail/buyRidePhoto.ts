import { call, put } from 'typed-redux-saga';

import { alertServerError } from '../../server/requests/requestFailures';
import { handleControllerRequest } from '../../server/requests/serverRequests';
import { assembleBasket } from '../../shop/basket/assembleBasket';
import { setBasket } from '../../shop/basket/basketSlice';
import type { BasketReplyWire } from '../../shop/basket/basketWire';
import { setDiscountPrices } from '../../shop/products/productsSlice';
import { assembleBasketPrices } from '../../shop/products/shopPrices';
import { PURCHASE_FLOW_CONTEXT } from '../../shop/purchase/purchaseContexts';
import { startPurchaseFlowRequest } from '../../shop/purchase/purchaseFlowActions';
import type { handleRidePhotosBuildBasketRequest } from '../ridePhotoActions';

/** Has the park fill a basket with one photo, and goes on to pay for it. */
export function* buyRidePhoto(action: ReturnType<typeof handleRidePhotosBuildBasketRequest>) {
  function* takeBasket(reply: BasketReplyWire | null | undefined) {
    const basket = assembleBasket(reply, 'Main Product');
    if (!reply || !basket) {
      yield* call(alertServerError, '');
      return;
    }
    yield* put(setBasket(basket));
    yield* put(setDiscountPrices(assembleBasketPrices(reply)));
    yield* put(startPurchaseFlowRequest(PURCHASE_FLOW_CONTEXT.RIDE_PHOTO));
  }
  // A basket of its own: the one at hand is given up only when the new one is there.
  yield* handleControllerRequest<BasketReplyWire>(
    '/AppShop/AppRidePhoto/CreateRidePhotoBasket',
    'post',
    { imageCode: action.code },
    { action, queryBasketId: '', success: takeBasket },
  );
}
