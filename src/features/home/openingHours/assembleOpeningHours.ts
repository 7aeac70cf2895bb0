import { HOUR } from '@/core/time/durations';
import { utcAsDanishTime } from '@/core/time/parkTime';
import type { OpeningHoursWire } from '@/features/home/frontPage/frontPageWire';
import { assembleInOrder } from '@/server/cache/assembleData';
import { id, made, number, recordOf, toNumber } from '@/server/records/readers';

const USUAL_OPENING = 11;

/** The moment at which the gates open; none for a day that cannot be read. */
function toOpening({ Date: day, FromHour }: OpeningHoursWire): number | undefined {
  const hour = toNumber(FromHour) ?? USUAL_OPENING;
  const wall = Date.parse(`${day}T00:00:00Z`) + (hour >= 0 ? hour : USUAL_OPENING) * HOUR;
  return utcAsDanishTime(new Date(wall))?.getTime();
}

export const readOpeningHours = recordOf<OpeningHoursWire>()({
  id: id('Id'),
  fromHour: number('FromHour'),
  fromMinute: number('FromMinute', 0),
  untilHour: number('UntilHour'),
  untilMinute: number('UntilMinute', 0),
  date: made(toOpening, toNumber),
});

/** The park's hours on one day. */
export type OpeningHoursEntry = ReturnType<typeof readOpeningHours>;

export const assembleOpeningHours = assembleInOrder(readOpeningHours);
