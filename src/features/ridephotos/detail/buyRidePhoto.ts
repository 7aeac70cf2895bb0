import { call, put } from 'typed-redux-saga';

import type { handleRidePhotosBuildBasketRequest } from '@/features/ridephotos/ridePhotoActions';
import { assembleBasket } from '@/features/shop/basket/assembleBasket';
import { setBasket } from '@/features/shop/basket/basketSlice';
import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { setDiscountPrices } from '@/features/shop/products/productsSlice';
import { assembleBasketPrices } from '@/features/shop/products/shopPrices';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { startPurchaseFlowRequest } from '@/features/shop/purchase/purchaseFlowActions';
import { alertServerError } from '@/server/requests/requestFailures';
import { askController } from '@/server/requests/serverRequests';

/** Creates a basket with one photo and opens the payment. */
export function* buyRidePhoto(action: ReturnType<typeof handleRidePhotosBuildBasketRequest>) {
  // Create a separate basket. It replaces the current one only after the request succeeded.
  const answer = yield* askController<BasketReplyWire>(
    '/AppShop/AppRidePhoto/CreateRidePhotoBasket',
    { imageCode: action.code },
    { queryBasketId: '' },
  );
  if (!answer.ok) return;
  const basket = assembleBasket(answer.data, 'Main Product');
  if (!basket) {
    yield* call(alertServerError, '');
    return;
  }
  yield* put(setBasket(basket));
  yield* put(setDiscountPrices(assembleBasketPrices(answer.data)));
  yield* put(startPurchaseFlowRequest(PURCHASE_FLOW_CONTEXT.RIDE_PHOTO));
}
