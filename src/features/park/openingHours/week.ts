import type { OpeningHoursPeriod } from './assembleOpeningHoursPeriods';
import { getParkNow, getValidPeriods, type CurrentDay } from './openingHours';

type WeekDay = {
  label: string;
  /** Such as "10.00-22.30", with a line for each opening if there are several. Empty if closed. */
  time: string;
  isToday: boolean;
};

const oneWeek = [0, 1, 2, 3, 4, 5, 6];

/**
 * The opening hours of seven days, starting with the current one; empty out of season.
 * `whileParkIsOpen` shortens the hours of a day, such as 1 for tomorrow.
 */
export function getWeek(
  periods: readonly OpeningHoursPeriod[],
  whileParkIsOpen: (time: string, daysAhead: number) => string,
  currentDay: CurrentDay,
): WeekDay[] {
  if (getValidPeriods(periods, currentDay).length === 0) return [];
  const today = new Date(getParkNow()).getUTCDay();
  return oneWeek.flatMap((count) => {
    const daysAhead = currentDay + count;
    const getHours = ({ OpeningHourList }: OpeningHoursPeriod) =>
      OpeningHourList.filter(({ WeekDay }) => WeekDay === (today + daysAhead + 7) % 7);
    const hours = getValidPeriods(periods, daysAhead)
      .map(getHours)
      .findLast(({ length }) => length > 0);
    // Days after the last period are closed, but still have a name.
    const [named] = hours ?? periods.flatMap(getHours);
    if (!named) return [];
    const times = hours?.map(({ Time }) => whileParkIsOpen(Time.trim(), daysAhead)) ?? [];
    const time = times.filter(Boolean).join('\n');
    return { label: named.Label, time, isToday: count === 0 };
  });
}
