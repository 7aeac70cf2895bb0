import { parseDate } from '@/core/time/dates';
import { list, number, recordOf, text } from '@/server/records/readers';

import type { OpeningHoursPeriodWire, OpeningHourWire } from './placeWire';

type Edge = [hours: number, minutes: number, seconds: number, milliseconds: number];

const dayStart: Edge = [0, 0, 0, 0];
const dayEnd: Edge = [23, 59, 59, 999];

/** Reads the start or end of a day in the phone's time zone. Without a date it is 0. */
const edgeOfDay = <Name extends string>(name: Name, edge: Edge) => ({
  name,
  read: (value: unknown) =>
    typeof value === 'number' ? value : (parseDate(value)?.setHours(...edge) ?? 0),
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
