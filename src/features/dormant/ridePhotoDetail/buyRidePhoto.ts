import { put } from 'typed-redux-saga';

import { resetBasket } from '@/features/shop/basket/basketSlice';
import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import { ticketBasket } from '@/features/shop/basket/ticketBasket';
import { updateReduxBasket } from '@/features/shop/basket/updateReduxBasket';
import { startPurchaseFlowRequest } from '@/features/shop/checkout/purchaseFlowActions';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { askController } from '@/server/requests/serverRequests';

import type { handleRidePhotosBuildBasketRequest } from './buyRidePhotoActions';

/** Creates a new basket with one photo and opens the payment. */
export function* buyRidePhoto({ code }: ReturnType<typeof handleRidePhotosBuildBasketRequest>) {
  const answer = yield* changeBasket(ticketBasket, {
    isNew: true,
    forMembers: true,
    send: () =>
      askController<BasketReplyWire>(
        '/AppShop/AppRidePhoto/CreateRidePhotoBasket',
        { imageCode: code },
        { queryBasketId: '' },
      ),
    *keep(reply) {
      if (reply.Basket) yield* put(resetBasket());
      return yield* updateReduxBasket(reply, 'Main Product');
    },
  });
  if (answer.ok) yield* put(startPurchaseFlowRequest(PURCHASE_FLOW_CONTEXT.RIDE_PHOTO));
}
