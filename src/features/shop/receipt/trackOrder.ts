import { call, put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import type { TrackedPurchase } from '@/engagement/tracking/commerceTexts';
import { trackLogPurchase } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { setTrackingUpgradeType, trackingSelector } from '@/engagement/tracking/trackingSlice';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { trackAddedCard } from '@/features/membership/payment/trackAddedCard';
import { basketSelectors, rideBasketSelectors } from '@/features/shop/basket/basketSlice';
import { PaymentMethod, PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { generateProductsForTracking } from '@/features/shop/tracking/analyticsItems';
import {
  getMembershipBasketProduct,
  getMembershipRows,
  getRegularBasketProduct,
} from '@/features/shop/tracking/trackedProducts';

const { ADD_CARD, UPGRADE_CARD, UPGRADE_KVR_CARD } = PURCHASE_FLOW_CONTEXT;

const isMembership = (state: AppState) =>
  purchaseSelectors.purchaseContext(state) === PURCHASE_FLOW_CONTEXT.MEMBERSHIP;

const paidBy = (state: AppState) => purchaseSelectors.paymentMethod(state);

const startOf = (state: AppState) =>
  membershipBasketSelectors.basket(state).subscriptionValidFromValue ?? 0;

function membershipPurchase(state: AppState): TrackedPurchase {
  const start = startOf(state);
  const options = membershipBasketSelectors.membershipOptions(state)?.validFrom ?? [];
  const label = options.find(({ value }) => value === start)?.label;
  return {
    total: membershipBasketSelectors.basketTotal(state),
    items: getMembershipRows(state).map(({ productId, quantity }) =>
      getMembershipBasketProduct(state, productId, quantity),
    ),
    currency: 'DKK',
    category: 'Revurozava',
    paymentMethod: paidBy(state) ?? PaymentMethod.CreditCard,
    basketId: membershipBasketSelectors.basketId(state),
    subscriptionType: membershipBasketSelectors.isMonthlyPeriod(state) ? 'Monthly' : 'Yearly',
    subscriptionStartDate: label?.toUpperCase() ?? (start ? String(start) : ''),
  };
}

const isRide = (state: AppState) =>
  purchaseSelectors.purchaseContext(state) === PURCHASE_FLOW_CONTEXT.SINGLE_RIDE;

const ticketsOf = (state: AppState) => (isRide(state) ? rideBasketSelectors : basketSelectors);

function ticketPurchase(state: AppState): TrackedPurchase {
  const { basket, basketId, basketTotalPrice, orderLines } = ticketsOf(state);
  return {
    total: basketTotalPrice(state),
    items: orderLines(state).map(({ productId, quantity }) =>
      getRegularBasketProduct(state, productId, quantity),
    ),
    currency: 'DKK',
    category: isRide(state) ? 'SingleRide' : 'Entre og varira',
    paymentMethod: paidBy(state) ?? PaymentMethod.CreditCard,
    basketId: basketId(state),
    tax: basket(state).totalTax,
    productType: 'regular',
  };
}

function reportToFirebase(state: AppState, value: number, orderId = '') {
  const items = generateProductsForTracking(isMembership(state), isRide(state))(state);
  const tax = isMembership(state)
    ? membershipBasketSelectors.miniBasket(state)?.totalTaxWithDiscount
    : ticketsOf(state).basket(state).totalTax;
  trackLogPurchase({
    currency: 'DKK',
    transaction_id: orderId,
    tax: Number(tax ?? 0),
    value,
    items,
  });
}

/** Reports an order to analytics, before its basket is emptied. `paid`: the amount, if known. */
export function* trackOrder(orderId?: string, paid?: number) {
  const state = yield* appSelect((whole) => whole);
  const context = purchaseSelectors.purchaseContext(state);
  if (context === ADD_CARD) yield* call(trackAddedCard);
  if (context === ADD_CARD || context === UPGRADE_CARD || context === UPGRADE_KVR_CARD) return;
  const basket = isMembership(state) ? membershipPurchase(state) : ticketPurchase(state);
  const purchase = { ...basket, total: paid ?? basket.total };
  reportToFirebase(state, purchase.total, orderId);
  trackingServices.trackPurchase(purchase);
  if (isMembership(state)) {
    for (const { title } of purchase.items) {
      trackingServices.trackSubscriptionPurchase(title, startOf(state), paidBy(state) ?? '');
    }
  }
  const upgradeType = trackingSelector.getTrackingUpgradeType(state);
  trackingServices.trackTourpassUpgradePurchase(purchase, upgradeType);
  yield* put(setTrackingUpgradeType(null));
}
