import { act } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { SECOND } from '@/core/time/durations';
import { navigationService } from '@/navigation/navigationService';

const OFFER = 'ZBN_EXPIRATION_POPUP_SCENE';

holdClock();

async function goBack() {
  await act(async () => navigationService.goBack());
  await advanceClock(6 * SECOND);
}

test.each([
  ['a member whose card ends gets an offer', 'kaj', OFFER],
  ['a member whose cards go on gets none', 'bente', 'HOME_SCENE'],
])('%s, once and not above another screen', async (_, member, expected) => {
  const app = await openAs();
  await act(async () => navigationService.navigate('NEWSLETTER_TERMS_SCENE'));
  await app.logIn(member);
  await advanceClock();
  expect(getScreen().name).toBe('NEWSLETTER_TERMS_SCENE');
  await goBack();
  expect(getScreen().name).toBe(expected);
  if (expected === OFFER) await goBack();
  expect(getScreen().name).toBe('HOME_SCENE');
});
