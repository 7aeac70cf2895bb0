import { HOUR } from '@/core/time/durations';
import { utcAsDanishTime } from '@/core/time/parkTime';
import type { OpeningHoursWire } from '@/features/home/frontPage/frontPageWire';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

const USUAL_OPENING = 11;

/** The moment at which the gates open; none for a day that cannot be read. */
function toOpening({ Date: day, FromHour }: OpeningHoursWire): number | undefined {
  const hour = parseInt(String(FromHour), 10);
  const wall = Date.parse(`${day}T00:00:00Z`) + (hour >= 0 ? hour : USUAL_OPENING) * HOUR;
  return utcAsDanishTime(new Date(wall))?.getTime();
}

const toEntry = (wire: OpeningHoursWire) => ({
  id: wire.Id,
  fromHour: wire.FromHour,
  fromMinute: wire.FromMinute,
  untilHour: wire.UntilHour,
  untilMinute: wire.UntilMinute,
  date: toOpening(wire),
});

/** The park's hours on one day. */
export type OpeningHoursEntry = ReturnType<typeof toEntry>;

export const assembleOpeningHours = (answer: ListWire<OpeningHoursWire>) =>
  assembleData<OpeningHoursWire, OpeningHoursEntry>(answer, [], (_, wire) => toEntry(wire));
