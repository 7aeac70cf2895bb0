import { put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  assembleMembershipBasket,
  assembleMembershipOptions,
} from '@/features/membership/basket/assembleMembershipBasket';
import {
  membershipBasketSelectors,
  setMembershipBasket,
  setMembershipOptions,
} from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipBasketReplyWire } from '@/features/membership/basket/membershipWire';

import { askMembershipBasket } from './askMembershipBasket';

/** Whether there is a basket that season cards can go into. */
export const holdsMembershipBasket = (state: AppState) =>
  Boolean(
    membershipBasketSelectors.basket(state).quantities &&
      membershipBasketSelectors.membershipOptions(state),
  );

/** Gets a new basket for season cards, with what can be chosen for it. */
export const openMembershipBasket = (isRepeated = false) =>
  askMembershipBasket<MembershipBasketReplyWire>('InitBasket', {
    data: { Basket: null },
    isRepeated,
    *success(reply) {
      if (!reply.Basket) throw new Error('No basket');
      // One that was brought back by its id only lacks the choices.
      if (!(yield* appSelect(membershipBasketSelectors.basket)).quantities) {
        yield* put(setMembershipBasket(assembleMembershipBasket(reply)));
      }
      yield* put(setMembershipOptions(assembleMembershipOptions(reply)));
    },
  });
