import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { resetDataSagas } from '@/server/cache/dataSaga';

import { ZulHomeScene } from './ZulHomeScene';

// The carousel shows only what fits on the screen.
jest.mock('@/ui/theme/metrics', () => ({
  ...jest.requireActual<object>('@/ui/theme/metrics'),
  DISPLAY_WIDTH: 390,
}));

holdClock({ now: new Date('2027-06-30T23:58+02:00') });

test('a new month replaces the monthly benefits while the app is open', async () => {
  const app = createTestApp();
  await app.logIn('viggo');
  await app.run(resetDataSagas, ['loyalty']);
  await act(async () => void app.render(<ZulHomeScene />));
  const count = (text: string) => screen.queryAllByText(text).length > 0;
  const shown = () => ['Varm kakao', 'Brændte mandler', 'Næste måned'].filter(count);
  expect(shown()).toEqual(['Varm kakao', 'Brændte mandler', 'Næste måned']);
  await advanceClock(3 * 60_000);
  expect(shown()).toEqual(['Brændte mandler']);
});
