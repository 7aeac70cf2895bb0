import { useAppSelector } from '@/core/store/hooks';
import { getMinDate, startOfDay, startOfDayAhead, startOfNextDay } from '@/core/time/dates';
import { useMinute } from '@/core/time/useMinute';

import { openingHoursSelector } from './openingHoursSlice';

/**
 * The park's opening hours today, and when it next opens after today; nothing out of season. The
 * selector must not read the clock: after midnight it would still return yesterday's result.
 */
export function useOpeningHours() {
  const entries = useAppSelector(openingHoursSelector.entries);
  const now = useMinute();
  const today = startOfDay(now).getTime();
  const tomorrow = startOfNextDay(now).getTime();
  return {
    // If the list has several entries for today, the last one is used.
    today: entries.findLast(({ date = 0 }) => date >= today && date < tomorrow),
    nextDay: getMinDate(entries.map(({ date = 0 }) => (date >= tomorrow ? date : null))),
    /**
     * Whether the park is closed on a day, such as 1 for tomorrow. After the last day that the server
     * has sent, this is not known.
     */
    isClosed: (daysAhead: number) => {
      const from = startOfDayAhead(daysAhead).getTime();
      const until = startOfDayAhead(daysAhead + 1).getTime();
      const isKnown = entries.some(({ date = 0 }) => date >= until);
      return isKnown && !entries.some(({ date = 0 }) => date >= from && date < until);
    },
  };
}
