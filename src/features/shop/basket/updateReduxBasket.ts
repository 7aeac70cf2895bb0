import { put } from 'typed-redux-saga';

import { setDiscountPrices } from '@/features/park/products/productsSlice';
import { assembleBasketPrices } from '@/features/park/products/shopPrices';

import { assembleBasket } from './assembleBasket';
import { totalReceived } from './basketCertaintySlice';
import type { BasketAction, PurchaseType } from './basketItem';
import { setBasket } from './basketSlice';
import type { BasketReplyWire } from './basketWire';

/**
 * Puts the basket of a reply into the store. Returns false, and changes nothing, if the reply has no
 * basket or no total: then it is not known what the server would charge.
 */
export function* updateReduxBasket(
  reply: BasketReplyWire | null | undefined,
  purchaseType?: PurchaseType,
  sent?: readonly BasketAction[],
) {
  const basket = assembleBasket(reply, purchaseType, sent);
  if (!reply || basket?.totalWithDiscount === undefined) return false;
  yield* put(setBasket(basket));
  yield* put(totalReceived('tickets'));
  yield* put(setDiscountPrices(assembleBasketPrices(reply)));
  return true;
}
