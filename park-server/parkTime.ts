/** Formats times in the park's time zone, whatever zone the machine uses. */

const wallClock = new Intl.DateTimeFormat('en-GB', {
  timeZone: 'Europe/Copenhagen',
  hourCycle: 'h23',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  second: '2-digit',
});

type ParkDay = { year: number; month: number; day: number };

function readWallClock(time: number) {
  const parts = Object.fromEntries(
    wallClock.formatToParts(time).map(({ type, value }) => [type, Number(value)]),
  );
  const { year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0 } = parts;
  return { year, month, day, hour, minute, second };
}

/** How many milliseconds the park's time zone is ahead of UTC at this time. */
function zoneOffset(time: number) {
  const { year, month, day, hour, minute, second } = readWallClock(time);
  return Date.UTC(year, month - 1, day, hour, minute, second) - Math.floor(time / 1000) * 1000;
}

/** The day in the park at a time, plus `moveDays`. */
export function parkDay(now: number, moveDays = 0): ParkDay {
  const { year, month, day } = readWallClock(now);
  const moved = new Date(Date.UTC(year, month - 1, day + moveDays));
  return {
    year: moved.getUTCFullYear(),
    month: moved.getUTCMonth() + 1,
    day: moved.getUTCDate(),
  };
}

/** Converts a time in the park to epoch milliseconds. Hours from 24 are on the next day. */
export function parkTime({ year, month, day }: ParkDay, hour = 0, minute = 0): number {
  const asUtc = Date.UTC(year, month - 1, day, hour, minute);
  const guess = asUtc - zoneOffset(asUtc);
  return asUtc - zoneOffset(guess);
}

/** 0 for Sunday to 6 for Saturday. */
export const weekDay = ({ year, month, day }: ParkDay) =>
  new Date(Date.UTC(year, month - 1, day)).getUTCDay();

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const dateText = ({ year, month, day }: ParkDay) =>
  `${year}-${twoDigits(month)}-${twoDigits(day)}`;

/** A date in the server's format. */
export const serverDate = (time: number) => `/Date(${time})/`;

/** A time of day in the park, some days from now. */
export const serverDay = (now: number, days: number, hour?: number) =>
  serverDate(parkTime(parkDay(now, days), hour));

export const readServerDate = (date: string) => Number(/-?\d+/.exec(date)?.[0]);
