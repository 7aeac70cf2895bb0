import type { DateLike } from '@/core/time/dates';
import { PARK_ZONE, wallTime } from '@/core/time/parkTime';

/** The UTC fields show what the park's clocks and calendars show, wherever the phone is. */
const inPark = (date: DateLike) => wallTime(new Date(date), PARK_ZONE);

/** "2026-07-24": in the form in which the server writes the days of tickets. */
export const parkDay = (date: DateLike) => inPark(date).toISOString().slice(0, 10);

/** "17:05" */
export const parkClock = (date: DateLike) => inPark(date).toISOString().slice(11, 16);

/** 0 for Sunday to 6 for Saturday. */
export const parkWeekday = (date: DateLike) => inPark(date).getUTCDay();

export const isSameDay = (one: DateLike, other: DateLike) => parkDay(one) === parkDay(other);
