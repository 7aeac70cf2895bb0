import { act } from '@testing-library/react';

import { hideLogs } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { zulScenes } from '@/navigation/scenes/zulScenes';

import { zulNextIntroScene, zulShowIntroScenes } from './introActions';

hideLogs('log', 'warn');

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

test('the intro opens even if requested twice, and returns to the tab it came from', async () => {
  const { send, store } = await openNavigation();
  await send(appLinkRequest(zulScenes.getZulHomeScene()));
  await act(async () => {
    store.dispatch(zulShowIntroScenes());
    store.dispatch(zulShowIntroScenes());
  });
  await settled();
  expect(getScreen().name).toBe('ZUL_ONBOARDING_FIRST_SCENE');
  expect(persistentStorage.zulOnboardingShown.get()).toBe(true);
  for (const name of [
    'ZUL_ONBOARDING_SECOND_SCENE',
    'ZUL_ONBOARDING_THIRD_SCENE',
    'ZUL_HOME_SCENE',
  ]) {
    await send(zulNextIntroScene());
    await settled();
    expect(getScreen().name).toBe(name);
  }
  await send(zulShowIntroScenes());
  await settled();
  expect(getScreen().name).toBe('ZUL_HOME_SCENE');
});
