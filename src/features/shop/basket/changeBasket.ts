import { call, delay, put, race, spawn, take, type SagaGenerator } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { SECOND } from '@/core/time/durations';
import type { Answer } from '@/server/requests/serverRequests';

import {
  basketCertaintySelectors,
  basketChangeBegun,
  basketChangeEnded,
  basketFound,
  type BasketName,
} from './basketCertaintySlice';

const { isChanging, isLost } = basketCertaintySelectors;

/** A basket that the server keeps, with the way to read it. */
export type ServerBasket = {
  name: BasketName;
  /**
   * Replaces the basket in the store by the server's. Gives false when no answer came. A basket that
   * cannot be read is emptied, which gives true.
   */
  read: (silentErrors: boolean) => SagaGenerator<boolean>;
  /** How often a lost basket is looked for in the background; for a minute when left out. */
  laterReads?: number;
};

type Change<Data> = {
  /** Begins when every earlier change of the basket has ended. */
  send: () => SagaGenerator<Answer<Data>>;
  /** Puts the answer into the store. */
  keep: (data: Data) => Generator;
  /** Not sent again without a login when the login has expired. */
  forMembers?: boolean;
  /** Asks for another basket: the one at hand stays as it is when that one does not come. */
  isNew?: boolean;
};

/** Checks and dispatches in one go, so that two workers cannot both begin. */
function begin(name: BasketName) {
  if (isChanging(name)(getStoreState())) return false;
  dispatchToStore(basketChangeBegun(name));
  return true;
}

const begins = (name: BasketName) => (action: unknown) =>
  basketChangeBegun.match(action) && action.payload === name;

/** Reads the basket, unless a new change begins meanwhile: its answer is the newer one. */
function* readAgain({ name, read }: ServerBasket, silentErrors: boolean): SagaGenerator<boolean> {
  const { isRead } = yield* race({ isRead: call(read, silentErrors), late: take(begins(name)) });
  if (isRead) yield* put(basketFound(name));
  return Boolean(isRead);
}

const PAUSES = [2, 4, 8, 16, 30].map((seconds) => seconds * SECOND);

/** Looks for a lost basket for a minute. After that the visitor decides when to try again. */
function* lookForBasket(basket: ServerBasket) {
  for (const pause of PAUSES.slice(0, basket.laterReads)) {
    const { late } = yield* race({ wait: delay(pause), late: take(begins(basket.name)) });
    if (late || !(yield* appSelect(isLost(basket.name)))) return;
    if (yield* call(readAgain, basket, true)) return;
  }
}

/**
 * The one way to change a basket. The answer replaces the basket that the app shows. Without an
 * answer the server may have made the change or not: the basket is read again, and until that works
 * `basketCertaintySelectors.isCertain` is false and nothing can be paid.
 */
export function* changeBasket<Data>(
  basket: ServerBasket,
  { send, keep, forMembers = false, isNew = false }: Change<Data>,
): SagaGenerator<Answer<Data>> {
  const { name, read } = basket;
  while (!(yield* call(begin, name))) yield* take(basketChangeEnded.type);
  const wasLost = yield* appSelect(isLost(name));
  let isKnown = false;
  try {
    let answer = yield* call(send);
    if (!answer.ok && answer.why === 'loggedOut' && !forMembers) {
      // The basket is the phone's. The logout ends first.
      yield* delay(0);
      answer = yield* call(send);
    }
    if (answer.ok) yield* call(keep, answer.data);
    // Also after a refusal: of several changes the server may have made some.
    isKnown = answer.ok || (isNew ? !wasLost : yield* call(read, true));
    return answer;
  } finally {
    yield* put(basketChangeEnded({ name, isLost: !isKnown }));
    if (!isKnown) yield* spawn(lookForBasket, basket);
  }
}

/** Makes sure that the app shows what the server would charge. If it cannot, the visitor is told. */
export function* confirmBasket(basket: ServerBasket): SagaGenerator<boolean> {
  while (yield* appSelect(isChanging(basket.name))) yield* take(basketChangeEnded.type);
  if (!(yield* appSelect(isLost(basket.name)))) return true;
  return yield* call(readAgain, basket, false);
}
