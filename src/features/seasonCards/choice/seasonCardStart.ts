import { DAY } from '@/core/time/durations';
import { parkDay } from '@/core/time/parkDay';

/**
 * The date ("YYYYMMDD") of a start in the option list `validFrom`: 1 is today, 2 the first day of
 * next month, and so on. Used for analytics only; users read the label.
 */
export function seasonCardStart(value: number, now = Date.now()) {
  const [year = 0, month = 0, day = 0] = parkDay(now).split('-').map(Number);
  const today = Date.UTC(year, month - 1, day);
  const start = value > 1 ? Date.UTC(year, month + value - 2, 1) : today;
  return {
    date: new Date(start).toISOString().slice(0, 10).replaceAll('-', ''),
    daysAhead: Math.round((start - today) / DAY),
  };
}
