import { parseDate } from '@/core/time/dates';

import type { OpeningHoursPeriodWire } from './placeWire';

type Edge = [hours: number, minutes: number, seconds: number, milliseconds: number];

const dayStart: Edge = [0, 0, 0, 0];
const dayEnd: Edge = [23, 59, 59, 999];

/** Opening hours are told by the phone's own clock; no date is 0. */
const edgeOfDay = (text: string | null | undefined, edge: Edge) =>
  parseDate(text)?.setHours(...edge) ?? 0;

const assemblePeriod = (wire: OpeningHoursPeriodWire) => ({
  OpeningHourList: wire.OpeningHourList ?? [],
  OpeningHoursValidFrom: edgeOfDay(wire.OpeningHoursValidFrom, dayStart),
  OpeningHoursValidTo: edgeOfDay(wire.OpeningHoursValidTo, dayEnd),
  ShowOpeningHoursFrom: edgeOfDay(wire.ShowOpeningHoursFrom, dayStart),
  ShowOpeningHoursTo: edgeOfDay(wire.ShowOpeningHoursTo, dayEnd),
});

/** Weekly hours, and from the first to the last moment of the days on which they hold. */
export type OpeningHoursPeriod = ReturnType<typeof assemblePeriod>;

export const assembleOpeningHoursPeriods = (periods?: OpeningHoursPeriodWire[] | null) =>
  (periods ?? []).map(assemblePeriod);
