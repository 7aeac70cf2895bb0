import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { BasketAction } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';

import { logAddToCart } from './analyticsItems';
import { getRegularBasketProduct } from './trackedProducts';

function trackAction(state: AppState, { type, basketItem }: BasketAction) {
  const { productId, quantity, conceptId, orderLineId } = basketItem;
  const line = basketSelectors.orderLines(state).find((one) => one.orderLineId === orderLineId);
  const product = getRegularBasketProduct(state, productId);
  const reportChange = (change: number) =>
    (change > 0 ? trackingServices.trackAddToBasket : trackingServices.trackRemoveFromBasket)({
      product,
      quantity: Math.abs(change),
      isMembership: false,
    });

  if (type === 'add') {
    logAddToCart(state, product, quantity, conceptId, 'Regular');
    reportChange(quantity);
  } else if (type === 'changequantity' && line && line.quantity !== quantity) {
    const change = quantity - line.quantity;
    if (change > 0) logAddToCart(state, product, 1, line.categoryId, 'Regular');
    reportChange(change);
  } else if (type === 'remove') reportChange(-(line?.quantity ?? 0));
}

/** Reports changes before they are sent, while the store still has the old basket. */
export function* trackBasketActions(actions: readonly BasketAction[]) {
  const state = yield* appSelect((whole) => whole);
  for (const action of actions) trackAction(state, action);
}
