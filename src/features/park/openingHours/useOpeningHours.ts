import { useAppSelector } from '@/core/store/hooks';
import { getMinDate, startOfDayAhead } from '@/core/time/dates';
import { useMinute } from '@/core/time/useMinute';

import { endWithPark, hasHours, isVeloraOpenNow, type CurrentDay } from './openingHours';
import { openingHoursSelector } from './openingHoursSlice';

/**
 * The park's opening hours today, and when it next opens after today; nothing out of season. The
 * selector must not read the clock: after midnight it would still return yesterday's result.
 */
export function useOpeningHours() {
  const entries = useAppSelector(openingHoursSelector.entries);
  useMinute();
  const openDays = entries.filter(hasHours);
  const getHours = (daysAhead: number) => {
    const from = startOfDayAhead(daysAhead).getTime();
    const until = startOfDayAhead(daysAhead + 1).getTime();
    // If the list has several entries for a day, the last one is used.
    return openDays.findLast(({ date }) => date >= from && date < until);
  };
  const day: CurrentDay = isVeloraOpenNow(getHours(-1)) ? -1 : 0;
  const tomorrow = startOfDayAhead(1).getTime();
  /** After the last day that the server has sent, it is not known whether the park is closed. */
  const isClosed = (daysAhead: number) => {
    const midnight = startOfDayAhead(daysAhead).getTime();
    return entries.some(({ date = 0 }) => date >= midnight) && !getHours(daysAhead);
  };
  return {
    day,
    today: getHours(day),
    nextDay: getMinDate(openDays.map(({ date }) => (date >= tomorrow ? date : null))),
    /** Whether the park is closed on a day, such as 1 for tomorrow. */
    isClosed,
    /** The hours of a ride on a day, such as "10.00-22.30", as far as the park is open. */
    whileParkIsOpen: (time: string, daysAhead: number) =>
      isClosed(daysAhead) ? '' : endWithPark(time, getHours(daysAhead)),
  };
}
