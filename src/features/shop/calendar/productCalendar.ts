import { startOfDay } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';
import type { ShopProduct } from '@/features/shop/catalogue/assembleProducts';
import { findProductPrice, type ShopPrice } from '@/features/shop/products/shopPrices';

import { parkDay } from './parkDay';

/** A day on which a product can be bought; a product that is not sold for days has no date. */
export type CalendarItem = { date?: number; productId: string; price: number | null };

/** Days may have 23 hours or 25: half a day later the day is right in any case. */
const HALF_A_DAY = DAY / 2;

const daysLater = (midnight: number, days: number) =>
  startOfDay(midnight + days * DAY + HALF_A_DAY).getTime();

/**
 * The days on which one of the products can be had, earliest first. A day that several offer is that
 * of the first one.
 */
export function getProductCalendar(
  products: readonly ShopProduct[],
  basePrices: readonly ShopPrice[],
  discountPrices: readonly ShopPrice[],
  now = Date.now(),
): CalendarItem[] {
  const today = startOfDay(now).getTime();
  const taken = new Set<string>();
  const items = products.flatMap((product): CalendarItem[] => {
    const { id: productId, specificDate, redeemableDates, startDayOffset = 0 } = product;
    const price = findProductPrice(productId, basePrices, discountPrices);
    if (!specificDate) return [{ productId, price }];
    const first = daysLater(today, startDayOffset);
    return redeemableDates
      .filter((date) => date >= first && !taken.has(parkDay(date)) && taken.add(parkDay(date)))
      .map((date) => ({ date, productId, price }));
  });
  return items.sort((one, other) => (one.date ?? 0) - (other.date ?? 0));
}
