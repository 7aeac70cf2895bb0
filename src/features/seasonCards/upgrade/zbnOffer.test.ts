import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { setAllTexts, textSelector } from '@/core/language/textSlice';
import { SECOND } from '@/core/time/durations';
import { navigationService } from '@/navigation/navigationService';
import { urlOpener } from '@/platform/urlOpener';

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

test('the offer opens a page whose address lacks "https://"', async () => {
  const open = jest.spyOn(urlOpener, 'open').mockResolvedValue();
  const app = await openAs('kaj');
  const texts = textSelector.texts(app.store.getState());
  await app.send(setAllTexts({ ...texts, ZBNExpirationPopUpURL: 'www.velora.test/tilbud' }));
  await act(async () => navigationService.navigate(OFFER));
  await advanceClock();
  await act(async () => void fireEvent.click(screen.getByText('SE TILBUDDET')));
  expect(open).toHaveBeenCalledWith('https://www.velora.test/tilbud');
});
