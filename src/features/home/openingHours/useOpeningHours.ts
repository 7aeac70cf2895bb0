import { useAppSelector } from '@/core/store/hooks';
import { getMinDate, startOfDay, startOfNextDay } from '@/core/time/dates';
import { useMinute } from '@/features/home/programme/useMinute';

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
  };
}
