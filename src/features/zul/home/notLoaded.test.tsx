import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';

import { ZulHomeScene } from './ZulHomeScene';

holdClock();

test('a member whose benefits did not load is not asked to join, and can load them again', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'GetLoyaltyData', drop: true }] } });
  await app.loadData();
  await app.logIn('viggo');
  await advanceClock(1000);
  const asked = app.requests('GetLoyaltyData');
  await act(async () => void app.render(<ZulHomeScene />));
  await advanceClock(1000);
  // Opening the tab has asked again.
  expect(app.requests('GetLoyaltyData') - asked).toBe(1);
  screen.getByText(danishTexts.ZulNotLoaded);

  app.park.moods.clear();
  await act(async () => void fireEvent.click(screen.getByText(/^prøv igen$/i)));
  await advanceClock(1000);
  expect(screen.queryByText(danishTexts.ZulNotLoaded)).toBeNull();
  screen.getByText('Dine fordele');
});
