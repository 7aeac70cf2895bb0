import type { AppState } from '@/core/store/appState';
import { parkClock, parkWeekday } from '@/core/time/parkDay';
import type { ShopUpsellRule } from '@/features/park/products/assembleCategories';
import { productsSelector } from '@/features/park/products/productsSlice';

type Period = ShopUpsellRule['periods'][number];
type Hours = Period['openingHourList'][number];

function isWithin({ weekDay, time = '' }: Hours, now: number) {
  const [start, end, ...others] = time.replaceAll('.', ':').split(/\s*-\s*/);
  if (weekDay !== parkWeekday(now) || !start || !end || others.length > 0) return false;
  const clock = parkClock(now);
  return clock > start && clock < end;
}

const isCurrent = (period: Period, now: number) =>
  now >= (period.openingHoursValidFrom ?? -Infinity) &&
  now <= (period.openingHoursValidTo ?? Infinity) &&
  period.openingHourList.some((hours) => isWithin(hours, now));

/** Whether the offer is valid now. An offer without periods is always valid. */
export const isUpsellRuleActive = ({ periods }: ShopUpsellRule, now = Date.now()) =>
  periods.length === 0 || periods.some((period) => isCurrent(period, now));

/** The offer that is shown when the user buys this product. */
export const findUpsellRule = (productId: string | undefined) => (state: AppState) =>
  productsSelector.shopUpsellRules(state).find(({ fromProductId }) => fromProductId === productId);
