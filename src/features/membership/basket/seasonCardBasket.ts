/*
 * Lets the shop's general basket code refresh the season-card basket. It takes the basket id from
 * the store, asks the server for that basket, and puts the reply into the membership basket slice
 * or resets the slice when no basket comes back.
 */
import { put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import type { ServerBasket } from '@/features/shop/basket/changeBasket';
import { askController } from '@/server/requests/serverRequests';

import { assembleMembershipBasket } from './assembleMembershipBasket';
import {
  membershipBasketSelectors,
  resetMembershipBasket,
  setMembershipBasket,
} from './membershipBasketSlice';
import type { MembershipBasketReplyWire } from './membershipWire';

/** The basket of season cards. */
export const seasonCardBasket: ServerBasket = {
  name: 'seasonCards',
  *read(silentErrors) {
    const queryBasketId = yield* appSelect(membershipBasketSelectors.basketId);
    // Without an id there is nothing to refresh, which counts as success.
    if (!queryBasketId) return true;
    const answer = yield* askController<MembershipBasketReplyWire>(
      '/appshop/appshopmembershipbasket/GetBasket',
      {},
      { queryBasketId, silentErrors, timeout: 10_000, mayBeEmpty: true },
    );
    // After a failed request the store keeps the basket it had.
    if (!answer.ok) return false;
    if (answer.data?.Basket) yield* put(setMembershipBasket(assembleMembershipBasket(answer.data)));
    else yield* put(resetMembershipBasket());
    return true;
  },
};
