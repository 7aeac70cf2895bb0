import type { EventWire, ShowTimeWire } from '../../src/features/park/programme/eventWire';
import { parkDay, parkTime, serverDate, weekDay } from '../parkTime';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';
import { eventRows, type EventRow, type Showing } from './eventRows';
import { locationRows } from './locations';
import { page } from './page';
import { coordinates, type Spot } from './placement';

/** The server's date for a show that goes on until further notice. */
const NO_END = serverDate(Date.UTC(9999, 11, 31));

/** "20.30" as hours and minutes. Hours from 24 are on the next day. */
const clock = (time: string) => time.split('.').map(Number) as [number, number];

function showTimes(showing: Showing, { language, now }: Asked): ShowTimeWire[] {
  const { from, to, first = 0, last = first, onDays, lasts = 0 } = showing;
  return Array.from({ length: last - first + 1 }, (_, index) => first + index)
    .filter((day) => !onDays || day === 0 || onDays.includes(weekDay(parkDay(now, day))))
    .map((day) => ({
      EventTimeStart: serverDate(parkTime(parkDay(now, day), ...clock(from))),
      EventTimeEnd: Number.isFinite(lasts)
        ? serverDate(parkTime(parkDay(now, day + lasts), ...clock(to)))
        : NO_END,
      EventComment: showing.comment?.[language] ?? null,
    }));
}

function places({ name, stage, start }: EventRow, language: Asked['language']) {
  const location = locationRows.find((candidate) => candidate.name === stage);
  if (!location) throw new Error(`${name} is at ${stage}, which the park does not have`);
  const place = (id: string, title: Both, at: Spot, IsOutsideOfVelora = false) => ({
    Id: contentId(id),
    IsOutsideOfVelora,
    Name: title[language],
    ...coordinates(at),
  });
  return [
    ...(start ? [place(`${name}-start`, start.title, start.at, true)] : []),
    place(stage, location.title, location.at),
  ];
}

/** The shows of today and the next weeks, in the park's time zone. */
export const events = (asked: Asked): EventWire[] =>
  eventRows.map((row) => {
    const { language } = asked;
    const times = row.showings.flatMap((showing) => showTimes(showing, asked));
    // The period ends on the day on which the last show begins, also if that show ends after midnight.
    const isLong = row.showings.some(({ lasts }) => lasts);
    const ends = times.map((time) => (isLong ? time.EventTimeEnd : time.EventTimeStart)).sort();
    const stages = places(row, language);
    return {
      ...page(row, language),
      Placement: stages[0],
      MediaListEventImage: [],
      Programme: null,
      Actors: row.actors ?? '',
      EventUrl: null,
      EventImportant: null,
      EventPrice1Title: row.price ? { da: 'Billet', en: 'Ticket' }[language] : '',
      EventPrice1Comment: row.price
        ? { da: 'Købes i døren', en: 'Sold at the door' }[language]
        : { da: 'Gratis, når du er i parken', en: 'Free once you are in the park' }[language],
      EventPrice1Url: '',
      EventPrice1Lowest: String(row.price?.[0] ?? 0),
      EventPrice1Highest: String(row.price?.[1] ?? 0),
      EventPeriodTextComment: null,
      EventPeriodStartDate: times[0]?.EventTimeStart ?? null,
      EventPeriodStopDate: ends.at(-1) ?? null,
      IsEventConcept: false,
      ShowTimes: times,
      Location: stages,
    };
  });
