import { parseDate } from './dates';
import { isValidDate } from './parkTime';

/** A day without a time or time zone, such as a birthday. Months are 1 to 12. */
export type DateObjectWithoutTime = { year: number; month: number; date: number };

/** A day as the server sends it. */
type ServerDay = { Year?: number; Month?: number; Day?: number };

/** A number is a time in epoch milliseconds. */
type DayLike = DateObjectWithoutTime | ServerDay | Date | string | number | null | undefined;

const HOURS_11 = 11 * 3_600_000;

/** Adds 11 hours to a midnight, so that it is the same day in UTC and in the park's time zone. */
const safeguardDate = (date: Date) => new Date(date.getTime() + HOURS_11);

export function createDateObjectWithoutTime(
  year?: number | null,
  month?: number | null,
  date?: number | null,
): DateObjectWithoutTime | null {
  if (!year && !month && !date) return null;
  if (year != null && year < 10) return null;
  return { year: year ?? 1900, month: month ?? 0, date: date ?? 1 };
}

/** Converts any form of a day. A `Date` becomes its day in UTC, or with `useLocal` on the phone. */
export function ensureIsDateObjectWithoutTime(
  value: DayLike,
  useLocal = false,
): DateObjectWithoutTime | null {
  if (!value) return null;
  const moment = typeof value === 'object' ? value : parseDate(String(value));
  if (moment instanceof Date) {
    if (!isValidDate(moment)) return null;
    const safe = safeguardDate(moment);
    return useLocal
      ? createDateObjectWithoutTime(safe.getFullYear(), safe.getMonth() + 1, safe.getDate())
      : createDateObjectWithoutTime(
          safe.getUTCFullYear(),
          safe.getUTCMonth() + 1,
          safe.getUTCDate(),
        );
  }
  if (!moment) return null;
  if ('Year' in moment && moment.Year) {
    return createDateObjectWithoutTime(moment.Year, moment.Month, moment.Day);
  }
  return 'year' in moment && moment.year ? moment : null;
}

/** The day of today's date, that many years ago. */
export function getDayYearsAgo(years: number): DateObjectWithoutTime {
  const now = new Date();
  return { year: now.getFullYear() - years, month: now.getMonth() + 1, date: now.getDate() };
}

/** Midnight UTC of the day, as the server expects birthdays and chosen days. */
export function getUTCDateFromDateObjectWithoutTime(value: DayLike): Date | null {
  const day = ensureIsDateObjectWithoutTime(value);
  return day && new Date(Date.UTC(day.year, day.month - 1, day.date));
}

/** The day at 11:00 in the phone's time zone, as the first value of a date picker. */
export function getSafeLocalDateFromDateObjectWithoutTime(value: DayLike): Date | null {
  const day = ensureIsDateObjectWithoutTime(value);
  return day && safeguardDate(new Date(day.year, day.month - 1, day.date));
}
