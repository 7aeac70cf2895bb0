import type { Action } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';

import { setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { navigationRef, navigationService } from '@/navigation/navigationService';

import { MainNavigation } from './navigators/MainNavigation';
import { createTestApp, type TestAppOptions } from './testApp';

/** The app behind one test with all its screens, open at the home tab. */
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
  await send(setLoadingAnimationFinished());
  await act(async () => navigationService.popToTop());
  return { ...app, send, mount };
}

/** The screen that the visitor sees. */
export function getScreen() {
  const { name, params } = navigationRef.getCurrentRoute() ?? { name: '' };
  return params ? { name, params } : { name };
}
