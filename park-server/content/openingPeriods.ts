import { parkDay, parkTime, serverDate } from '../parkTime';

import type { Asked } from './dataLists';

const weekDays = {
  da: ['Søndag', 'Mandag', 'Tirsdag', 'Onsdag', 'Torsdag', 'Fredag', 'Lørdag'],
  en: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
};

/** The same hours every day ("11.00-21.00"), from last month until next year. */
export function openingPeriods(time: string, { language, now }: Asked) {
  const from = serverDate(parkTime(parkDay(now, -30), 12));
  const to = serverDate(parkTime(parkDay(now, 300), 12));
  return [
    {
      OpeningHourList: weekDays[language].map((Label, WeekDay) => ({ WeekDay, Time: time, Label })),
      OpeningHoursValidFrom: from,
      OpeningHoursValidTo: to,
      ShowOpeningHoursFrom: from,
      ShowOpeningHoursTo: to,
    },
  ];
}
