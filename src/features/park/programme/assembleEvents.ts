import { daysBetween, parseDate, startOfDay, startOfNextDay } from '@/core/time/dates';
import { DAY, HOUR } from '@/core/time/durations';
import { danishTimeAsUtc, utcAsDanishTime } from '@/core/time/parkTime';
import {
  assembleData,
  getNextId,
  pageDetailFields,
  pageFields,
  type PageOf,
} from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';
import {
  date,
  flag,
  group,
  list,
  number,
  price,
  recordOf,
  text,
  toText,
} from '@/server/records/readers';

import type { EventPlaceWire, EventWire, ShowTimeWire } from './eventWire';

/** One show of an event on one day. Times are epoch milliseconds. */
export type ShowTime = {
  /** Does not change as long as the server sends the same times. */
  id: number;
  comment?: string;
  startTime: number;
  endTime: number;
  /** The `key` of the event. */
  parentKey: number;
  /** Midnight at the start of the show's day, in the park's time zone. */
  showDay: number;
};

const dayStartByHour = new Map<number, number>();

/**
 * Caches the day for each hour, because calculating it is slow. Midnight is always at a full hour.
 */
function getDayStart(time: number): number {
  const hour = Math.floor(time / HOUR);
  const day = dayStartByHour.get(hour) ?? startOfDay(time).getTime();
  dayStartByHour.set(hour, day);
  return day;
}

const toWallTime = (time: number) => Number(danishTimeAsUtc(new Date(time)));

/** The same time of day in the park, `count` days later. */
const daysLater = (time: number, count: number) =>
  Number(utcAsDanishTime(new Date(toWallTime(time) + count * DAY)));

/** Whole days on the park's clock, also when summer time ends and a day has 25 hours. */
const countDays = (from: number, to: number) => daysBetween(toWallTime(from), toWallTime(to));

/** Long enough, because the app loads the programme again at every start. */
const DAYS_AHEAD = 100;

/**
 * Splits a show of 24 hours or more into one for each day. A shorter one may continue after
 * midnight. Days that are over or far ahead are left out: a show without an end is sent as one that
 * ends in the year 9999.
 */
function splitIntoDays(start: number, end: number) {
  const last = countDays(start, end);
  const today = Math.max(countDays(start, Date.now()), 0);
  const first = Math.max(Math.min(today - 1, last), 0);
  const length = Math.min(last, today + DAYS_AHEAD) - first + 1;
  return Array.from({ length }, (_, index) => {
    const day = first + index;
    const startTime = day === 0 ? start : daysLater(start, day);
    return { startTime, endTime: day === last ? end : startOfNextDay(startTime).getTime() };
  });
}

/**
 * The park's editors may leave out the end of a show, or enter one after midnight with the date of
 * the first day.
 */
function getEnd(start: number, end = start) {
  if (end > start) return end;
  const nextDay = daysLater(end, 1);
  return end < start && nextDay > start ? nextDay : start + HOUR;
}

function assembleShowTimes(
  shows: readonly (ShowTimeWire | null)[],
  parentKey: number,
  known: readonly ShowTime[],
) {
  const ids = new Map(known.map(({ id, startTime, endTime }) => [`${startTime} ${endTime}`, id]));
  return shows.flatMap((show): ShowTime[] => {
    const start = parseDate(show?.EventTimeStart);
    if (!start) return [];
    const end = getEnd(start.getTime(), parseDate(show?.EventTimeEnd)?.getTime());
    return splitIntoDays(start.getTime(), end).map(({ startTime, endTime }) => ({
      id: ids.get(`${startTime} ${endTime}`) ?? getNextId(),
      comment: toText(show?.EventComment),
      startTime,
      endTime,
      parentKey,
      showDay: getDayStart(startTime),
    }));
  });
}

const readPlace = recordOf<EventPlaceWire>()({
  locationId: text('Id', ''),
  isOutsideOfVelora: flag('IsOutsideOfVelora', false),
  locationName: text('Name', ''),
  locationLatitude: number('LocationLatitude', 0),
  locationLongitude: number('LocationLongitude', 0),
});

export type EventPlace = ReturnType<typeof readPlace>;

const readDetails = recordOf<EventWire>()({
  ...pageDetailFields,
  programme: text('Programme'),
  actors: text('Actors'),
  eventUrl: text('EventUrl'),
  eventImportant: text('EventImportant'),
  eventPrice1Title: text('EventPrice1Title'),
  eventPrice1Comment: text('EventPrice1Comment'),
  eventPrice1Url: text('EventPrice1Url'),
  eventPrice1Lowest: price('EventPrice1Lowest', 0),
  eventPrice1Highest: price('EventPrice1Highest', 0),
  eventPeriodTextComment: text('EventPeriodTextComment'),
});

export const readEvent = recordOf<EventWire>()({
  ...pageFields,
  details: group(readDetails),
  startTime: date('EventPeriodStartDate'),
  endTime: date('EventPeriodStopDate'),
  isEventConcept: flag('IsEventConcept'),
  places: list('Location', readPlace),
});

/** One event of the programme. */
export type EventRecord = PageOf<typeof readEvent> & { showTimes: ShowTime[] };

export const assembleEvents = (answer: ListWire<EventWire>, stored: EventRecord[]) =>
  assembleData<EventWire, EventRecord>(answer, stored, (known, wire) => {
    const key = known.key ?? getNextId();
    const showTimes = assembleShowTimes(wire.ShowTimes ?? [], key, known.showTimes ?? []);
    return { ...readEvent(wire), key, showTimes };
  });
