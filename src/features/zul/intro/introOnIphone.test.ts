import { act } from '@testing-library/react';

import { hideLogs } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { zulScenes } from '@/navigation/scenes/zulScenes';

import { zulNextIntroScene, zulShowIntroScenes } from './introActions';

jest.mock('@/core/config/buildConfig', () => ({
  ...jest.requireActual<object>('@/core/config/buildConfig'),
  isIos: () => true,
}));

hideLogs('log', 'warn');

test.each([
  [false, ['ZUL_ONBOARDING_ACCEPT_PUSH_SCENE', 'ZUL_HOME_SCENE']],
  [true, ['ZUL_HOME_SCENE']],
])('with messages allowed: %s, the third page leads to %j', async (isGiven, names) => {
  const { send } = await openNavigation();
  persistentStorage.pushNotificationPermissionGiven.set(isGiven);
  const goOn = async (action = zulNextIntroScene() as { type: string }) => {
    await send(action);
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  };
  await goOn(appLinkRequest(zulScenes.getZulHomeScene()));
  await goOn(zulShowIntroScenes());
  await goOn();
  await goOn();
  expect(getScreen().name).toBe('ZUL_ONBOARDING_THIRD_SCENE');
  for (const name of names) {
    await goOn();
    expect(getScreen().name).toBe(name);
  }
});
