import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import {
  assembleMembershipBasket,
  assembleMembershipBasketDto,
  assembleMembershipMiniBasket,
} from '@/features/membership/basket/assembleMembershipBasket';
import {
  membershipBasketSelectors,
  setMembershipBasket,
  setMembershipBasketUnanswered,
  setMembershipMiniBasket,
  settleMembershipChanges,
  type OpenQuestion,
} from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipMiniBasketWire } from '@/features/membership/basket/membershipWire';
import { logAddToCart } from '@/features/shop/tracking/analyticsItems';
import { getMembershipBasketProduct } from '@/features/shop/tracking/trackedProducts';
import { explainFailure, type Answer, type RequestFailure } from '@/server/requests/serverRequests';

import {
  askForMembershipBasket,
  askMembershipBasket,
  openMembershipBasket,
} from './askMembershipBasket';
import { restartMembershipShop } from './restartMembershipShop';

/** The basket as the user wants it. */
function wantedBasket(state: AppState) {
  const { quantities, startDate } = membershipBasketSelectors.openChanges(state);
  const basket = membershipBasketSelectors.basket(state);
  return {
    ...basket,
    subscriptionValidFromValue: startDate ?? basket.subscriptionValidFromValue,
    quantities: basket.quantities?.map((line) => ({ ...line, ...quantities[line.productId] })),
  };
}

/** Reports the cards that were added and removed; the store still holds the old basket. */
function trackChanges(state: AppState) {
  const { quantities } = membershipBasketSelectors.openChanges(state);
  for (const line of membershipBasketSelectors.basket(state).quantities ?? []) {
    const { quantity = line.quantity, categoryId } = quantities[line.productId] ?? {};
    const change = quantity - line.quantity;
    const report = {
      product: getMembershipBasketProduct(state, line.productId, quantity),
      quantity: Math.abs(change),
      isMembership: true,
    };
    if (change > 0) {
      logAddToCart(state, report.product, change, categoryId, 'Subscription');
      trackingServices.trackAddToBasket(report);
    } else if (change < 0) trackingServices.trackRemoveFromBasket(report);
  }
}

/** Each update names the whole basket, so the server may get it twice. */
function* sendChanges() {
  const sent = yield* appSelect(membershipBasketSelectors.openChanges);
  const Basket = assembleMembershipBasketDto(yield* appSelect(wantedBasket));
  const answer = yield* askForMembershipBasket('UpdateMembershipBasket', { Basket });
  if (!answer.ok) return answer;
  try {
    trackChanges(yield* appSelect((state) => state));
  } catch (error) {
    reportSagaError(error);
  }
  const [changed] = Object.values(sent.quantities);
  yield* put(setMembershipBasket(assembleMembershipBasket(answer.data, changed?.categoryId)));
  yield* put(settleMembershipChanges(sent));
  return answer;
}

function* askTotal() {
  const answer = yield* askMembershipBasket<MembershipMiniBasketWire>('DeliveryInformationApp');
  if (answer.ok) yield* put(setMembershipMiniBasket(assembleMembershipMiniBasket(answer.data)));
  return answer;
}

const requests: Record<OpenQuestion, () => SagaGenerator<Answer<unknown>>> = {
  basket: openMembershipBasket,
  changes: sendChanges,
  total: askTotal,
};

const MAX_REQUESTS = 4;
/** Nobody waits longer for a message; a request that is under way may still end. */
const GIVE_UP_MS = 20 * SECOND;

/**
 * Asks the server until the season-card basket can be paid: first for a basket, then with the user's
 * changes, then for the total. After four requests, or 20 s, the user gets a message instead; the
 * changes stay, and the next call sends them again.
 */
export function* settleMembershipBasket() {
  yield* put(setMembershipBasketUnanswered(false));
  const giveUpAt = Date.now() + GIVE_UP_MS;
  let failure: RequestFailure | undefined;
  for (let count = 1; count <= MAX_REQUESTS && Date.now() < giveUpAt; count += 1) {
    if (failure?.why === 'unknown') yield* delay(count * SECOND);
    const question = yield* appSelect(membershipBasketSelectors.openQuestion);
    if (!question) return;
    const answer = yield* call(requests[question]);
    failure = answer.ok ? undefined : answer;
    if (failure?.why === 'refused') {
      yield* call(explainFailure, failure);
      yield* call(restartMembershipShop, question !== 'basket');
      return;
    }
  }
  // Without a failure the user has changed more meanwhile, which the next call sends.
  if (!failure) return;
  yield* put(setMembershipBasketUnanswered(true));
  yield* call(explainFailure, failure);
}
