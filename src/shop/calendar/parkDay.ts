import type { DateLike } from '../../core/time/dates';
import { getTimeZoneFormattedDate } from '../../core/time/dateTexts';
import { PARK_ZONE } from '../../core/time/parkTime';

/** "2026-07-24": the park's day, in the form in which the server writes the days of tickets. */
export const parkDay = (date: DateLike) => getTimeZoneFormattedDate(date, PARK_ZONE, 'YYYY-MM-DD');
