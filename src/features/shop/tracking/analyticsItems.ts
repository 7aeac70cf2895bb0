import type { AppState } from '@/core/store/appState';
import type { TrackedProduct } from '@/engagement/tracking/commerceTexts';
import { fireBaseLogAddToCart, type AnalyticsItem } from '@/engagement/tracking/shopEvents';
import { productsSelector } from '@/features/park/products/productsSlice';
import { findProductPrice } from '@/features/park/products/shopPrices';
import type { OrderLine } from '@/features/shop/basket/assembleBasket';
import { basketSelectors, rideBasketSelectors } from '@/features/shop/basket/basketSlice';

import { getMembershipRows, reportedDay } from './trackedProducts';

/** The row on the first page of the shop that opens this category. */
export const findCategoryLink = (categoryId: string | undefined) => (state: AppState) =>
  categoryId
    ? productsSelector
        .shopCategoryLinks(state)
        .find(({ id, categoryIds }) => categoryIds?.includes(categoryId) || id === categoryId)
    : undefined;

const OTHER = 'Other';

/** `category`: that of products which are not from a shop category. */
function regularItems(
  state: AppState,
  lines: readonly OrderLine[],
  category = OTHER,
): AnalyticsItem[] {
  const basePrices = productsSelector.basePrices(state);
  const overriddenPrices = productsSelector.overriddenPrices(state);
  return lines.map(({ productId, categoryId, date, quantity }) => {
    const product = productsSelector.getProduct(productId)(state);
    return {
      item_id: product?.plu ?? productId,
      item_name: product?.title ?? '',
      item_category: findCategoryLink(categoryId)(state)?.title || category,
      item_category2: 'Regular',
      ...(date !== null && { date_selected: reportedDay(date) }),
      quantity,
      price: findProductPrice(productId, basePrices, overriddenPrices),
    };
  });
}

const membershipItems = (state: AppState): AnalyticsItem[] =>
  getMembershipRows(state).map((row) => ({
    item_id: row.productPlu ?? row.productId,
    item_name: row.title ?? '',
    item_category: findCategoryLink(row.categoryId)(state)?.title ?? OTHER,
    item_category2: 'Subscription',
    ...(row.dateString && { date_selected: row.dateString }),
    quantity: row.quantity,
    price: row.totalPrice,
  }));

/** The season cards, single rides or tickets in their basket, in the format of the analytics events. */
export const generateProductsForTracking =
  (isMembership: boolean, isRide = false) =>
  (state: AppState) => {
    if (isMembership) return membershipItems(state);
    return isRide
      ? regularItems(state, rideBasketSelectors.orderLines(state), 'Ride')
      : regularItems(state, basketSelectors.orderLines(state));
  };

/** Reports a product that is added to a basket. Free products are not reported. */
export function logAddToCart(
  state: AppState,
  { productId, title, price, dateString }: TrackedProduct,
  quantity: number,
  categoryId: string | undefined,
  kind: AnalyticsItem['item_category2'],
) {
  if (!price) return;
  const item: AnalyticsItem = {
    item_id: productsSelector.getPluForProductId(productId)(state) ?? productId,
    item_name: title,
    item_category: findCategoryLink(categoryId)(state)?.title ?? OTHER,
    item_category2: kind,
    price,
    ...(dateString && { date_selected: dateString }),
    quantity,
  };
  fireBaseLogAddToCart({ currency: 'DKK', value: quantity * price, items: [item] });
}
