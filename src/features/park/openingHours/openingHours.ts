import { startOfDayAhead } from '@/core/time/dates';
import { DAY, HOUR, MINUTE } from '@/core/time/durations';
import { danishTimeAsUtc } from '@/core/time/parkTime';

import type { OpeningHoursEntry } from './assembleOpeningHours';
import type { OpeningHoursPeriod } from './assembleOpeningHoursPeriods';

/**
 * Opening and closing time on the park's clock, whatever time zone the phone is set to: milliseconds
 * whose UTC fields are the date and time in the park.
 */
export type OpeningInterval = { from: number; until: number };

type Hours = OpeningHoursPeriod['OpeningHourList'][number];

/** By default, visitors can join the queue until 15 minutes before a ride closes. */
const DEFAULT_MINUTES_BEFORE_CLOSE = 15;

const TIMES_PATTERN = /^(\d\d)\.(\d\d)-(\d\d)\.(\d\d)$/;

/**
 * The day whose hours apply now, counted from today: yesterday's apply until the park closes, which
 * can be after midnight.
 */
export type CurrentDay = 0 | -1;

/** The time now, in the form of an `OpeningInterval`. */
export const getParkNow = () => Number(danishTimeAsUtc(new Date()));

/** Includes both ends. */
const isWithin = (moment: number, { from, until }: OpeningInterval) =>
  from <= moment && moment <= until;

const startOfParkDay = (time: number) => Math.floor(time / DAY) * DAY;

/** A closing time earlier than the opening time means after midnight; "24" is midnight. */
function toInterval(
  midnight: number,
  [fromHour = NaN, fromMinute = 0, untilHour = NaN, untilMinute = 0]: (number | undefined)[],
): OpeningInterval {
  const from = midnight + (fromHour % 24) * HOUR + fromMinute * MINUTE;
  const until = midnight + untilHour * HOUR + untilMinute * MINUTE;
  return { from, until: until < from ? until + DAY : until };
}

function getHoursOn(day: CurrentDay, { WeekDay, Time }: Hours): OpeningInterval | undefined {
  const times = TIMES_PATTERN.exec(Time);
  const midnight = startOfParkDay(getParkNow()) + day * DAY;
  return times && WeekDay === new Date(midnight).getUTCDay()
    ? toInterval(midnight, times.slice(1).map(Number))
    : undefined;
}

/** The periods that are valid on a day, such as 1 for tomorrow. */
export const getValidPeriods = (periods: readonly OpeningHoursPeriod[], daysAhead: number) => {
  const endOfDay = startOfDayAhead(daysAhead + 1).getTime() - 1;
  return periods.filter(
    ({ OpeningHoursValidFrom: from, OpeningHoursValidTo: to }) =>
      from <= endOfDay && endOfDay <= to,
  );
};

/** In the order of the list. If hours overlap, the last ones apply. */
const getIntervals = (periods: readonly OpeningHoursPeriod[], day: CurrentDay) =>
  periods.flatMap(({ OpeningHourList }) =>
    OpeningHourList.flatMap((hours) => getHoursOn(day, hours) ?? []),
  );

/**
 * The opening hours of a place that apply now, or else the next ones on the current day, or else the
 * last ones. Undefined if the place has none on that day.
 */
export function getCurrentHours(periods: readonly OpeningHoursPeriod[] = [], day: CurrentDay) {
  const now = getParkNow();
  const getHours = (on: CurrentDay) =>
    getValidPeriods(periods, on)
      .map((period) => getIntervals([period], on))
      .findLast(({ length }) => length > 0) ?? [];
  const hours = getHours(day);
  const later = hours.filter(({ from }) => from > now).sort((a, b) => a.from - b.from);
  return (
    // A place outside the park can close later than the park.
    [...getHours(-1), ...hours].findLast((interval) => isWithin(now, interval)) ??
    later[0] ??
    hours.at(-1)
  );
}

const toParkHours = (midnight: number, hours: OpeningHoursEntry) =>
  toInterval(midnight, [hours.fromHour, hours.fromMinute, hours.untilHour, hours.untilMinute]);

/** False if the park's editors have cleared the hours, or set all to 0, because the park is closed. */
export function hasHours(entry: OpeningHoursEntry): entry is Required<OpeningHoursEntry> {
  const { from, until } = toParkHours(0, entry);
  return from < until;
}

/** The park's hours on the day of the entry. */
export function getParkHours(entry: OpeningHoursEntry) {
  const opening = Number(danishTimeAsUtc(new Date(entry.date ?? NaN)));
  return toParkHours(startOfParkDay(opening), entry);
}

/** The park's hours on the day of the entry, if it is open now. */
function getParkHoursNow(entry: OpeningHoursEntry | undefined) {
  const hours = entry && getParkHours(entry);
  return hours && isWithin(getParkNow(), hours) ? hours : undefined;
}

const toClock = (time: number) => new Date(time).toISOString().slice(11, 16).replace(':', '.');

/**
 * The hours of a ride, such as "10.00-22.30", on the day of the park's hours. They end with the park's,
 * for example when a storm is coming: "10.00-14.00". Empty if the park closes before the ride opens.
 */
export function endWithPark(time: string, parkHours: OpeningHoursEntry | undefined): string {
  const times = TIMES_PATTERN.exec(time);
  if (!times || !parkHours) return time;
  const ride = toInterval(0, times.slice(1).map(Number));
  const { until } = toParkHours(0, parkHours);
  if (ride.until <= until) return time;
  return ride.from < until ? `${toClock(ride.from)}-${toClock(until)}` : '';
}

/** `parkHours` are those of the current day; without them the park counts as closed. */
export const isVeloraOpenNow = (parkHours: OpeningHoursEntry | undefined) =>
  getParkHoursNow(parkHours) !== undefined;

type WithHours = {
  OpeningHoursPeriods?: readonly OpeningHoursPeriod[];
  BookMinutesBeforeClose?: number | null;
};

/**
 * Whether a visitor can still queue for the ride. A ride without its own hours uses the park's; the
 * others close with the park, too, for example when a storm is coming.
 */
export function isRideOpen(ride: WithHours, parkHours: OpeningHoursEntry | undefined): boolean {
  const park = getParkHoursNow(parkHours);
  if (!park) return false;
  const now = getParkNow();
  const day = park.from < startOfParkDay(now) ? -1 : 0;
  const periods = getValidPeriods(ride.OpeningHoursPeriods ?? [], day);
  const hours = periods.length ? getIntervals(periods, day) : [park];
  const current = hours.findLast((interval) => isWithin(now, interval));
  if (!current) return false;
  const margin = (ride.BookMinutesBeforeClose ?? DEFAULT_MINUTES_BEFORE_CLOSE) * MINUTE;
  return now <= Math.min(current.until, park.until) - margin;
}
