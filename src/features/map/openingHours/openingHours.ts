import { MINUTE } from '@/core/time/durations';
import type { OpeningHoursEntry } from '@/features/home/openingHours/assembleOpeningHours';
import type { OpeningHoursPeriod } from '@/features/map/places/assembleOpeningHoursPeriods';

/** From opening to closing time, on the phone's own clock. */
export type OpeningInterval = { from: Date; until: Date };

type ParkHours = OpeningHoursEntry | undefined;
type Hours = OpeningHoursPeriod['OpeningHourList'][number];

/** Nobody is let into the queue so shortly before a ride closes. */
const USUAL_MARGIN = 15;
const WEEK = 7;

const TIMES = /^(\d\d)\.(\d\d)-(\d\d)\.(\d\d)$/;

const TODAY = 0;
const YESTERDAY = -1;
type Day = typeof TODAY | typeof YESTERDAY;

/** Both ends count. */
const isWithin = (moment: number, { from, until }: OpeningInterval) =>
  from.getTime() <= moment && moment <= until.getTime();

function dayAt(day: Day, hours: number, minutes: number) {
  const date = new Date();
  date.setDate(date.getDate() + day);
  date.setHours(hours, minutes, 0, 0);
  return date;
}

/** A place that closes at an earlier hour than it opens closes after midnight; "24" is midnight. */
function toInterval(
  day: Day,
  [fromHour, fromMinute, untilHour, untilMinute]: number[],
): OpeningInterval {
  const from = dayAt(day, (fromHour ?? NaN) % 24, fromMinute ?? 0);
  const until = dayAt(day, untilHour ?? NaN, untilMinute ?? 0);
  if (until < from) until.setDate(until.getDate() + 1);
  return { from, until };
}

function hoursOn(day: Day, { WeekDay, Time }: Hours): OpeningInterval | undefined {
  const times = TIMES.exec(Time);
  const weekDay = (new Date().getDay() + day + WEEK) % WEEK;
  return times && WeekDay === weekDay ? toInterval(day, times.slice(1).map(Number)) : undefined;
}

const getValidToday = (periods: readonly OpeningHoursPeriod[]) => {
  const endOfToday = new Date().setHours(23, 59, 59, 999);
  return periods.filter(
    ({ OpeningHoursValidFrom: from, OpeningHoursValidTo: to }) =>
      from <= endOfToday && endOfToday <= to,
  );
};

/** In the order of the list, in which the last one counts. */
const getIntervals = (periods: readonly OpeningHoursPeriod[], days: readonly Day[]) =>
  periods.flatMap(({ OpeningHourList }) =>
    OpeningHourList.flatMap((hours) => days.flatMap((day) => hoursOn(day, hours) ?? [])),
  );

/** When a place opens and closes today; nothing when it tells no hours for today. */
export const getHoursToday = (periods: readonly OpeningHoursPeriod[] = []) =>
  getIntervals(getValidToday(periods), [TODAY]).at(-1);

const getParkHours = ({ fromHour, fromMinute, untilHour, untilMinute }: OpeningHoursEntry) =>
  toInterval(
    TODAY,
    [fromHour, fromMinute, untilHour, untilMinute].map((part) => Number(part ?? 0)),
  );

/** `parkHours` are those of today; without any the park is closed. */
export const isVeloraOpenNow = (parkHours: ParkHours): boolean =>
  parkHours ? isWithin(Date.now(), getParkHours(parkHours)) : false;

type WithHours = {
  OpeningHoursPeriods?: readonly OpeningHoursPeriod[];
  BookMinutesBeforeClose?: number | null;
};

/** Whether a visitor can still queue for the ride. Without hours of its own it keeps the park's. */
export function isRideOpen(ride: WithHours, parkHours: ParkHours): boolean {
  if (!parkHours) return false;
  const now = Date.now();
  const periods = getValidToday(ride.OpeningHoursPeriods ?? []);
  const hours = periods.length
    ? getIntervals(periods, [YESTERDAY, TODAY])
    : [getParkHours(parkHours)];
  const current = hours.findLast((interval) => isWithin(now, interval));
  if (!current) return false;
  const margin = (ride.BookMinutesBeforeClose ?? USUAL_MARGIN) * MINUTE;
  return now <= current.until.getTime() - margin;
}
