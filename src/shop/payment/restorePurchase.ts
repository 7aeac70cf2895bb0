import { call, put } from 'typed-redux-saga';

import { appSelect } from '../../core/app/select';
import { handleControllerRequest } from '../../server/requests/serverRequests';
import { basketSelectors, setBasket } from '../basket/basketSlice';
import type { BasketReplyWire } from '../basket/basketWire';
import { updateReduxBasket } from '../basket/updateReduxBasket';
import { PURCHASE_FLOW_CONTEXT, type PurchaseContext } from '../purchase/purchaseContexts';
import { setPurchaseContext, setPurchaseEmail } from '../purchase/purchaseSlice';

import type { OpenPayment } from './openPayment';

const { REGULAR, RIDE_PHOTO, SINGLE_RIDE } = PURCHASE_FLOW_CONTEXT;
const withTicketBasket: PurchaseContext[] = [REGULAR, RIDE_PHOTO, SINGLE_RIDE];

/** Brings back what the app knew of a purchase before the phone ended it. */
export function* restorePurchase(payment: OpenPayment) {
  const { basketId, purchaseContext, email, emailIsLoggedInProfile } = payment;
  if (!basketId || !withTicketBasket.includes(purchaseContext)) return;
  if ((yield* appSelect(basketSelectors.basketId)) === basketId) return;

  yield* put(setPurchaseContext(purchaseContext));
  yield* put(setPurchaseEmail({ email, emailIsLoggedInProfile }));
  // A basket that is paid may no longer be there to be read; its order is known by its id.
  yield* put(setBasket({ id: basketId }));
  const reply = yield* handleControllerRequest<BasketReplyWire>(
    '/appshop/appshopbasket/getbasketbyid',
    'post',
    { BasketId: basketId },
    { silentErrors: true },
  );
  yield* call(updateReduxBasket, reply);
}
