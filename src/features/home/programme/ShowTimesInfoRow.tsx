import { memo } from 'react';

import {
  formatAMPM,
  getTimeZoneFormattedDate,
  toShortDate,
  toShortDay,
} from '@/core/language/dateTexts';
import type { GetText } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { startOfNextDay } from '@/core/time/dates';
import { PARK_ZONE } from '@/core/time/parkTime';
import { useMinute } from '@/core/time/useMinute';
import type { EventRecord } from '@/features/park/programme/assembleEvents';
import { getProgramWithDate } from '@/ui/images/images';

import { EventFactRow } from './EventFactRow';
import { findNextShows, findPeriod } from './eventTimes';

const toTime = (time: number) => formatAMPM(time).toUpperCase();

/** "Kl. 19:30 · Plænen". */
function tellTimes(getText: GetText, times: string, places: string) {
  if (!places) return getText('EVENT_SHOW_TIMES_FORMAT').replace('{$}', () => times);
  return getText('EVENT_SHOW_TIMES_FORMAT_WITH_LOCATION')
    .replace('{$1}', () => times)
    .replace('{$2}', () => places);
}

/** "Næste gang 1. jul. kl. 20:00". */
function tellNextTime(getText: GetText, day: number, times: string, isFirst = false) {
  const when = getText('EVENT_SHOW_TITLE_FORMAT')
    .replace('{$1}', () => toShortDay(day))
    .replace('{$2}', () => times);
  return getText(isFirst ? 'EVENTS_FIRST_TIME' : 'EVENTS_NEXT_TIME').replace('{$}', () => when);
}

/**
 * When and where an event takes place today or on its only day, otherwise its period. Also says when it
 * plays the next time, because that may not be the next day.
 */
export const ShowTimesInfoRow = memo(function ShowTimesInfoRow({ event }: { event: EventRecord }) {
  const getText = useGetText();
  // The page may stay open until the next day.
  useMinute();
  const { shows, later } = findNextShows(event);
  const period = findPeriod(event, getText);
  const [next] = shows;
  if (!next) return period ? <Row first={period.first} headline={period.text} /> : null;

  const { startTime } = next;
  const times = shows.map((show) => toTime(show.startTime)).join(', ');
  const places = event.places.map(({ locationName }) => locationName).join(', ');
  if (!later || startTime < startOfNextDay(Date.now()).getTime()) {
    const lines = [
      tellTimes(getText, times, places),
      later && tellNextTime(getText, later, toTime(later)),
      later && period?.end && getText('EVENT_UNTIL_FORMAT').replace('{$}', () => period.end),
    ];
    return (
      <Row
        first={startTime}
        headline={toShortDate(startTime)}
        subHeadline={lines.filter(Boolean).join('\n')}
      />
    );
  }
  const isFirst = period !== undefined && period.first > Date.now();
  const nextTime = tellNextTime(getText, startTime, times, isFirst);
  return (
    <Row
      first={period?.first ?? startTime}
      headline={period?.text}
      subHeadline={[nextTime, places].filter(Boolean).join(' · ')}
    />
  );
});

type RowProps = { first: number; headline?: string; subHeadline?: string };

/** The icon shows the day of the month of the first date. */
const Row = ({ first, ...texts }: RowProps) => (
  <EventFactRow
    first
    icon={getProgramWithDate(Number(getTimeZoneFormattedDate(first, PARK_ZONE, 'D')))}
    {...texts}
  />
);
