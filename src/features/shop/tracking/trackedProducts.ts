import type { AppState } from '@/core/store/appState';
import { parkDay } from '@/core/time/parkDay';
import type { TrackedProduct } from '@/engagement/tracking/commerceTexts';
import { productsSelector } from '@/features/park/products/productsSlice';
import { findProductPrice } from '@/features/park/products/shopPrices';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { getBasketProductRowsInfo } from '@/features/seasonCards/basket/membershipRows';
import { basketSelectors } from '@/features/shop/basket/basketSlice';

/** "20260724", the date format of analytics. */
export const reportedDay = (date: number) => parkDay(date).replaceAll('-', '');

const catalogue = (state: AppState) => ({
  products: productsSelector.membershipProducts(state),
  basePrices: productsSelector.basePrices(state),
  overriddenPrices: productsSelector.overriddenPrices(state),
});

/** The chosen season cards with their prices and start date. */
export const getMembershipRows = (state: AppState) => {
  const basket = membershipBasketSelectors.basket(state);
  return getBasketProductRowsInfo(basket, catalogue(state), basket.validFromDateFormated);
};

/** A product of the shop for analytics, with the day that is chosen in the shop. */
export function getRegularBasketProduct(
  state: AppState,
  productId: string,
  quantity?: number,
): TrackedProduct {
  const product = productsSelector.getProduct(productId)(state);
  if (!product) return { productId, quantity, title: '', price: 0 };
  const { basePrices, overriddenPrices } = catalogue(state);
  const date = basketSelectors.selectedCalendarItem(state)?.date;
  return {
    productId,
    quantity,
    title: product.title ?? '',
    price: findProductPrice(productId, basePrices, overriddenPrices),
    dateString: date === undefined ? undefined : reportedDay(date),
  };
}

/** A season card for analytics. It need not be in the basket yet. */
export function getMembershipBasketProduct(
  state: AppState,
  productId: string,
  quantity?: number,
): TrackedProduct {
  const isMonthly = membershipBasketSelectors.isMonthlyPeriod(state);
  const known = { productId, quantity, variant: isMonthly ? 'Monthly' : 'Yearly' } as const;
  const row = getMembershipRows(state).find((one) => one.productId === productId);
  if (row) {
    const { title = '', unitPrice: price, dateString } = row;
    return { ...known, title, price, dateString };
  }
  const { products, basePrices } = catalogue(state);
  const product = products.find(({ id }) => id === productId);
  const priceId = isMonthly ? product?.monthlyProductId : product?.yearlyProductId;
  const price = product ? findProductPrice(priceId, basePrices) : 0;
  return { ...known, title: product?.title ?? '', price };
}
