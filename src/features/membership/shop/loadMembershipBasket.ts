/*
 * Fetches a season-card basket by an id the caller supplies, rather than the one in the store, and
 * makes it the current basket.
 */
import { put } from 'typed-redux-saga';

import { assembleMembershipBasket } from '@/features/membership/basket/assembleMembershipBasket';
import { setMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipBasketReplyWire } from '@/features/membership/basket/membershipWire';
import { askController, type RequestOptions } from '@/server/requests/serverRequests';

/** Loads the season-card basket with this id. Returns whether the server still has it. */
export function* loadMembershipBasket(basketId: string, options: RequestOptions = {}) {
  const answer = yield* askController<MembershipBasketReplyWire>(
    '/appshop/appshopmembershipbasket/GetBasket',
    {},
    { ...options, queryBasketId: basketId },
  );
  // A failed request also gives false, and the store stays untouched.
  if (!answer.ok || !answer.data.Basket) return false;
  // The requested id overrides the one in the reply, so later calls ask for the same basket.
  yield* put(setMembershipBasket({ ...assembleMembershipBasket(answer.data), id: basketId }));
  return true;
}
