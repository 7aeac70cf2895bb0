import type { AppState } from '@/core/store/appState';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { logAddToCart } from '@/features/shop/tracking/analyticsItems';
import { getMembershipBasketProduct } from '@/features/shop/tracking/trackedProducts';

import { membershipBasketSelectors } from './membershipBasketSlice';

/** Reports the season cards that were added and removed; the store still holds the old basket. */
export function trackMembershipChanges(state: AppState) {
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
