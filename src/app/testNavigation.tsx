import type { Action } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';

import { hideLoading, setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { loginEmailRequest } from '@/features/account/login/loginActions';
import { navigationRef } from '@/navigation/navigationService';

import type { ParkOptions } from '../../park-server/createPark';

import { MainNavigation } from './navigators/MainNavigation';
import { createTestApp, type TestAppOptions } from './testApp';

/** The whole app with all its screens, open at the home tab. */
export async function openNavigation(options?: TestAppOptions) {
  const app = createTestApp(options);
  const send = (action: Action) => act(async () => void app.store.dispatch(action));
  const mount = () =>
    act(async () => {
      render(
        <Provider store={app.store}>
          <MainNavigation />
        </Provider>,
      );
    });
  await mount();
  await send(hideLoading());
  await send(setLoadingAnimationFinished());
  return { ...app, send, mount };
}

export const logInAs = (member: string, Password = 'lanterne1') =>
  loginEmailRequest({ Email: `${member}@velora.test`, Password });

/**
 * The whole app with the park's data, open at the home tab. Logs in `member` by e-mail; without a
 * name, no user is logged in. Needs `holdClock()`.
 *
 *   const app = await openAs('signe', { moods: [{ path: 'EditProfile', refuse: 'Optaget' }] });
 *   await app.send(editProfileNameRequest(values));
 *   await app.advance();
 *   expect(app.alert()).toBe('Optaget');
 */
export async function openAs(member?: string, park?: ParkOptions) {
  const app = await openNavigation({ park });
  // Otherwise some screens first ask about push messages.
  persistentStorage.pushQuestionAnswered.set(true);
  await app.loadData();
  if (!member) return app;
  await app.send(logInAs(member));
  await app.advance();
  return app;
}

/** The current screen. */
export function getScreen() {
  const { name, params } = navigationRef.getCurrentRoute() ?? { name: '' };
  return params ? { name, params } : { name };
}
