import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { firebaseLogBeginCheckout, trackLogViewCartList } from '@/engagement/tracking/shopEvents';
import { productsSelector } from '@/features/park/products/productsSlice';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { generateProductsForTracking } from './analyticsItems';
import type { trackBeginCheckoutRequest, trackViewCartRequest } from './trackingActions';

const currency = 'DKK' as const;

const saleOf = (isMembership: boolean) => (state: AppState) => {
  const total = isMembership
    ? membershipBasketSelectors.basketTotal
    : basketSelectors.basketTotalPrice;
  return { currency, value: total(state), items: generateProductsForTracking(isMembership)(state) };
};

/** The purchase of a ride photo, which is always the only product. */
function ridePhotoSale(state: AppState): ReturnType<ReturnType<typeof saleOf>> {
  const product = productsSelector.ridePhotoProduct(state);
  const price = basketSelectors.basketTotalPrice(state);
  const item = {
    item_id: product?.plu ?? product?.id ?? '',
    item_name: product?.title ?? '',
    item_category: 'RidePhoto',
    item_category2: 'Regular' as const,
    price,
    quantity: 1,
  };
  return { currency, value: price, items: [item] };
}

export function* trackBeginCheckout({
  isMembership,
}: ReturnType<typeof trackBeginCheckoutRequest>) {
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  const isRidePhoto = context === PURCHASE_FLOW_CONTEXT.RIDE_PHOTO;
  firebaseLogBeginCheckout(yield* appSelect(isRidePhoto ? ridePhotoSale : saleOf(isMembership)));
}

export function* trackViewCart({
  isMembership,
  cartLocation,
}: ReturnType<typeof trackViewCartRequest>) {
  trackLogViewCartList(yield* appSelect(saleOf(isMembership)), cartLocation);
}
