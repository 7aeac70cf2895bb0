import { getTimeZoneFormattedDate, toShortDay } from '@/core/language/dateTexts';
import { DAY, HOUR, MINUTE } from '@/core/time/durations';
import { PARK_ZONE, wallTime } from '@/core/time/parkTime';
import type { BookingMoment } from '@/engagement/tracking/tableBookingTracking';

/**
 * A time in the park's time zone, in full minutes, independent of the phone's time zone. Stored as
 * milliseconds whose UTC fields are the date and time in the park.
 */
export type ParkMinute = number;

const QUARTER = 15 * MINUTE;

/** Guests can arrive from 11:00. After 23:00, searches are for the next day. */
export const FIRST_HOUR = 11;
export const LAST_HOUR = 23;

export const getParkMinute = (): ParkMinute =>
  Math.floor(wallTime(new Date(), PARK_ZONE).getTime() / MINUTE) * MINUTE;

const getHour = (minute: ParkMinute) => new Date(minute).getUTCHours();

/** The first time from `minute` on at which guests can arrive. */
export function toBookable(minute: ParkMinute): ParkMinute {
  const hour = getHour(minute);
  if (hour >= FIRST_HOUR && hour < LAST_HOUR) return minute;
  return new Date(minute).setUTCHours(hour < FIRST_HOUR ? FIRST_HOUR : FIRST_HOUR + 24, 0);
}

/** Tables can be booked every 15 minutes. */
export const getFirstArrival = (minute: ParkMinute): ParkMinute =>
  Math.ceil(toBookable(minute) / QUARTER) * QUARTER;

export const isOver = (minute: ParkMinute) => getFirstArrival(minute) <= getParkMinute();

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The arrival times to search for: every 15 minutes for three hours, but not after midnight. */
export function getArrivals(minute: ParkMinute): string[] {
  const bookable = toBookable(minute);
  const day = Math.floor(bookable / DAY) * DAY;
  const first = getFirstArrival(minute);
  const last = first + Math.min(3, LAST_HOUR - getHour(bookable)) * HOUR;
  const arrivals: string[] = [];
  for (let time = first - day; time <= last - day; time += QUARTER) {
    // Midnight is written as "24:00" of the previous day.
    arrivals.push(`${twoDigits(Math.floor(time / HOUR))}:${twoDigits((time % HOUR) / MINUTE)}`);
  }
  return arrivals;
}

/** Month first: "3/7/2026" is 7 March. */
export function toServiceDay(minute: ParkMinute) {
  const day = new Date(toBookable(minute));
  return [day.getUTCMonth() + 1, day.getUTCDate(), day.getUTCFullYear()].join('/');
}

const toClock = (minute: ParkMinute) => getTimeZoneFormattedDate(minute, 'UTC', 'HH:mm');

/** "7. mar. 18:15" or "7 Mar 18:15". */
export function toShortText(minute: ParkMinute) {
  const arrival = getFirstArrival(minute);
  return `${toShortDay(arrival, 'UTC')} ${toClock(arrival)}`;
}

/** The time in the form that the usage statistics expect. */
export function toBookingMoment(minute: ParkMinute): BookingMoment {
  const now = getParkMinute();
  const days = Math.floor(minute / DAY) - Math.floor(now / DAY);
  return {
    time: days > 0 ? `${days} days` : `${Math.trunc((minute - now) / HOUR)} hours`,
    clock: toClock(getFirstArrival(minute)),
  };
}

/** A time such as "18:15" on the day of the search. */
export function atTime(minute: ParkMinute, time: string): ParkMinute {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return Math.floor(toBookable(minute) / DAY) * DAY + hours * HOUR + minutes * MINUTE;
}
