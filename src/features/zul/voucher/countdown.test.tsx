import { screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { DAY, HOUR, SECOND } from '@/core/time/durations';

import { ZulCountdown } from './ZulCountdown';

holdClock({ now: 1_800_000_000_000 });

const labels = { ZulBenefitDaysLeftCountdown: '{placeholder.days} dage' };

test.each([
  [2.5 * DAY, [], '3 dage'],
  [DAY, [], '24:00:00'],
  [HOUR + 61 * SECOND, [], '01:01:01'],
  [2 * SECOND, [SECOND], '00:00:01'],
  [2 * SECOND, [SECOND, SECOND], ''],
  // Changes from hourly updates to seconds on the last day.
  [DAY + HOUR / 2, [SECOND, HOUR, SECOND], '23:29:58'],
])('%i ms before the end, after waiting %j, it shows "%s"', async (left, waits, text) => {
  const app = createTestApp({ labels });
  app.render(<ZulCountdown date={Date.now() + left} />);
  for (const wait of waits) await advanceClock(wait);
  expect(screen.queryByText(/\d/)?.textContent ?? '').toBe(text);
});
