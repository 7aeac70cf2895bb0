import { call, delay, put, race, spawn, take, type SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import { isBasketPaid } from '@/features/shop/openPayments/judgePayment';
import { explainFailure, type Answer, type RequestFailure } from '@/server/requests/serverRequests';

import {
  basketCertaintySelectors,
  basketChangeBegun,
  basketChangeEnded,
  basketFound,
  type BasketName,
} from './basketCertaintySlice';

const { isChanging, isLost } = basketCertaintySelectors;

/** A basket that is kept by the server. */
export type ServerBasket = {
  name: BasketName;
  /** Left out if each change makes a new basket. */
  id?: (state: AppState) => string | null;
  /** `send` ignores answers about an earlier basket, so `changeBasket` need not do it. */
  sendChecksId?: boolean;
  /**
   * Replaces the basket in the store with the server's. Returns false when there was no answer. A
   * basket that the server cannot return is emptied instead; that counts as true.
   */
  read: (silentErrors: boolean) => SagaGenerator<boolean>;
  /** Takes back what the user has changed in the app, because the basket is paid. */
  undo?: () => Generator;
  /** Gets the present price of a basket that `read` cannot load. Returns false after a failure. */
  renew?: () => SagaGenerator<boolean>;
  /**
   * Empties the basket if its contents can no longer be bought, and tells the buyer why. Returns false
   * if the login has expired.
   */
  check?: () => SagaGenerator<boolean>;
  /** How often a lost basket is loaded again in the background. Without it, for one minute. */
  laterReads?: number;
};

type Change<Data> = {
  /** Sends the request. Starts after all earlier changes of this basket have ended. */
  send: () => SagaGenerator<Answer<Data>>;
  /**
   * Puts the answer into the store. Returns false if the answer has no basket or no total. Left out
   * when `send` does this itself.
   */
  keep?: (data: Data) => Generator<unknown, boolean>;
  /** The request needs a login, so it is not repeated as a guest when the login has expired. */
  forMembers?: boolean;
  /** The request creates a new basket. If it fails, the present one is unchanged. */
  isNew?: boolean;
  /** The request only loads something, so it is also sent when the basket is paid. */
  onlyLoads?: boolean;
};

/** Checks and dispatches without a pause, so that two workers cannot start at the same time. */
function begin(name: BasketName) {
  if (isChanging(name)(getStoreState())) return false;
  dispatchToStore(basketChangeBegun(name));
  return true;
}

const begins = (name: BasketName) => (action: unknown) =>
  basketChangeBegun.match(action) && action.payload === name;

/** The basket belongs to the phone, so if the login has expired, loads it again as a guest. */
function* readAsAnybody(read: ServerBasket['read'], silentErrors: boolean): SagaGenerator<boolean> {
  const wasLoggedIn = yield* appSelect(mitVeloraSelector.isLoggedIn);
  if (yield* call(read, silentErrors)) return true;
  // Waits until the logout has finished.
  yield* delay(0);
  if (!wasLoggedIn || (yield* appSelect(mitVeloraSelector.isLoggedIn))) return false;
  return yield* call(read, silentErrors);
}

/** Loads the basket. Stops when a new change begins, whose answer will be newer. */
export function* readAgain(
  { name, read }: Pick<ServerBasket, 'name' | 'read'>,
  silentErrors: boolean,
): SagaGenerator<boolean> {
  const { isRead } = yield* race({
    isRead: call(readAsAnybody, read, silentErrors),
    late: take(begins(name)),
  });
  if (isRead) yield* put(basketFound(name));
  return Boolean(isRead);
}

const unusable: RequestFailure = {
  ok: false,
  why: 'unknown',
  message: 'The answer is about another basket, or has no basket or no total',
};

const READ_PAUSES_MS = [2, 4, 8, 16, 30].map((seconds) => seconds * SECOND);

/** Tries to load a lost basket for one minute. After that the user can try again with a button. */
function* lookForBasket(basket: ServerBasket) {
  for (const pause of READ_PAUSES_MS.slice(0, basket.laterReads)) {
    const { late } = yield* race({ wait: delay(pause), late: take(begins(basket.name)) });
    if (late || !(yield* appSelect(isLost(basket.name)))) return;
    if (yield* call(readAgain, basket, true)) return;
  }
}

const paid: RequestFailure = { ok: false, why: 'late', message: 'The basket is paid' };

/**
 * All changes of a basket go through this function. It refuses to change a basket that is paid. The
 * answer replaces the basket in the app, unless the app has another basket by then. Without a usable
 * answer it is not known whether the server made the change, so the basket is loaded again. Until
 * that works, `basketCertaintySelectors.isCertain` is false and the user cannot pay.
 */
export function* changeBasket<Data>(
  basket: ServerBasket,
  { send, keep, forMembers = false, isNew = false, onlyLoads = isNew }: Change<Data>,
): SagaGenerator<Answer<Data>> {
  const { name, read, id = () => null, sendChecksId = false, undo } = basket;
  while (!(yield* call(begin, name))) yield* take(basketChangeEnded.type);
  const wasLost = yield* appSelect(isLost(name));
  const changedId = yield* appSelect(id);
  if (!onlyLoads && changedId && isBasketPaid(changedId)) {
    if (undo) yield* call(undo);
    yield* put(basketChangeEnded({ name, isLost: wasLost }));
    alertPaymentIsOpen('BasketIsBeingPaidText');
    return paid;
  }
  let isKnown = false;
  try {
    let answer = yield* call(send);
    if (!answer.ok && answer.why === 'loggedOut' && !forMembers) {
      // The basket belongs to the phone, not to the member. Waits until the logout has finished.
      yield* delay(0);
      answer = yield* call(send);
    }
    if (!isNew && !sendChecksId && (yield* appSelect(id)) !== changedId) {
      isKnown = true;
      return answer.ok ? unusable : answer;
    }
    if (answer.ok && keep && !(yield* call(keep, answer.data))) {
      answer = unusable;
      // An earlier basket is loaded again instead, and shows what the server did.
      if (isNew || !changedId) yield* call(explainFailure, answer);
    }
    // Loads it also after a refusal: the server may have made some of several changes.
    isKnown = answer.ok || (isNew ? !wasLost : yield* call(read, true));
    return answer;
  } finally {
    yield* put(basketChangeEnded({ name, isLost: !isKnown }));
    if (!isKnown) yield* spawn(lookForBasket, basket);
  }
}

/** Returns whether the app shows the total that the server would charge. Alerts if not. */
export function* confirmBasket(basket: ServerBasket): SagaGenerator<boolean> {
  while (yield* appSelect(isChanging(basket.name))) yield* take(basketChangeEnded.type);
  if (!(yield* appSelect(isLost(basket.name)))) return true;
  return yield* call(readAgain, basket, false);
}
