import { dateAdd } from '@/core/time/dates';

import type { EventPlace, EventRecord, ShowTime } from './assembleEvents';

/** One event on one day, with its shows of that day, the earliest first. */
type EventDayGroup = { event: EventRecord; showTimes: ShowTime[] };

export const byStart = (a: ShowTime | undefined, b: ShowTime | undefined) =>
  (a?.startTime ?? 0) - (b?.startTime ?? 0);

/** What is on between two moments, day by day, in the order of the first shows. */
function getCollapsedEvents(events: readonly EventRecord[], from: number, to: number) {
  const groups = new Map<string, EventDayGroup>();
  for (const event of events) {
    for (const showTime of event.showTimes) {
      if (showTime.startTime >= to || showTime.endTime < from) continue;
      const key = `${showTime.showDay}_${event.key}`;
      const group = groups.get(key);
      if (group) group.showTimes.push(showTime);
      else groups.set(key, { event, showTimes: [showTime] });
    }
  }
  const sorted = [...groups.values()];
  for (const { showTimes } of sorted) showTimes.sort(byStart);
  return sorted.sort((a, b) => byStart(a.showTimes[0], b.showTimes[0]));
}

const toEventListEvent = ({ event, showTimes }: EventDayGroup) => ({
  id: event.id,
  key: event.key,
  title: event.title,
  introductionImage: event.introductionImage || event.media.find(({ url }) => url)?.url,
  keywords: event.keywords,
  isOutsideOfVelora: event.isOutsideOfVelora,
  /** The first one alone. */
  places: event.places.slice(0, 1),
  showTimes,
});

/** One event on one day, as lists show it. */
export type EventListEvent = ReturnType<typeof toEventListEvent>;

/** The whole programme, an event once for each of its days. */
export const getAllEventsCollapsed = (events: readonly EventRecord[]): EventListEvent[] =>
  getCollapsedEvents(
    events,
    dateAdd(Date.now(), 'year', -1).getTime(),
    dateAdd(Date.now(), 'year', 5).getTime(),
  ).map(toEventListEvent);

/** Every place at which something is on, once. */
export function getUniqueEventLocations(events: readonly EventRecord[]): EventPlace[] {
  const places = new Map<string, EventPlace>();
  for (const place of events.flatMap((event) => event.places)) {
    if (!places.has(place.locationId)) places.set(place.locationId, place);
  }
  return [...places.values()];
}
