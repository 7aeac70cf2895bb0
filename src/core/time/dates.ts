import { DAY, SECOND } from './durations';
import { danishTimeAsUtc, utcAsDanishTime } from './parkTime';

type TimeUnit = 'year' | 'quarter' | 'month' | 'week' | 'day' | 'hour' | 'minute' | 'second';
export type TimePeriod = { type: TimeUnit; quantity: number };

/** A `Date` or epoch milliseconds. */
export type DateLike = Date | number;

/** The server writes a missing date as the first day of the year 1. */
const FIRST_REAL_DATE = Date.parse('0001-01-02T00:00:00Z');

/** Reads the server's "/Date(1766426400000)/". Text after the number is ignored. */
export function parseDate(text: unknown): Date | null {
  if (typeof text !== 'string') return null;
  const milliseconds = parseInt(text.replace('/Date(', ''), 10);
  return milliseconds >= FIRST_REAL_DATE ? new Date(milliseconds) : null;
}

/** Midnight in the park's time zone, whatever zone the phone is set to. */
function parkMidnight(date: DateLike, daysLater = 0): Date {
  const wall = danishTimeAsUtc(new Date(date)) ?? new Date(NaN);
  const midnight = new Date(
    Date.UTC(wall.getUTCFullYear(), wall.getUTCMonth(), wall.getUTCDate() + daysLater),
  );
  return utcAsDanishTime(midnight) ?? midnight;
}

export const startOfDay = (date: DateLike) => parkMidnight(date);
export const startOfNextDay = (date: DateLike) => parkMidnight(date, 1);
/** The start of a day counted from today: 1 is tomorrow. */
export const startOfDayAhead = (days: number) => parkMidnight(Date.now(), days);

export const isToday = (date: DateLike | null | undefined): boolean =>
  date != null && startOfDay(date).getTime() === startOfDay(Date.now()).getTime();

export const isPastDay = (date: DateLike | null | undefined): boolean =>
  date != null && startOfDay(date) < startOfDay(Date.now());

/** Whole days from the first date to the second. */
export const daysBetween = (from: DateLike, to: DateLike) =>
  Math.floor((Number(to) - Number(from)) / DAY);

const exactUnits: Partial<Record<string, number>> = {
  hour: 3600 * SECOND,
  minute: 60 * SECOND,
  second: SECOND,
};

const calendarUnits: Partial<Record<string, (date: Date, quantity: number) => void>> = {
  year: (date, quantity) => date.setFullYear(date.getFullYear() + quantity),
  quarter: (date, quantity) => date.setMonth(date.getMonth() + 3 * quantity),
  month: (date, quantity) => date.setMonth(date.getMonth() + quantity),
  week: (date, quantity) => date.setDate(date.getDate() + 7 * quantity),
  day: (date, quantity) => date.setDate(date.getDate() + quantity),
};

/**
 * Adds a number of units to a date. Days and longer units keep the time of day on the phone's clock.
 * Without a date it starts from 1 January 1970.
 */
export function dateAdd(date: DateLike | string | null, unit: TimeUnit, quantity: number): Date;
export function dateAdd(
  date: DateLike | string | null,
  unit: string,
  quantity: number,
): Date | null;
export function dateAdd(date: DateLike | string | null, unit: string, quantity: number) {
  const result = new Date(date ?? 0);
  const name = unit.toLowerCase();
  const exact = exactUnits[name];
  if (exact) return new Date(result.getTime() + quantity * exact);
  const move = calendarUnits[name];
  if (!move) return null;
  move(result, quantity);
  return result;
}

/**
 * Whether this number of units has passed since the date. A date in the future counts as none: the
 * phone's clock was wrong when it was stored.
 */
export const isTimeSinceTypeQuantity = (date: DateLike | null, unit: TimeUnit, quantity: number) =>
  Number(date) > Date.now() || dateAdd(date, unit, quantity).getTime() <= Date.now();

export const isTimeSince = ({ type, quantity }: TimePeriod, date: DateLike | null) =>
  isTimeSinceTypeQuantity(date, type, quantity);

/** The earliest date. Missing values are ignored. */
export function getMinDate<Value extends DateLike>(list: (Value | null | undefined)[]) {
  const known = list.filter((value) => value != null);
  return known.reduce<Value | null>(
    (least, value) => (least === null || value < least ? value : least),
    null,
  );
}
