import { DAY } from '@/core/time/durations';
import { utcAsDanishTime } from '@/core/time/parkTime';
import type { OpeningHoursPeriod } from '@/features/map/places/assembleOpeningHoursPeriods';

import { getParkNow } from './openingHours';

type WeekDay = {
  label: string;
  /** The text from the server; undefined on days after the last valid date. */
  time?: string;
  isToday: boolean;
};

const isValidAt = (period: OpeningHoursPeriod, moment: number) =>
  period.OpeningHoursValidFrom <= moment && moment <= period.OpeningHoursValidTo;

const endOfDay = (daysAhead: number) => {
  const midnight = (Math.floor(getParkNow() / DAY) + daysAhead + 1) * DAY;
  return Number(utcAsDanishTime(new Date(midnight))) - 1;
};

/** The opening hours of the next seven days, starting today; empty out of season. */
export function getWeek(periods: readonly OpeningHoursPeriod[]): WeekDay[] {
  const period = periods.find((one) => isValidAt(one, Date.now()));
  if (!period) return [];
  const today = new Date(getParkNow()).getUTCDay();
  return period.OpeningHourList.map(({ WeekDay, Time, Label }) => {
    const daysAhead = (WeekDay - today + 7) % 7;
    const time = isValidAt(period, endOfDay(daysAhead)) ? Time : undefined;
    return { label: Label, time, daysAhead, isToday: daysAhead === 0 };
  }).sort((a, b) => a.daysAhead - b.daysAhead);
}
