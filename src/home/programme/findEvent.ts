import { dateAdd } from '../../core/time/dates';

import type { EventRecord, ShowTime } from './assembleEvents';
import { byStart } from './groupEvents';

type Events = readonly EventRecord[];

/** The earliest show that has not ended; when all have, the first. */
function nextShow({ showTimes }: EventRecord): ShowTime | undefined {
  const ahead = showTimes.filter(({ endTime }) => endTime >= Date.now());
  return ahead.sort(byStart)[0] ?? showTimes[0];
}

/** The event that a link names: by its id, its key on this phone, or the id of one of its shows. */
export function getEventDataFromId(events: Events, id: string) {
  if (!id) return null;
  const number = parseInt(id, 10);
  for (const event of events) {
    if (event.id === id || event.key === number) return { event, showTimeId: nextShow(event)?.id };
    if (event.showTimes.some((show) => show.id === number)) return { event, showTimeId: number };
  }
  return null;
}

export const extractShowTimes = (events: Events): ShowTime[] =>
  events.flatMap(({ showTimes }) => showTimes);

const hasShow = (id: number) => (event: EventRecord) =>
  event.showTimes.some((show) => show.id === id);

/** The event of a show with that show alone, or with all of the same day. */
export function getEventWithShowTime(events: Events, showTimeId: number, wholeDay = false) {
  const event = events.find(hasShow(showTimeId));
  const shown = event?.showTimes.find(({ id }) => id === showTimeId);
  if (!event || !shown) return null;
  const showTimes = wholeDay
    ? event.showTimes.filter(({ showDay }) => showDay === shown.showDay)
    : [shown];
  return { ...event, showTimes };
}

/** The shows of that day that begin late enough for a reminder so many minutes before. */
export function getShowTimesForEventWithMinAlarmMinutes(
  events: Events,
  id: string,
  minutes: number,
) {
  const found = getEventDataFromId(events, id);
  const shown = found?.event.showTimes.find((show) => show.id === found.showTimeId);
  const earliest = dateAdd(Date.now(), 'minute', minutes).getTime();
  return (found?.event.showTimes ?? []).filter(
    ({ showDay, startTime }) => showDay === shown?.showDay && startTime >= earliest,
  );
}
