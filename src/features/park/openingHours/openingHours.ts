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

type ParkHours = OpeningHoursEntry | undefined;
type Hours = OpeningHoursPeriod['OpeningHourList'][number];

/** By default, visitors can join the queue until 15 minutes before a ride closes. */
const DEFAULT_MINUTES_BEFORE_CLOSE = 15;
const DAYS_PER_WEEK = 7;

const TIMES_PATTERN = /^(\d\d)\.(\d\d)-(\d\d)\.(\d\d)$/;

const TODAY = 0;
const YESTERDAY = -1;
type Day = typeof TODAY | typeof YESTERDAY;

/** The time now, in the form of an `OpeningInterval`. */
export const getParkNow = () => Number(danishTimeAsUtc(new Date()));

/** Includes both ends. */
const isWithin = (moment: number, { from, until }: OpeningInterval) =>
  from <= moment && moment <= until;

const getTime = (day: Day, hours: number, minutes: number) =>
  (Math.floor(getParkNow() / DAY) + day) * DAY + hours * HOUR + minutes * MINUTE;

/** A closing time earlier than the opening time means after midnight; "24" is midnight. */
function toInterval(
  day: Day,
  [fromHour, fromMinute, untilHour, untilMinute]: number[],
): OpeningInterval {
  const from = getTime(day, (fromHour ?? NaN) % 24, fromMinute ?? 0);
  const until = getTime(day, untilHour ?? NaN, untilMinute ?? 0);
  return { from, until: until < from ? until + DAY : until };
}

function getHoursOn(day: Day, { WeekDay, Time }: Hours): OpeningInterval | undefined {
  const times = TIMES_PATTERN.exec(Time);
  const weekDay = (new Date(getParkNow()).getUTCDay() + day + DAYS_PER_WEEK) % DAYS_PER_WEEK;
  return times && WeekDay === weekDay ? toInterval(day, times.slice(1).map(Number)) : undefined;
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
const getIntervals = (periods: readonly OpeningHoursPeriod[], days: readonly Day[]) =>
  periods.flatMap(({ OpeningHourList }) =>
    OpeningHourList.flatMap((hours) => days.flatMap((day) => getHoursOn(day, hours) ?? [])),
  );

/**
 * The opening hours that apply now, or else the next ones today, or else the last ones. Undefined if
 * the place has none for today.
 */
export function getHoursToday(periods: readonly OpeningHoursPeriod[] = []) {
  const now = getParkNow();
  const today = getValidPeriods(periods, TODAY)
    .map((period) => getIntervals([period], [TODAY]))
    .findLast(({ length }) => length > 0);
  const later = today?.filter(({ from }) => from > now).sort((a, b) => a.from - b.from);
  return today?.findLast((hours) => isWithin(now, hours)) ?? later?.[0] ?? today?.at(-1);
}

const getParkHours = ({ fromHour, fromMinute, untilHour, untilMinute }: OpeningHoursEntry) =>
  toInterval(
    TODAY,
    [fromHour, fromMinute, untilHour, untilMinute].map((part) => Number(part ?? 0)),
  );

/** `parkHours` are today's; without them the park counts as closed. */
export const isVeloraOpenNow = (parkHours: ParkHours): boolean =>
  parkHours ? isWithin(getParkNow(), getParkHours(parkHours)) : false;

type WithHours = {
  OpeningHoursPeriods?: readonly OpeningHoursPeriod[];
  BookMinutesBeforeClose?: number | null;
};

/** Whether a visitor can still queue for the ride. A ride without its own hours uses the park's. */
export function isRideOpen(ride: WithHours, parkHours: ParkHours): boolean {
  if (!parkHours) return false;
  const now = getParkNow();
  const periods = getValidPeriods(ride.OpeningHoursPeriods ?? [], TODAY);
  const hours = periods.length
    ? getIntervals(periods, [YESTERDAY, TODAY])
    : [getParkHours(parkHours)];
  const current = hours.findLast((interval) => isWithin(now, interval));
  if (!current) return false;
  const margin = (ride.BookMinutesBeforeClose ?? DEFAULT_MINUTES_BEFORE_CLOSE) * MINUTE;
  return now <= current.until - margin;
}
