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
  app.park.moods.add({ path: 'GetLoyaltyData', delay: 5000 });
  await act(async () => void fireEvent.click(screen.getByText(/^prøv igen$/i)));
  const isShown = (text: string) => screen.queryByText(text) !== null;
  const shown = () => [danishTexts.LOADING_TEXT, danishTexts.ZulNotLoaded].filter(isShown);
  await advanceClock(4000);
  expect(shown()).toEqual([danishTexts.LOADING_TEXT]);
  await advanceClock(2000);
  expect(shown()).toEqual([]);
  screen.getByText('Dine fordele');
});
