import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { DAY, HOUR, MINUTE } from '@/core/time/durations';
import { PARK_ZONE, wallTime } from '@/core/time/parkTime';
import type { BookingMoment } from '@/engagement/tracking/tableBookingTracking';

/**
 * A minute as the clocks in the park show it, on any phone: milliseconds whose UTC fields are the
 * day and the time there.
 */
export type ParkMinute = number;

const QUARTER = 15 * MINUTE;

/** Guests sit down from 11; from 23 on a visitor means tomorrow. */
export const FIRST_HOUR = 11;
export const LAST_HOUR = 23;

export const getParkMinute = (): ParkMinute =>
  Math.floor(wallTime(new Date(), PARK_ZONE).getTime() / MINUTE) * MINUTE;

const hourOf = (minute: ParkMinute) => new Date(minute).getUTCHours();

/** The next minute at which guests can sit down. */
export function toBookable(minute: ParkMinute): ParkMinute {
  const hour = hourOf(minute);
  if (hour >= FIRST_HOUR && hour < LAST_HOUR) return minute;
  return new Date(minute).setUTCHours(hour < FIRST_HOUR ? FIRST_HOUR : FIRST_HOUR + 24, 0);
}

/** Tables are booked by the quarter of an hour. */
export const getFirstArrival = (minute: ParkMinute): ParkMinute =>
  Math.ceil(toBookable(minute) / QUARTER) * QUARTER;

export const isOver = (minute: ParkMinute) => getFirstArrival(minute) <= getParkMinute();

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The quarters at which guests could come: for three hours, but hardly past midnight. */
export function getArrivals(minute: ParkMinute): string[] {
  const bookable = toBookable(minute);
  const day = Math.floor(bookable / DAY) * DAY;
  const first = getFirstArrival(minute);
  const last = first + Math.min(3, LAST_HOUR - hourOf(bookable)) * HOUR;
  const arrivals: string[] = [];
  for (let time = first - day; time <= last - day; time += QUARTER) {
    // Midnight is "24:00" of the day before.
    arrivals.push(`${twoDigits(Math.floor(time / HOUR))}:${twoDigits((time % HOUR) / MINUTE)}`);
  }
  return arrivals;
}

/** "3/7/2026" is the seventh of March. */
export function toServiceDay(minute: ParkMinute) {
  const day = new Date(toBookable(minute));
  return [day.getUTCMonth() + 1, day.getUTCDate(), day.getUTCFullYear()].join('/');
}

/** "07. mar 18:15", in the language of the app. */
export const toShortText = (minute: ParkMinute) =>
  getTimeZoneFormattedDate(getFirstArrival(minute), 'UTC', 'DD. MMM HH:mm');

/** For the park's statistics. */
export function toBookingMoment(minute: ParkMinute): BookingMoment {
  const now = getParkMinute();
  const days = Math.floor(minute / DAY) - Math.floor(now / DAY);
  return {
    time: days > 0 ? `${days} days` : `${Math.trunc((minute - now) / HOUR)} hours`,
    clock: getTimeZoneFormattedDate(getFirstArrival(minute), 'UTC', 'HH:mm'),
  };
}

/** The minute of a time ("18:15") on the day that is searched. */
export function atTime(minute: ParkMinute, time: string): ParkMinute {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return Math.floor(toBookable(minute) / DAY) * DAY + hours * HOUR + minutes * MINUTE;
}
