import { put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import type { TrackedPurchase } from '@/engagement/tracking/commerceTexts';
import { trackLogPurchase, type Purchase } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { setTrackingUpgradeType, trackingSelector } from '@/engagement/tracking/trackingSlice';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { addedCard } from '@/features/seasonCards/payment/addedCard';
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

/** An order as it is reported to analytics. It may arrive when its basket is no longer in the app. */
export type Sale = {
  purchase: TrackedPurchase;
  /** Left out for the new card of a subscription, which costs nothing. */
  event?: Omit<Purchase, 'transaction_id'>;
  /** A value of the list of starts. Only for season cards. */
  start?: number;
  upgradeType?: string | null;
};

/** Reads what is about to be bought. Upgrades of season cards are not reported. */
export function readSale(state: AppState): Sale | undefined {
  const context = purchaseSelectors.purchaseContext(state);
  if (context === ADD_CARD) return { purchase: addedCard(state) };
  if (context === UPGRADE_CARD || context === UPGRADE_KVR_CARD) return undefined;
  const purchase = isMembership(state) ? membershipPurchase(state) : ticketPurchase(state);
  const tax = isMembership(state)
    ? membershipBasketSelectors.miniBasket(state)?.totalTaxWithDiscount
    : ticketsOf(state).basket(state).totalTax;
  return {
    purchase,
    event: {
      currency: 'DKK',
      tax: Number(tax ?? 0),
      value: purchase.total,
      items: generateProductsForTracking(isMembership(state), isRide(state))(state),
    },
    start: isMembership(state) ? startOf(state) : undefined,
    upgradeType: trackingSelector.getTrackingUpgradeType(state),
  };
}

/** Reports a placed order to analytics. */
export function* trackOrder({ purchase, event, start, upgradeType }: Sale, orderId = '') {
  trackingServices.trackPurchase(purchase);
  if (!event) return;
  trackLogPurchase({ ...event, transaction_id: orderId });
  if (start !== undefined) {
    for (const { title } of purchase.items) {
      trackingServices.trackSubscriptionPurchase(title, start, purchase.paymentMethod);
    }
  }
  trackingServices.trackTourpassUpgradePurchase(purchase, upgradeType ?? null);
  yield* put(setTrackingUpgradeType(null));
}
