import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { useProgrammeTime } from './useProgrammeTime';

jest.mock('@/core/config/buildConfig', () => ({
  ...jest.requireActual('@/core/config/buildConfig'),
  isProduction: jest.fn(),
}));

holdClock({ now: Date.parse('2026-06-13T15:00+02:00') });

const Day = () => new Date(useProgrammeTime()).toISOString().slice(0, 10);

const { useFakeProgramTimestamp: days, useFakeDataSyncTimestamp: years } = persistentStorage;

test.each([
  ['for visitors', true, [days, years], '2026-06-13'],
  ['for developers', false, [], '2026-06-13'],
  ['240 days back', false, [days, years], '2025-10-16'],
  ['10 years back', false, [years], '2016-06-13'],
])('the day of the programme %s', (_, production, switches, day) => {
  jest.mocked(isProduction).mockReturnValue(production);
  const app = createTestApp();
  for (const entry of switches) entry.set(true);
  expect(app.render(<Day />).container.textContent).toBe(day);
});
