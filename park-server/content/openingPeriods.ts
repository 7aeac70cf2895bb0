import { parkDay, parkTime, serverDate } from '../parkTime';

import type { Asked } from './dataLists';

const weekDays = {
  da: ['Søndag', 'Mandag', 'Tirsdag', 'Onsdag', 'Torsdag', 'Fredag', 'Lørdag'],
  en: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
};

export type Hours = {
  /** The same hours every day, such as "11.00-21.00". */
  hours: string;
  /** For restaurants that close between lunch and dinner. */
  dinnerHours?: string;
  /** The hours from three days ahead on. */
  nextHours?: string;
};

/** The opening hours from last month until next year. */
export function openingPeriods({ hours, dinnerHours, nextHours }: Hours, { language, now }: Asked) {
  const period = (times: string[], first: number, last: number) => {
    const from = serverDate(parkTime(parkDay(now, first), 12));
    const to = serverDate(parkTime(parkDay(now, last), 12));
    return {
      OpeningHourList: weekDays[language].flatMap((Label, WeekDay) =>
        times.map((Time) => ({ WeekDay, Time, Label })),
      ),
      OpeningHoursValidFrom: from,
      OpeningHoursValidTo: to,
      ShowOpeningHoursFrom: from,
      ShowOpeningHoursTo: to,
    };
  };
  const times = dinnerHours ? [hours, dinnerHours] : [hours];
  return nextHours
    ? [period(times, -30, 2), period([nextHours], 3, 300)]
    : [period(times, -30, 300)];
}
