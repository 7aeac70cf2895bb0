import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { productsSelector } from '@/features/park/products/productsSlice';
import { totalReceived } from '@/features/shop/basket/basketCertaintySlice';
import { changeBasket, type ServerBasket } from '@/features/shop/basket/changeBasket';
import { findByBasketId } from '@/features/shop/openPayments/storedPayments';
import { explainFailure, type Answer, type RequestFailure } from '@/server/requests/serverRequests';

import {
  askForMembershipBasket,
  askMembershipBasket,
  keepMembershipOptions,
  openMembershipBasket,
} from './askMembershipBasket';
import {
  assembleMembershipBasket,
  assembleMembershipBasketDto,
  assembleMembershipMiniBasket,
} from './assembleMembershipBasket';
import {
  forgetMembershipTotal,
  membershipBasketSelectors,
  setMembershipBasket,
  setMembershipMiniBasket,
  settleMembershipChanges,
  wishMembershipQuantity,
  type OpenQuestion,
} from './membershipBasketSlice';
import type { MembershipMiniBasketWire } from './membershipWire';
import { restartMembershipShop } from './restartMembershipShop';
import { trackMembershipChanges } from './trackMembershipChanges';

const { basketIsEmpty, hasOldOptions, openChanges, openQuestion } = membershipBasketSelectors;

/** The basket with the changes that the server has not confirmed. */
function wantedBasket(state: AppState) {
  const { quantities, startDate } = openChanges(state);
  const basket = membershipBasketSelectors.basket(state);
  const lines = basket.quantities ?? [];
  // The server's basket may lack a kind that the shop sells.
  const added = Object.entries(quantities).flatMap(([productId, wish]) =>
    wish && !lines.some((line) => line.productId === productId) ? [{ productId, ...wish }] : [],
  );
  return {
    ...basket,
    subscriptionValidFromValue: startDate ?? basket.subscriptionValidFromValue,
    quantities: [...lines.map((line) => ({ ...line, ...quantities[line.productId] })), ...added],
  };
}

/** Each update contains the whole basket, so sending it twice does no harm. */
function* sendChanges(timeout?: number) {
  const sent = yield* appSelect(openChanges);
  const wanted = yield* appSelect(wantedBasket);
  const Basket = assembleMembershipBasketDto(wanted);
  const answer = yield* askForMembershipBasket('UpdateMembershipBasket', { Basket }, { timeout });
  if (!answer.ok) return answer;
  try {
    trackMembershipChanges(yield* appSelect((state) => state));
  } catch (error) {
    reportSagaError(error);
  }
  const [changed] = Object.values(sent.quantities);
  const basket = assembleMembershipBasket(answer.data, changed?.categoryId);
  // What the answer leaves out has not changed.
  yield* put(setMembershipBasket({ ...wanted, ...basket, id: wanted.id }));
  yield* put(settleMembershipChanges(sent));
  yield* call(keepMembershipOptions, answer.data);
  return answer;
}

const noTotal: RequestFailure = { ok: false, why: 'unknown', message: 'No total' };

function* askTotal(timeout?: number): SagaGenerator<Answer<unknown>> {
  const answer = yield* askMembershipBasket<MembershipMiniBasketWire>(
    'DeliveryInformationApp',
    {},
    { timeout },
  );
  if (!answer.ok) return answer;
  const total = assembleMembershipMiniBasket(answer.data);
  if (total.totalPriceWithDiscount === undefined) return noTotal;
  yield* put(setMembershipMiniBasket(total));
  yield* put(totalReceived('seasonCards'));
  return answer;
}

const requests: Record<OpenQuestion, (timeout?: number) => SagaGenerator<Answer<unknown>>> = {
  basket: openMembershipBasket,
  changes: sendChanges,
  total: askTotal,
};

/** The next request. By another day, the chosen start may have another value. */
function nextQuestion(state: AppState): OpenQuestion | undefined {
  const question = openQuestion(state);
  const isNeeded = question || !basketIsEmpty(state);
  return isNeeded && hasOldOptions(state) ? 'basket' : question;
}

/**
 * Asks the server until the season cards can be paid: first for a basket, then with the user's
 * changes, then for the total. Stops at the first failure; the next call goes on from there.
 */
function* answerOpenQuestions(timeout?: number): SagaGenerator<Answer<unknown>> {
  while (true) {
    const question = yield* appSelect(nextQuestion);
    if (!question) return { ok: true, data: undefined };
    const answer = yield* call(requests[question], timeout);
    if (answer.ok) continue;
    if (answer.why === 'refused') {
      yield* call(explainFailure, answer);
      yield* call(restartMembershipShop, question !== 'basket');
    }
    return answer;
  }
}

/**
 * Takes cards out of the basket that the park has stopped selling, because no screen shows them. Not
 * if the basket may be paid already: the buyer would not get them.
 */
function* dropUnsoldCards() {
  const sold = yield* appSelect(productsSelector.membershipProducts);
  const basketId = yield* appSelect(membershipBasketSelectors.basketId);
  if (!sold.length || findByBasketId(basketId)) return;
  for (const line of yield* appSelect(membershipBasketSelectors.wantedLines)) {
    const { productId, quantity, categoryId } = line;
    if (quantity > 0 && !sold.some(({ id }) => id === productId)) {
      yield* put(wishMembershipQuantity({ productId, quantity: 0, categoryId }));
    }
  }
}

/** At most four requests: the change, its second attempt, the total, and this one. */
const LATER_READS = 1;

/** The season-card basket. */
export const seasonCardBasket: ServerBasket = {
  name: 'seasonCards',
  id: membershipBasketSelectors.basketId,
  sendChecksId: true,
  laterReads: LATER_READS,
  // The user's changes stay in the store until the server confirms them, so they are sent again.
  *read(silentErrors) {
    yield* put(forgetMembershipTotal());
    yield* call(dropUnsoldCards);
    const answer = yield* call(answerOpenQuestions, 10 * SECOND);
    if (!answer.ok && !silentErrors) yield* call(explainFailure, answer);
    return answer.ok;
  },
  *undo() {
    yield* put(settleMembershipChanges(yield* appSelect(openChanges)));
  },
};

/**
 * Sends the user's changes and gets the total. When that fails, the screens show `UncertainTotal`
 * until it works.
 */
export function* settleSeasonCardBasket() {
  yield* call(dropUnsoldCards);
  const onlyLoads = (yield* appSelect(openQuestion)) !== 'changes';
  yield* changeBasket(seasonCardBasket, { send: () => answerOpenQuestions(), onlyLoads });
}
