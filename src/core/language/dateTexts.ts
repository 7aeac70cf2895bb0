import type { DateLike } from '@/core/time/dates';
import { PARK_ZONE, wallTime } from '@/core/time/parkTime';

import { getCurrentLanguage } from './languageService';

type MaybeDate = DateLike | null | undefined;

const names = {
  da: {
    // "Maj" has no dot, because it is not shortened.
    shortMonths: 'jan. feb. mar. apr. maj jun. jul. aug. sep. okt. nov. dec.'.split(' '),
    longMonths:
      'januar februar marts april maj juni juli august september oktober november december'.split(
        ' ',
      ),
    weekdays: 'Søndag Mandag Tirsdag Onsdag Torsdag Fredag Lørdag'.split(' '),
  },
  en: {
    shortMonths: 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' '),
    longMonths:
      'January February March April May June July August September October November December'.split(
        ' ',
      ),
    weekdays: 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' '),
  },
};

/** Visitors always see dates and times in the park's time zone, whatever zone the phone is set to. */
const inPark = (date: DateLike) => wallTime(new Date(date), PARK_ZONE);

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const getMonthLongName = (date: MaybeDate) =>
  date == null ? '' : (names[getCurrentLanguage()].longMonths[inPark(date).getUTCMonth()] ?? '');

const getWeekdayLongName = (date: MaybeDate) =>
  date == null ? '' : (names[getCurrentLanguage()].weekdays[inPark(date).getUTCDay()] ?? '');

/** "15:30" in Danish, "3:30 pm" in English. */
export function formatAMPM(date: DateLike): string {
  const wall = inPark(date);
  const hours = wall.getUTCHours();
  const minutes = twoDigits(wall.getUTCMinutes());
  if (getCurrentLanguage() === 'da') return `${twoDigits(hours)}:${minutes}`;
  return `${hours % 12 || 12}:${minutes} ${hours < 12 ? 'am' : 'pm'}`;
}

/** "Tirsdag den 22. december 2026" or "Tuesday, 22 December 2026". */
export function getFullLocalizedDate(date: MaybeDate): string {
  if (date == null) return '';
  const wall = inPark(date);
  const day = `${getMonthLongName(date)} ${wall.getUTCFullYear()}`;
  return getCurrentLanguage() === 'da'
    ? `${getWeekdayLongName(date)} den ${wall.getUTCDate()}. ${day}`
    : `${getWeekdayLongName(date)}, ${wall.getUTCDate()} ${day}`;
}

function ordinal(day: number): string {
  if (getCurrentLanguage() === 'da') return `${day}.`;
  const ending = day > 10 && day < 14 ? undefined : ['st', 'nd', 'rd'][(day % 10) - 1];
  return `${day}${ending ?? 'th'}`;
}

const patternParts: Record<string, (wall: Date) => string | number> = {
  YYYY: (wall) => wall.getUTCFullYear(),
  MMMM: (wall) => names[getCurrentLanguage()].longMonths[wall.getUTCMonth()] ?? '',
  YY: (wall) => twoDigits(wall.getUTCFullYear() % 100),
  MMM: (wall) => names[getCurrentLanguage()].shortMonths[wall.getUTCMonth()] ?? '',
  MM: (wall) => twoDigits(wall.getUTCMonth() + 1),
  DD: (wall) => twoDigits(wall.getUTCDate()),
  Do: (wall) => ordinal(wall.getUTCDate()),
  D: (wall) => wall.getUTCDate(),
  HH: (wall) => twoDigits(wall.getUTCHours()),
  hh: (wall) => twoDigits(wall.getUTCHours() % 12 || 12),
  mm: (wall) => twoDigits(wall.getUTCMinutes()),
  ss: (wall) => twoDigits(wall.getUTCSeconds()),
};

/**
 * Formats a date in a time zone, for example "D. MMM YYYY, HH:mm". "[text]" is copied as it is. MMM
 * has the dot of a short Danish month.
 */
export function getTimeZoneFormattedDate(date: MaybeDate, zone: string, pattern: string): string {
  if (date == null || !zone || !pattern) return '';
  const wall = wallTime(new Date(date), zone);
  return pattern.replace(
    /\[([^\]]*)\]|YYYY|YY|MMMM|MMM|MM|DD|Do|D|HH|hh|mm|ss/g,
    (part: string, literal?: string) => literal ?? String(patternParts[part]?.(wall) ?? part),
  );
}

/** "22. dec." or "22 Dec". */
export const toShortDay = (date: MaybeDate, zone = PARK_ZONE) =>
  getTimeZoneFormattedDate(date, zone, getCurrentLanguage() === 'da' ? 'D. MMM' : 'D MMM');

/** "22. dec. 2026" or "22 Dec 2026". */
export const toShortDate = (date: DateLike) =>
  `${toShortDay(date)} ${inPark(date).getUTCFullYear()}`;

/** "16. jun. - 20. jun. 2026", "28. dec. 2026 - 3. jan. 2027", or a single date for one day. */
export function toPeriod(from: DateLike, until: DateLike): string {
  const [first, last] = [toShortDate(from), toShortDate(until)];
  if (first === last) return last;
  const isSameYear = inPark(from).getUTCFullYear() === inPark(until).getUTCFullYear();
  return `${isSameYear ? toShortDay(from) : first} - ${last}`;
}

/** "22. dec. 2026" or "Dec 22nd, 2026". */
export const mediumDatePattern = () =>
  getCurrentLanguage() === 'da' ? 'D. MMM YYYY' : 'MMM Do, YYYY';

export const toMediumDate = (date: MaybeDate) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, mediumDatePattern());

/** "22. december 2026" or "22nd December 2026". */
export const toLongDate = (date: MaybeDate) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, 'Do MMMM YYYY');
