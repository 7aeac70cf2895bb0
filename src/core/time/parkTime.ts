export const PARK_ZONE = 'Europe/Copenhagen';

const MINUTE = 60_000;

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

/** A date whose UTC fields show what the clocks of the zone show at the given instant. */
export function wallTime(date: Date, zone: string): Date {
  const parts = formatter(zone).formatToParts(date);
  const read = (type: Intl.DateTimeFormatPartTypes) =>
    Number(parts.find((part) => part.type === type)?.value);
  return new Date(
    Date.UTC(
      read('year'),
      read('month') - 1,
      read('day'),
      read('hour'),
      read('minute'),
      read('second'),
      date.getMilliseconds(),
    ),
  );
}

/** The park's distance from UTC at an instant, in minutes: 60 in winter, 120 in summer. */
const danishOffset = (date: Date) =>
  (wallTime(date, PARK_ZONE).getTime() - date.getTime()) / MINUTE;

const moved = (date: Date, minutes: number) => new Date(date.getTime() + minutes * MINUTE);

/** The UTC fields of the result show the park's clock at the given instant. */
export const danishTimeAsUtc = (date: Date) =>
  isValidDate(date) ? moved(date, danishOffset(date)) : null;

/** Reads the UTC fields of a date as the park's clock and gives the instant they stand for. */
export const utcAsDanishTime = (date: Date) =>
  isValidDate(date) ? moved(date, -danishOffset(date)) : null;

/** The same two moves with the phone's own clock. */
export const localTimeAsUtc = (date: Date) =>
  isValidDate(date) ? moved(date, -date.getTimezoneOffset()) : null;

export const utcAsLocalTime = (date: Date) =>
  isValidDate(date) ? moved(date, date.getTimezoneOffset()) : null;
