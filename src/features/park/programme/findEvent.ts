import type { EventRecord, ShowTime } from './assembleEvents';
import { byStart } from './groupEvents';

type Events = readonly EventRecord[];

/** The earliest show that has not ended. If all have ended, the first one. */
function nextShow({ showTimes }: EventRecord): ShowTime | undefined {
  const ahead = showTimes.filter(({ endTime }) => endTime >= Date.now());
  return ahead.sort(byStart)[0] ?? showTimes[0];
}

/** The first place of the event that the map of the park can show. */
export const findPlaceOnMap = ({ places }: Pick<EventRecord, 'places'>) =>
  places.find(
    ({ isOutsideOfVelora, locationLatitude, locationLongitude }) =>
      !isOutsideOfVelora && locationLatitude > 0 && locationLongitude > 0,
  );

/**
 * Finds an event by the id in a link: the event's id, its key on this phone, or the id of a show.
 */
export function getEventDataFromId(events: Events, id: string) {
  if (!id) return null;
  const number = parseInt(id, 10);
  for (const event of events) {
    if (event.id === id || event.key === number) return { event, showTimeId: nextShow(event)?.id };
    if (event.showTimes.some((show) => show.id === number)) return { event, showTimeId: number };
  }
  return null;
}
