import { put } from 'typed-redux-saga';

import { assembleMembershipBasket } from '@/features/membership/basket/assembleMembershipBasket';
import { setMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipBasketReplyWire } from '@/features/membership/basket/membershipWire';
import { handleControllerRequest, type RequestOptions } from '@/server/requests/serverRequests';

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
