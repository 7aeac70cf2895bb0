import { put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { askController, type RequestOptions } from '@/server/requests/serverRequests';

import { assembleMembershipBasket } from './assembleMembershipBasket';
import { membershipBasketSelectors, setMembershipBasket } from './membershipBasketSlice';
import type { MembershipBasketReplyWire } from './membershipWire';

/**
 * Loads the season-card basket with this id. Returns false if the server no longer has it, or if the
 * app has opened another basket in the meantime.
 */
export function* loadMembershipBasket(basketId: string, options: RequestOptions = {}) {
  const heldId = yield* appSelect(membershipBasketSelectors.basketId);
  const answer = yield* askController<MembershipBasketReplyWire>(
    '/appshop/appshopmembershipbasket/GetBasket',
    {},
    { ...options, queryBasketId: basketId },
  );
  const isLate = heldId !== (yield* appSelect(membershipBasketSelectors.basketId));
  if (!answer.ok || !answer.data.Basket || isLate) return false;
  yield* put(setMembershipBasket({ ...assembleMembershipBasket(answer.data), id: basketId }));
  return true;
}
