import { put, type SagaGenerator } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import type { Parameters } from '@/server/requests/serverApi';
import {
  askController,
  type Answer,
  type RequestFailure,
  type RequestOptions,
} from '@/server/requests/serverRequests';

import { assembleMembershipBasket, assembleMembershipOptions } from './assembleMembershipBasket';
import {
  membershipBasketSelectors,
  setMembershipBasket,
  setMembershipOptions,
} from './membershipBasketSlice';
import type { MembershipBasketReplyWire } from './membershipWire';

const late: RequestFailure = { ok: false, why: 'late', message: 'The basket has been replaced' };

/**
 * Sends a request about the season-card basket, without alerts. The answer is `late` when the app
 * has another basket by then, or none.
 */
export function* askMembershipBasket<Data>(
  name: string,
  data: Parameters = {},
  options: RequestOptions = {},
): SagaGenerator<Answer<NonNullable<Data>>> {
  const basketId = yield* appSelect(membershipBasketSelectors.basketId);
  const answer = yield* askController<Data>(`/appshop/appshopmembershipbasket/${name}`, data, {
    queryBasketId: basketId ?? undefined,
    silentErrors: true,
    ...options,
  });
  return basketId === (yield* appSelect(membershipBasketSelectors.basketId)) ? answer : late;
}

/** The same for requests that return the basket. It must contain the list of season cards. */
export function* askForMembershipBasket(
  name: string,
  data?: Parameters,
  options?: RequestOptions,
): SagaGenerator<Answer<MembershipBasketReplyWire>> {
  const answer = yield* askMembershipBasket<MembershipBasketReplyWire>(name, data, options);
  if (!answer.ok || answer.data.Basket?.ProductQuantities) return answer;
  return { ok: false, why: 'unknown', message: 'The basket has no list of season cards' };
}

/** Stores the dates on which the cards can start, if the answer has them. */
export function* keepMembershipOptions(reply: MembershipBasketReplyWire) {
  if (!reply.SubscriptionValidFromSelectorOptions?.length) return;
  yield* put(setMembershipOptions(assembleMembershipOptions(reply)));
}

/**
 * Requests a new basket for season cards and the dates on which they can start. If the app has a
 * basket already, takes only the dates.
 */
export function* openMembershipBasket(
  timeout?: number,
): SagaGenerator<Answer<MembershipBasketReplyWire>> {
  const hasBasket = Boolean((yield* appSelect(membershipBasketSelectors.basket)).quantities);
  // The request names no basket that the app keeps, so that the server leaves it as it is.
  const options = hasBasket ? { timeout, queryBasketId: '' } : { timeout };
  const answer = yield* askForMembershipBasket('InitBasket', { Basket: null }, options);
  if (!answer.ok) return answer;
  if (!hasBasket) yield* put(setMembershipBasket(assembleMembershipBasket(answer.data)));
  yield* put(setMembershipOptions(assembleMembershipOptions(answer.data)));
  return answer;
}
