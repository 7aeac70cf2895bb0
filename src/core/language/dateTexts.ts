import type { DateLike } from '@/core/time/dates';
import { PARK_ZONE, wallTime } from '@/core/time/parkTime';

import { getCurrentLanguage } from './languageService';

type MaybeDate = DateLike | null | undefined;

const names = {
  da: {
    shortMonths: 'Jan Feb Mar Apr Maj Jun Jul Aug Sep Okt Nov Dec'.split(' '),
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

export const getMonthShortName = (date: MaybeDate) =>
  date == null ? '' : (names[getCurrentLanguage()].shortMonths[inPark(date).getUTCMonth()] ?? '');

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

/** Danish months are written in lower case within a sentence. */
function shortMonth(wall: Date): string {
  const language = getCurrentLanguage();
  const name = names[language].shortMonths[wall.getUTCMonth()] ?? '';
  return language === 'da' ? name.toLowerCase() : name;
}

const patternParts: Record<string, (wall: Date) => string | number> = {
  YYYY: (wall) => wall.getUTCFullYear(),
  MMMM: (wall) => names[getCurrentLanguage()].longMonths[wall.getUTCMonth()] ?? '',
  YY: (wall) => twoDigits(wall.getUTCFullYear() % 100),
  MMM: shortMonth,
  MM: (wall) => twoDigits(wall.getUTCMonth() + 1),
  DD: (wall) => twoDigits(wall.getUTCDate()),
  Do: (wall) => ordinal(wall.getUTCDate()),
  D: (wall) => wall.getUTCDate(),
  HH: (wall) => twoDigits(wall.getUTCHours()),
  hh: (wall) => twoDigits(wall.getUTCHours() % 12 || 12),
  mm: (wall) => twoDigits(wall.getUTCMinutes()),
  ss: (wall) => twoDigits(wall.getUTCSeconds()),
};

/** Formats a date in a time zone, for example "D. MMM. YYYY, HH:mm". "[text]" is copied as it is. */
export function getTimeZoneFormattedDate(date: MaybeDate, zone: string, pattern: string): string {
  if (date == null || !zone || !pattern) return '';
  const wall = wallTime(new Date(date), zone);
  return pattern.replace(
    /\[([^\]]*)\]|YYYY|YY|MMMM|MMM|MM|DD|Do|D|HH|hh|mm|ss/g,
    (part: string, literal?: string) => literal ?? String(patternParts[part]?.(wall) ?? part),
  );
}

/** "dec. 22., 2026" or "Dec 22nd, 2026". */
export const mediumDatePattern = () =>
  getCurrentLanguage() === 'da' ? 'MMM. Do, YYYY' : 'MMM Do, YYYY';

export const toMediumDate = (date: MaybeDate) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, mediumDatePattern());

/** "22. december 2026" or "22nd December 2026". */
export const toLongDate = (date: MaybeDate) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, 'Do MMMM YYYY');
