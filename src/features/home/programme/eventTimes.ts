import { toPeriod, toShortDate } from '@/core/language/dateTexts';
import type { GetText } from '@/core/language/getText';
import { getMinDate, startOfDay, startOfNextDay } from '@/core/time/dates';
import type { EventRecord } from '@/features/park/programme/assembleEvents';

/** The server gives this year as the end of an event that goes on until further notice. */
const NO_END = Date.UTC(9999, 0);

/**
 * The shows of today until the last one has ended, which may be after midnight, then of the next day with
 * shows. `later` is when the first show after that day starts.
 */
export function findNextShows({ showTimes }: EventRecord) {
  const ahead = showTimes.filter((show) => show.endTime > Date.now());
  const nextDay =
    getMinDate(ahead.map(({ showDay }) => showDay)) ?? startOfDay(Date.now()).getTime();
  const later = ahead.filter(({ showDay }) => showDay > nextDay);
  return {
    shows: showTimes.filter(({ showDay }) => showDay === nextDay),
    later: getMinDate(later.map(({ startTime }) => startTime)),
  };
}

/**
 * "5. jun. - 30. sep. 2027", starting today or when the event starts. Undefined if the event ends
 * today or has ended.
 */
export function findPeriod({ startTime = 0, endTime = 0 }: EventRecord, getText: GetText) {
  const first = Math.max(startTime, Date.now());
  if (endTime >= NO_END) {
    if (first > startTime) return undefined;
    return { first, text: getText('EVENT_FROM_FORMAT').replace('{$}', () => toShortDate(first)) };
  }
  // The end may be given as midnight at the start of the last day.
  if (first >= startOfNextDay(endTime).getTime()) return undefined;
  return { first, text: toPeriod(first, endTime), end: toShortDate(endTime) };
}

/** Whether the last day of the event has passed. */
export function isEventOver({ endTime = 0, showTimes }: EventRecord) {
  const last = Math.max(endTime, ...showTimes.map((show) => show.startTime));
  return last > 0 && startOfNextDay(last).getTime() <= Date.now();
}
