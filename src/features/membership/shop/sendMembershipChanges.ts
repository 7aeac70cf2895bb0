import { call, delay, put } from 'typed-redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import {
  assembleMembershipBasket,
  assembleMembershipBasketDto,
} from '@/features/membership/basket/assembleMembershipBasket';
import {
  membershipBasketSelectors,
  resetMembershipBasket,
  setMembershipBasket,
  settleMembershipChanges,
} from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipBasketReplyWire } from '@/features/membership/basket/membershipWire';
import { logAddToCart } from '@/features/shop/tracking/analyticsItems';
import { getMembershipBasketProduct } from '@/features/shop/tracking/trackedProducts';

import { askMembershipBasket, pauseAfter } from './askMembershipBasket';
import { getDeliveryInformationRequest, initMembershipShopRequest } from './membershipShopActions';
import { holdsMembershipBasket, openMembershipBasket } from './openMembershipBasket';

/** The basket as the visitor wants it. */
function wantedBasket(state: AppState) {
  const { quantities, startDate } = membershipBasketSelectors.openChanges(state);
  const basket = membershipBasketSelectors.basket(state);
  return {
    ...basket,
    subscriptionValidFromValue: startDate ?? basket.subscriptionValidFromValue,
    quantities: basket.quantities?.map((line) => ({ ...line, ...quantities[line.productId] })),
  };
}

/** Tells of the cards that go in and out; the store still holds the old basket. */
function trackChanges(state: AppState) {
  const { quantities } = membershipBasketSelectors.openChanges(state);
  for (const line of membershipBasketSelectors.basket(state).quantities ?? []) {
    const { quantity = line.quantity, categoryId } = quantities[line.productId] ?? {};
    const change = quantity - line.quantity;
    const told = {
      product: getMembershipBasketProduct(state, line.productId, quantity),
      quantity: Math.abs(change),
      isMembership: true,
    };
    if (change > 0) {
      logAddToCart(state, told.product, change, categoryId, 'Subscription');
      trackingServices.trackAddToBasket(told);
    } else if (change < 0) trackingServices.trackRemoveFromBasket(told);
  }
}

function* sendOnce(isRepeated: boolean) {
  const sent = yield* appSelect(membershipBasketSelectors.openChanges);
  const Basket = assembleMembershipBasketDto(yield* appSelect(wantedBasket));
  return yield* askMembershipBasket<MembershipBasketReplyWire>('UpdateMembershipBasket', {
    data: { Basket },
    isRepeated,
    *success(reply) {
      try {
        trackChanges(yield* appSelect((state) => state));
      } catch (error) {
        reportSagaError(error);
      }
      const [changed] = Object.values(sent.quantities);
      yield* put(setMembershipBasket(assembleMembershipBasket(reply, changed?.categoryId)));
      yield* put(settleMembershipChanges(sent));
    },
  });
}

/**
 * Sends what the visitor has changed, one update at a time, until nothing is open. Each names the
 * whole basket, so one that was lost on the way may simply follow again: a bad connection costs
 * patience, never a card too many or too few.
 */
export function* sendMembershipChanges() {
  let failures = 0;
  while (yield* appSelect(membershipBasketSelectors.hasOpenChanges)) {
    const isOpen = yield* appSelect(holdsMembershipBasket);
    const outcome = yield* call(isOpen ? sendOnce : openMembershipBasket, failures > 0);
    if (outcome === 'refused') {
      yield* put(resetMembershipBasket());
      if (isOpen) yield* put(initMembershipShopRequest());
      return;
    }
    failures = outcome === 'done' ? 0 : failures + 1;
    if (failures) yield* delay(pauseAfter(failures));
  }
  yield* put(getDeliveryInformationRequest());
}
