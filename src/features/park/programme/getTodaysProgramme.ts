import { startOfDay, startOfNextDay } from '@/core/time/dates';

import type { ShowTime } from './assembleEvents';
import { byStart, type EventListEvent } from './groupEvents';

/** Today's events with the shows that have not ended, sorted by their next show. */
export function getTodaysProgramme(programme: readonly EventListEvent[], now: number) {
  const today = startOfDay(now).getTime();
  const tomorrow = startOfNextDay(now).getTime();
  const isAhead = ({ startTime, endTime }: ShowTime) =>
    startTime > today && startTime < tomorrow && endTime > now;
  return programme
    .filter(({ showTimes }) => showTimes.some(isAhead))
    .map((event) => ({ ...event, showTimes: event.showTimes.filter(isAhead) }))
    .sort((a, b) => byStart(a.showTimes[0], b.showTimes[0]));
}
