import { memo } from 'react';

import { formatAMPM, getMonthShortName, getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import { isToday, startOfNextDay, type DateLike } from '@/core/time/dates';
import { PARK_ZONE } from '@/core/time/parkTime';
import { getProgramWithDate } from '@/ui/images/images';

import type { EventRecord } from './assembleEvents';
import { EventFactRow } from './EventFactRow';

const inPark = (date: DateLike, pattern: string) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, pattern.replace('MONTH', getMonthShortName(date)));

/**
 * "5. Jun - 30. Sep. 2027", starting today or when the event starts. Undefined if the event ends
 * today or has ended.
 */
function findPeriod({ startTime = 0, endTime = 0 }: EventRecord) {
  const first = Math.max(startTime, Date.now());
  // The end may be given as midnight at the start of the last day.
  if (first >= startOfNextDay(endTime).getTime()) return undefined;
  return { first, text: `${inPark(first, 'D. [MONTH]')} - ${inPark(endTime, 'D. [MONTH]. YYYY')}` };
}

/** When and where an event takes place today, otherwise its remaining period. */
export const ShowTimesInfoRow = memo(function ShowTimesInfoRow({ event }: { event: EventRecord }) {
  const getText = useGetText();
  const today = event.showTimes.filter(({ startTime }) => isToday(startTime));
  if (today.length === 0) {
    const period = findPeriod(event);
    return period ? <Row first={period.first} headline={period.text} /> : null;
  }
  const times = today.map(({ startTime }) => formatAMPM(startTime).toUpperCase()).join(', ');
  const places = event.places.map(({ locationName }) => locationName).join(', ');
  const now = Date.now();
  return (
    <Row
      first={now}
      headline={inPark(now, 'D. [MONTH]. YYYY')}
      subHeadline={
        places
          ? getText('EVENT_SHOW_TIMES_FORMAT_WITH_LOCATION')
              .replace('{$1}', () => times)
              .replace('{$2}', () => places)
          : getText('EVENT_SHOW_TIMES_FORMAT').replace('{$}', () => times)
      }
    />
  );
});

type RowProps = { first: number; headline: string; subHeadline?: string };

/** The icon shows the day of the month of the first date. */
const Row = ({ first, ...texts }: RowProps) => (
  <EventFactRow first icon={getProgramWithDate(Number(inPark(first, 'D')))} {...texts} />
);
