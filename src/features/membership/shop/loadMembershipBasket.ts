import { put } from 'typed-redux-saga';

import { handleControllerRequest, type RequestOptions } from '../../server/requests/serverRequests';
import { assembleMembershipBasket } from '../basket/assembleMembershipBasket';
import { setMembershipBasket } from '../basket/membershipBasketSlice';
import type { MembershipBasketReplyWire } from '../basket/membershipWire';

/** Brings back the basket of season cards with that id. Gives whether it is there. */
export function* loadMembershipBasket(basketId: string, options: RequestOptions = {}) {
  const reply = yield* handleControllerRequest<MembershipBasketReplyWire>(
    '/appshop/appshopmembershipbasket/GetBasket',
    'post',
    {},
    { ...options, queryBasketId: basketId },
  );
  if (!reply?.Basket) return false;
  yield* put(setMembershipBasket(assembleMembershipBasket(reply)));
  return true;
}
