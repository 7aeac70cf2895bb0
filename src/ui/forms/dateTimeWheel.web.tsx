import { DAY } from '@/core/time/durations';
import { colors } from '@/ui/theme/colors';

import type { DateTimeWheel as Type } from './dateTimeWheel.types';

const QUARTERS = ['00', '15', '30', '45'];

const dayOf = (date: Date) => date.toISOString().slice(0, 10);
const timeOf = (date: Date) => date.toISOString().slice(11, 16);
const at = (day: string, time: string) => new Date(`${day}T${time}Z`);

/** Safari's own arrow comes with a grey ground. */
const arrow = encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 7"><path d="m1 1 5 5 5-5" fill="none" stroke="${colors.identity.gold}" stroke-width="1.6"/></svg>`,
);

const row = { display: 'flex', gap: 10, width: '100%' } as const;
const field = {
  flex: 1,
  minWidth: 0,
  height: 56,
  padding: '0 32px 0 16px',
  border: `1px solid ${colors.identity.gold}`,
  borderRadius: 28,
  appearance: 'none',
  background: `${colors.identity.white} url("data:image/svg+xml,${arrow}") right 16px center / 12px no-repeat`,
  color: colors.identity.shopButtonGrey,
  font: '17px Georgia',
} as const;

/** Uses the browser's own lists, which a phone shows as wheels. */
export const DateTimeWheel: Type = ({ date, earliest, latest, hours, locale, name, onChange }) => {
  const [first, last] = hours;
  const dayName = new Intl.DateTimeFormat(locale.replace('_', '-'), {
    timeZone: 'UTC',
    weekday: 'short',
    day: 'numeric',
    month: 'short',
  });
  const days: Date[] = [];
  for (let day = at(dayOf(earliest), '00:00'); day <= latest; day = new Date(Number(day) + DAY)) {
    days.push(day);
  }
  const times = Array.from({ length: last - first }, (_, hour) =>
    QUARTERS.map((minutes) => `${String(first + hour).padStart(2, '0')}:${minutes}`),
  ).flat();
  const choose = (day: string, time: string) => {
    const chosen = at(day, time);
    onChange(chosen < earliest ? earliest : chosen);
  };
  return (
    <div role="group" aria-label={name} style={row}>
      <select
        aria-label={name}
        value={dayOf(date)}
        style={{ ...field, flex: 1.8 }}
        onChange={({ target }) => choose(target.value, timeOf(date))}
      >
        {days.map((day) => (
          <option key={dayOf(day)} value={dayOf(day)}>
            {dayName.format(day)}
          </option>
        ))}
      </select>
      <select
        aria-label={`${name} (${timeOf(date)})`}
        value={timeOf(date)}
        style={field}
        onChange={({ target }) => choose(dayOf(date), target.value)}
      >
        {times.map((time) => (
          <option key={time} disabled={at(dayOf(date), time) < earliest}>
            {time}
          </option>
        ))}
      </select>
    </div>
  );
};
