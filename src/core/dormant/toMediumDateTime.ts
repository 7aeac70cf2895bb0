import { getTimeZoneFormattedDate, mediumDatePattern } from '@/core/language/dateTexts';
import { PARK_ZONE } from '@/core/time/parkTime';

/** "Dec 22nd, 2026 04:30", on a 12-hour clock. */
export const toMediumDateTime = (date: Parameters<typeof getTimeZoneFormattedDate>[0]) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, `${mediumDatePattern()} hh:mm`);
