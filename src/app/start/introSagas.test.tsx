import { act, fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { openNavigation } from '@/app/testNavigation';
import { setNavigationReady } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY } from '@/core/time/durations';
import { setIsLoggedIn } from '@/features/member/mitVeloraSlice';
import { rawLinkRequest } from '@/navigation/links/linkActions';

import { AppTermsScene } from './AppTermsScene';
import { introNavigateNext } from './introNavigateNext';

test.each([
  ['at the first start', 1, 0, null, false, true],
  ['not at the second', 2, 1, 1, false, false],
  ['not after three starts within the month', 4, 1, 29, false, false],
  ['not after a month of two starts', 3, 1, 31, false, false],
  ['after three starts and a month', 4, 1, 31, false, true],
  ['not to a member', 1, 0, null, true, false],
])('the login is offered %s', async (_, starts, offeredAt, daysAgo, isMember, offered) => {
  const { run, store, render, opened } = createTestApp();
  render();
  store.dispatch(setNavigationReady());
  store.dispatch(setIsLoggedIn(isMember));
  persistentStorage.appStartedNumberOfTimes.set(starts);
  persistentStorage.lastAskedForMitVeloraWhenAppStartedNumberOfTimes.set(offeredAt);
  persistentStorage.lastTimeAskedForMitVeloraIntro.set(daysAgo && Date.now() - daysAgo * DAY);
  expect(await run(introNavigateNext, { clearIntroOnDone: false })).toBe(offered);
  expect(opened.map(({ name }) => name)).toEqual(offered ? ['INTRO_ASK_MIT_VELORA_SCENE'] : []);
});

test.each([
  ['that a link closes at once returns at the next start', 'app:207', 0],
  ['that stays open counts', '', 1],
])('an offer of the login %s', async (_, link, count) => {
  const app = await openNavigation();
  persistentStorage.appStartedNumberOfTimes.set(1);
  const offer = app.run(introNavigateNext, { clearIntroOnDone: false });
  if (link) await app.send(rawLinkRequest(link));
  await act(() => offer);
  expect(persistentStorage.lastAskedForMitVeloraWhenAppStartedNumberOfTimes.get()).toBe(count);
});

test.each([
  ['3', 2, 3],
  ['3', 5, 5],
  [undefined, 5, 5],
])('accepting terms %s after %s leaves %s', (current, accepted, kept) => {
  const labels = current ? { AppTermsVersion: current } : undefined;
  const { render, getText } = createTestApp({ labels });
  persistentStorage.lastAcceptedAppTermsVersion.set(accepted);
  const button = getText('MitVeloraTermsButtonAccept');
  fireEvent.click(render(<AppTermsScene />).getByRole('button', { name: button }));
  expect(persistentStorage.lastAcceptedAppTermsVersion.get()).toBe(kept);
});
