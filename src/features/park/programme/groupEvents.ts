import { isTranslated } from '@/features/park/places/sortPlaces';

import type { EventPlace, EventRecord, ShowTime } from './assembleEvents';

/** One event on one day with its shows of that day, earliest first. */
type EventDayGroup = { event: EventRecord; showTimes: ShowTime[] };

export const byStart = (a: ShowTime | undefined, b: ShowTime | undefined) =>
  (a?.startTime ?? 0) - (b?.startTime ?? 0);

/** The events, grouped by day and sorted by their first shows. */
function getCollapsedEvents(events: readonly EventRecord[]) {
  const groups = new Map<string, EventDayGroup>();
  for (const event of events) {
    for (const showTime of event.showTimes) {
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
  title: event.title || event.pageTitle,
  introductionImage: event.introductionImage || event.media.find(({ url }) => url)?.url,
  keywords: event.keywords,
  isOutsideOfVelora: event.isOutsideOfVelora,
  /** Only the first place. */
  places: event.places.slice(0, 1),
  showTimes,
});

/** One event on one day, for lists. */
export type EventListEvent = ReturnType<typeof toEventListEvent>;

/** The whole programme, with one entry for each day of an event. */
export const getAllEventsCollapsed = (events: readonly EventRecord[]): EventListEvent[] =>
  getCollapsedEvents(events).map(toEventListEvent).filter(isTranslated);

/** All places with events, without duplicates. */
export function getUniqueEventLocations(events: readonly EventRecord[]): EventPlace[] {
  const places = new Map<string, EventPlace>();
  for (const place of events.flatMap((event) => event.places)) {
    if (!places.has(place.locationId)) places.set(place.locationId, place);
  }
  return [...places.values()];
}
