import { HOUR } from '@/core/time/durations';
import { utcAsDanishTime } from '@/core/time/parkTime';
import type { OpeningHoursWire } from '@/features/home/frontPage/frontPageWire';
import { assembleInOrder } from '@/server/cache/assembleData';
import { id, made, number, recordOf, toNumber } from '@/server/records/readers';

const DEFAULT_OPENING_HOUR = 11;

/** When the park opens, in epoch milliseconds; undefined if the date is not valid. */
function getOpeningTime({ Date: day, FromHour }: OpeningHoursWire): number | undefined {
  const hour = toNumber(FromHour) ?? DEFAULT_OPENING_HOUR;
  const wall = Date.parse(`${day}T00:00:00Z`) + (hour >= 0 ? hour : DEFAULT_OPENING_HOUR) * HOUR;
  return utcAsDanishTime(new Date(wall))?.getTime();
}

export const readOpeningHours = recordOf<OpeningHoursWire>()({
  id: id('Id'),
  fromHour: number('FromHour'),
  fromMinute: number('FromMinute', 0),
  untilHour: number('UntilHour'),
  untilMinute: number('UntilMinute', 0),
  date: made(getOpeningTime, toNumber),
});

/** The park's opening hours on one day. */
export type OpeningHoursEntry = ReturnType<typeof readOpeningHours>;

export const assembleOpeningHours = assembleInOrder(readOpeningHours);
