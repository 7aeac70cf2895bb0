import { daysBetween, type DateLike } from './dates';
import { danishTimeAsUtc } from './parkTime';

/** A date whose UTC fields contain the park's local time, in any time zone of the phone. */
const inPark = (date: DateLike) => danishTimeAsUtc(new Date(date)) ?? new Date(NaN);

/** "2026-07-24", the same format as the days of tickets from the server. */
export const parkDay = (date: DateLike) => inPark(date).toISOString().slice(0, 10);

/** "17:05" */
export const parkClock = (date: DateLike) => inPark(date).toISOString().slice(11, 16);

/** 0 is Sunday. */
export const parkWeekday = (date: DateLike) => inPark(date).getUTCDay();

export const isSameDay = (one: DateLike, other: DateLike) => parkDay(one) === parkDay(other);

/** The number of days from today until the date. */
export const daysUntil = (date: DateLike) =>
  daysBetween(Date.parse(parkDay(Date.now())), Date.parse(parkDay(date)));
