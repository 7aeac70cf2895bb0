import { parseDate, startOfDay, startOfNextDay } from '@/core/time/dates';
import type { OpeningHoursPeriodWire, OpeningHourWire } from '@/features/park/places/placeWire';
import { list, number, recordOf, text } from '@/server/records/readers';

const dayStart = (date: Date) => startOfDay(date).getTime();
const dayEnd = (date: Date) => startOfNextDay(date).getTime() - 1;

/** Reads the start or end of a day in the park. Without a date it is 0. */
const edgeOfDay = <Name extends string>(name: Name, toEdge: (date: Date) => number) => ({
  name,
  read: (value: unknown) => {
    if (typeof value === 'number') return value;
    const date = parseDate(value);
    return date ? toEdge(date) : 0;
  },
});

const readHours = recordOf<OpeningHourWire>()({
  WeekDay: number('WeekDay', -1),
  Time: text('Time', ''),
  Label: text('Label', ''),
});

export const readOpeningHoursPeriod = recordOf<OpeningHoursPeriodWire>()({
  OpeningHourList: list('OpeningHourList', readHours),
  OpeningHoursValidFrom: edgeOfDay('OpeningHoursValidFrom', dayStart),
  OpeningHoursValidTo: edgeOfDay('OpeningHoursValidTo', dayEnd),
  ShowOpeningHoursFrom: edgeOfDay('ShowOpeningHoursFrom', dayStart),
  ShowOpeningHoursTo: edgeOfDay('ShowOpeningHoursTo', dayEnd),
});

/** Weekly opening hours, valid from the start of the first day to the end of the last. */
export type OpeningHoursPeriod = ReturnType<typeof readOpeningHoursPeriod>;
