import { startOfDay } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';
import { parkDay } from '@/core/time/parkDay';
import type { ShopProduct } from '@/features/park/products/assembleProducts';
import { findProductPrice, type ShopPrice } from '@/features/park/products/shopPrices';

/** A day for which a product is sold. Products that are not sold for a certain day have no date. */
export type CalendarItem = { date?: number; productId: string; price: number | null };

/** Added because a day can have 23 or 25 hours, so midnight plus 24 hours may miss the next day. */
const HALF_A_DAY = DAY / 2;

const daysLater = (midnight: number, days: number) =>
  startOfDay(midnight + days * DAY + HALF_A_DAY).getTime();

/**
 * The days for which at least one of the products is sold, earliest first. If several products are
 * sold for a day, the first one is used.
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
