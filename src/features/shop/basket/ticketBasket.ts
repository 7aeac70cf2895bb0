import type { Action } from '@reduxjs/toolkit';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { perRun } from '@/platform/perRun';
import { askController, explainFailure } from '@/server/requests/serverRequests';

import { alertBasketIsGone } from './alertBasketIsGone';
import { assembleBasket } from './assembleBasket';
import { totalDoubted, totalReceived, type BasketName } from './basketCertaintySlice';
import {
  basketSelectors,
  resetBasket,
  resetRideBasket,
  rideBasketSelectors,
  setRideBasket,
} from './basketSlice';
import type { BasketReplyWire } from './basketWire';
import type { ServerBasket } from './changeBasket';
import { updateReduxBasket } from './updateReduxBasket';

type Kept = {
  selectors: typeof rideBasketSelectors;
  /** Puts the basket of a reply into the store. Returns false if it has no basket or no total. */
  keep: (reply: BasketReplyWire) => SagaGenerator<boolean>;
  empty: () => Action;
};

const READ_TIMEOUT_MS = 10 * SECOND;

/** A basket that the server returns by its id. */
const basketWithId = (name: BasketName, { selectors, keep, empty }: Kept): ServerBasket => ({
  name,
  id: selectors.basketId,
  *read(silentErrors) {
    const { id, newestId = id, orderLines } = yield* appSelect(selectors.basket);
    if (!id) return true;
    const answer = yield* askController<BasketReplyWire>(
      '/appshop/appshopbasket/getbasketbyid',
      { BasketId: newestId },
      { queryBasketId: id, silentErrors: true, timeout: READ_TIMEOUT_MS, mayBeEmpty: true },
    );
    if ((yield* appSelect(selectors.basketId)) !== id) return true;
    if (answer.ok && answer.data?.Basket) return yield* call(keep, answer.data);
    if (!answer.ok && answer.why !== 'refused') {
      if (!silentErrors) yield* call(explainFailure, answer);
      return false;
    }
    // The server no longer has the basket, so nothing in it can be changed or paid.
    yield* put(empty());
    if (orderLines?.length) alertBasketIsGone(id);
    return true;
  },
});

/** The basket for which the server has not answered yet whether the buyer gets a discount. */
const undecided = perRun<{ basketId?: string }>(() => ({}));

/** Asks the server for the prices of the member who has logged in, or of a guest after a logout. */
export function* askForDiscount(queryBasketId: string, timeout?: number) {
  undecided().basketId = queryBasketId;
  const answer = yield* askController<BasketReplyWire>(
    '/appshop/appshopbasket/TryApplyMembershipDiscount',
    {},
    { queryBasketId, mayBeEmpty: true, silentErrors: true, timeout },
  );
  if (answer.ok || answer.why === 'refused') undecided().basketId = undefined;
  return answer;
}

const tickets = basketWithId('tickets', {
  selectors: basketSelectors,
  keep: updateReduxBasket,
  empty: resetBasket,
});

/** The basket for tickets, ride photos and tour pass upgrades. */
export const ticketBasket: ServerBasket = {
  ...tickets,
  *read(silentErrors) {
    const id = yield* appSelect(basketSelectors.basketId);
    if (id && id === undecided().basketId) yield* call(askForDiscount, id, READ_TIMEOUT_MS);
    const isRead = yield* call(tickets.read, silentErrors);
    // The price may be too high, so the app asks again before the buyer pays.
    if (id && id === undecided().basketId) yield* put(totalDoubted('tickets'));
    return isRead;
  },
};

/** Puts a new basket with tickets for a single ride into the store. The shop's basket stays. */
export function* keepRideBasket(reply: BasketReplyWire | null | undefined) {
  const basket = assembleBasket(reply);
  if (basket?.totalWithDiscount === undefined) return false;
  yield* put(setRideBasket(basket));
  yield* put(totalReceived('ride'));
  return true;
}

/** The basket for tickets for a single ride. */
export const rideBasket = basketWithId('ride', {
  selectors: rideBasketSelectors,
  keep: keepRideBasket,
  empty: resetRideBasket,
});
