import { memo } from 'react';

import { formatAMPM, getMonthShortName, getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import type { GetText } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { isToday, startOfDay, startOfNextDay, type DateLike } from '@/core/time/dates';
import { PARK_ZONE } from '@/core/time/parkTime';
import { useMinute } from '@/core/time/useMinute';
import type { EventRecord, ShowTime } from '@/features/park/programme/assembleEvents';
import { getProgramWithDate } from '@/ui/images/images';

import { EventFactRow } from './EventFactRow';

const inPark = (date: DateLike, pattern: string) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, pattern.replace('MONTH', getMonthShortName(date)));

const toFullDate = (date: DateLike) => inPark(date, 'D. [MONTH]. YYYY');

/** The server gives this year as the end of an event that goes on until further notice. */
const NO_END = Date.UTC(9999, 0);

/** The shows of today, or else of the only day that is left. */
function findShowsOfOneDay({ showTimes }: EventRecord): ShowTime[] {
  const today = showTimes.filter(({ startTime }) => isToday(startTime));
  if (today.length > 0) return today;
  const ahead = showTimes.filter(({ startTime }) => startTime > Date.now());
  return ahead.every(({ showDay }) => showDay === ahead[0]?.showDay) ? ahead : [];
}

/**
 * "5. Jun - 30. Sep. 2027", starting today or when the event starts. Undefined if the event ends
 * today or has ended.
 */
function findPeriod({ startTime = 0, endTime = 0 }: EventRecord, getText: GetText) {
  const first = Math.max(startTime, Date.now());
  if (endTime >= NO_END) {
    if (first > startTime) return undefined;
    return { first, text: getText('EVENT_FROM_FORMAT').replace('{$}', () => toFullDate(first)) };
  }
  // The end may be given as midnight at the start of the last day.
  if (first >= startOfNextDay(endTime).getTime()) return undefined;
  const isOneDay = startOfDay(first).getTime() === startOfDay(endTime).getTime();
  const start = isOneDay ? '' : `${inPark(first, 'D. [MONTH]')} - `;
  return { first, text: start + toFullDate(endTime) };
}

/** When and where an event takes place today or on its only day, otherwise its remaining period. */
export const ShowTimesInfoRow = memo(function ShowTimesInfoRow({ event }: { event: EventRecord }) {
  const getText = useGetText();
  // The page may stay open until the next day.
  useMinute();
  const shows = findShowsOfOneDay(event);
  const [first] = shows;
  if (!first) {
    const period = findPeriod(event, getText);
    return period ? <Row first={period.first} headline={period.text} /> : null;
  }
  const times = shows.map(({ startTime }) => formatAMPM(startTime).toUpperCase()).join(', ');
  const places = event.places.map(({ locationName }) => locationName).join(', ');
  return (
    <Row
      first={first.startTime}
      headline={toFullDate(first.startTime)}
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
