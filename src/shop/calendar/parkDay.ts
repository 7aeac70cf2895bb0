import type { DateLike } from '../../core/time/dates';
import { getTimeZoneFormattedDate } from '../../core/time/dateTexts';
import { PARK_ZONE, wallTime } from '../../core/time/parkTime';

/** "2026-07-24": the park's day, in the form in which the server writes the days of tickets. */
export const parkDay = (date: DateLike) => getTimeZoneFormattedDate(date, PARK_ZONE, 'YYYY-MM-DD');

/** "17:05" on the park's clocks. */
export const parkClock = (date: DateLike) => getTimeZoneFormattedDate(date, PARK_ZONE, 'HH:mm');

/** 0 for Sunday to 6 for Saturday. */
export const parkWeekday = (date: DateLike) => wallTime(new Date(date), PARK_ZONE).getUTCDay();

export const isSameDay = (one: DateLike, other: DateLike) => parkDay(one) === parkDay(other);
