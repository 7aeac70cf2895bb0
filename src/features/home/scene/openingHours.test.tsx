import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { HOUR } from '@/core/time/durations';
import type { OpeningHoursWire } from '@/features/home/frontPage/frontPageWire';
import { assembleOpeningHours } from '@/features/park/openingHours/assembleOpeningHours';
import { setOpeningHours } from '@/features/park/openingHours/openingHoursSlice';

import { OpeningHours } from './OpeningHours';

const day = (date: string, hours: Partial<OpeningHoursWire> = {}): OpeningHoursWire => ({
  Id: `${date} ${JSON.stringify(hours)}`,
  Date: date,
  FromHour: 10,
  FromMinute: 0,
  UntilHour: 22,
  UntilMinute: 30,
  ...hours,
});

const labels = { AppOpenTodayTitle: 'Åbent', AppDateNextOpenTitle: 'Vi åbner igen' };

holdClock({ now: Date.parse('2026-06-13T23:30+02:00') });

test.each([
  ['open', 'da', [day('2026-06-13')], 'ÅBENT102230'],
  [
    'open with two entries',
    'da',
    [day('2026-06-13'), day('2026-06-13', { UntilHour: '24' })],
    'ÅBENT102430',
  ],
  ['open at night', 'da', [day('2026-06-13', { FromHour: 23 })], 'ÅBENT232230'],
  [
    'closed',
    'da',
    [day('2026-06-12'), day('2026-07-05'), day('2026-06-20')],
    'VI ÅBNER IGEN20. JUN',
  ],
  ['closed', 'en', [day('2026-07-05')], 'VI ÅBNER IGENJUL 05.'],
  ['out of season', 'da', [day('2026-06-12')], ''],
  ['not known yet', 'da', [], ''],
] as const)('a day that is %s (%s)', (_, language, days, text) => {
  const app = createTestApp({ language, labels });
  app.store.dispatch(
    setOpeningHours(assembleOpeningHours({ Data: [...days], LastUpdatedUtc: '' })),
  );
  expect(app.render(<OpeningHours />).container.textContent).toBe(text);
});

test('an app that stays open shows the next day’s hours after midnight', async () => {
  const app = createTestApp({ labels });
  const days = [day('2026-06-13'), day('2026-06-14', { UntilHour: 20 })];
  app.store.dispatch(setOpeningHours(assembleOpeningHours({ Data: days, LastUpdatedUtc: '' })));
  const { container } = app.render(<OpeningHours />);
  expect(container.textContent).toBe('ÅBENT102230');
  await app.advance(HOUR);
  expect(container.textContent).toBe('ÅBENT102030');
});
