import { daysBetween, parseDate, startOfDay, startOfNextDay } from '@/core/time/dates';
import { DAY, HOUR } from '@/core/time/durations';
import { danishTimeAsUtc, utcAsDanishTime } from '@/core/time/parkTime';
import {
  assembleData,
  assemblePage,
  assemblePageDetails,
  getNextId,
} from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { EventPlaceWire, EventWire, ShowTimeWire } from './eventWire';

/** One show of an event, on one day. Times are epoch milliseconds. */
export type ShowTime = {
  /** Stays the same for as long as the server sends the same times. */
  id: number;
  comment?: string;
  startTime: number;
  endTime: number;
  /** The key of its event. */
  parentKey: number;
  /** The midnight in the park before it starts. */
  showDay: number;
};

const days = new Map<number, number>();

/** Midnight falls on a full hour, so an hour has one day; the calendar itself is slow to ask. */
function dayOf(time: number): number {
  const hour = Math.floor(time / HOUR);
  const day = days.get(hour) ?? startOfDay(time).getTime();
  days.set(hour, day);
  return day;
}

/** The same time on the park's clock, so many days later. */
const daysLater = (time: number, count: number) => {
  const wall = danishTimeAsUtc(new Date(time));
  return Number(wall && utcAsDanishTime(new Date(wall.getTime() + count * DAY)));
};

/** A show of 24 hours or more is one on each of its days; a shorter one may run past midnight. */
function cutIntoDays(start: number, end: number) {
  const last = daysBetween(start, end);
  return Array.from({ length: last + 1 }, (_, day) => {
    const startTime = day === 0 ? start : daysLater(start, day);
    return { startTime, endTime: day === last ? end : startOfNextDay(startTime).getTime() };
  });
}

function assembleShowTimes(shows: ShowTimeWire[], parentKey: number, known: readonly ShowTime[]) {
  const ids = new Map(known.map(({ id, startTime, endTime }) => [`${startTime} ${endTime}`, id]));
  return shows.flatMap(({ EventTimeStart, EventTimeEnd, EventComment }): ShowTime[] => {
    const start = parseDate(EventTimeStart);
    const end = parseDate(EventTimeEnd);
    if (!start || !end) return [];
    return cutIntoDays(start.getTime(), end.getTime()).map(({ startTime, endTime }) => ({
      id: ids.get(`${startTime} ${endTime}`) ?? getNextId(),
      comment: EventComment,
      startTime,
      endTime,
      parentKey,
      showDay: dayOf(startTime),
    }));
  });
}

const toNumber = (text?: string) => parseFloat(text ?? '') || 0;

const assemblePlace = (wire: EventPlaceWire) => ({
  locationId: wire.Id,
  isOutsideOfVelora: Boolean(wire.IsOutsideOfVelora),
  locationName: wire.Name,
  locationLatitude: toNumber(wire.LocationLatitude),
  locationLongitude: toNumber(wire.LocationLongitude),
});

export type EventPlace = ReturnType<typeof assemblePlace>;

function assembleEvent(known: { key?: number; showTimes?: ShowTime[] }, wire: EventWire) {
  const page = assemblePage(known, wire);
  return {
    ...page,
    details: {
      ...assemblePageDetails(wire),
      programme: wire.Programme,
      actors: wire.Actors,
      eventUrl: wire.EventUrl,
      eventImportant: wire.EventImportant,
      eventPrice1Title: wire.EventPrice1Title,
      eventPrice1Comment: wire.EventPrice1Comment,
      eventPrice1Url: wire.EventPrice1Url,
      eventPrice1Lowest: toNumber(wire.EventPrice1Lowest),
      eventPrice1Highest: toNumber(wire.EventPrice1Highest),
      eventPeriodTextComment: wire.EventPeriodTextComment,
    },
    startTime: parseDate(wire.EventPeriodStartDate)?.getTime(),
    endTime: parseDate(wire.EventPeriodStopDate)?.getTime(),
    isEventConcept: wire.IsEventConcept,
    showTimes: assembleShowTimes(wire.ShowTimes ?? [], page.key, known.showTimes ?? []),
    places: (wire.Location ?? []).map(assemblePlace),
  };
}

/** One event of the programme. */
export type EventRecord = ReturnType<typeof assembleEvent>;

export const assembleEvents = (answer: ListWire<EventWire>, stored: EventRecord[]) =>
  assembleData(answer, stored, assembleEvent);
