import { HOUR, MINUTE } from './durations';

export const PARK_ZONE = 'Europe/Copenhagen';

const formatters = new Map<string, Intl.DateTimeFormat>();

function formatter(zone: string) {
  const known = formatters.get(zone);
  if (known) return known;
  const created = new Intl.DateTimeFormat('en-GB', {
    timeZone: zone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  formatters.set(zone, created);
  return created;
}

export const isValidDate = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime());

/**
 * A date whose UTC fields are the local time in the zone. It parses the formatted text
 * ("01/07/2026, 14:05:09"), because `formatToParts` does not work on iPhones. Some phones write
 * midnight as 24, and phones set to a 12-hour clock may write "2:05:09 pm".
 */
export function wallTime(date: Date, zone: string): Date {
  const text = formatter(zone).format(date);
  const [day = NaN, month = NaN, year = NaN, hour = NaN, minute = NaN, second = NaN] = (
    text.match(/\d+/g) ?? []
  ).map(Number);
  const half = /([ap])\.?m/i.exec(text)?.[1]?.toLowerCase();
  const hours = half ? (hour % 12) + (half === 'p' ? 12 : 0) : hour % 24;
  return new Date(Date.UTC(year, month - 1, day, hours, minute, second, date.getMilliseconds()));
}

const offsets = new Map<number, number>();

/** Asks only once for each time, because formatting a date is slow, most of all on Android. */
function offsetAt(time: number): number {
  const offset =
    offsets.get(time) ?? (wallTime(new Date(time), PARK_ZONE).getTime() - time) / MINUTE;
  offsets.set(time, offset);
  return offset;
}

/**
 * The park's offset from UTC in minutes: 60 in winter, 120 in summer. If it is the same at both ends of a
 * period of 512 hours (3 weeks), it is the same in between. Otherwise summer time begins or ends there, at
 * a full hour, which is found by halving the period.
 */
function danishOffset(date: Date, hours = 512): number {
  const periods = date.getTime() / (hours * HOUR);
  const [start, end] = [Math.floor(periods), Math.ceil(periods)];
  const offset = offsetAt(start * hours * HOUR);
  if (hours === 1 || offset === offsetAt(end * hours * HOUR)) return offset;
  return danishOffset(date, hours / 2);
}

const moved = (date: Date, minutes: number) => new Date(date.getTime() + minutes * MINUTE);

/** A date whose UTC fields are the local time in the park. */
export const danishTimeAsUtc = (date: Date) =>
  isValidDate(date) ? moved(date, danishOffset(date)) : null;

/** The reverse: takes the UTC fields of a date as local time in the park and returns the real time. */
export function utcAsDanishTime(date: Date) {
  if (!isValidDate(date)) return null;
  // This offset is that of an hour or two later. The clock may change in between.
  const guess = moved(date, -danishOffset(date));
  return moved(date, -danishOffset(guess));
}
