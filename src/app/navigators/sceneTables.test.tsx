import { act } from '@testing-library/react';
import isEqual from 'fast-deep-equal';

import { hideLogs } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { pageTypes } from '@/navigation/scenes/pageTypes';
import { scenes } from '@/navigation/scenes/scenes';

import { mainRoutes } from './mainRoutes';
import { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

// This test checks only which screen opens, not the screen itself.
jest.mock('./lazyScreen', () => ({
  lazyScreen: () => () => null,
  fetchRemainingScreens: () => {},
}));

const routes = {
  ...mainRoutes,
  ...homeRoutes,
  ...shopRoutes,
  ...zulRoutes,
  ...profileRoutes,
  ...moreRoutes,
};

hideLogs('error');

test('every page type opens its screen, also in a tab that was never opened', async () => {
  const { send } = await openNavigation();
  /** Page types with their own saga. */
  const special = [650, 702];
  const wrong: string[] = [];

  for (const [name, { typeId, getConfig }] of Object.entries(pageTypes)) {
    if (special.includes(typeId)) continue;
    await act(async () => navigationService.popToTop());
    await send(linkRequest(typeId, '{A}'));
    const config = getConfig('{A}');
    // Links may ask for screens that do not exist: then the visitor stays on the current screen.
    const opened = config && config.key in routes ? config : scenes.getHomeScene();
    const { name: key, params } = getScreen();
    if (!isEqual({ key, params }, { key: opened.key, params: opened.data })) wrong.push(name);
  }
  expect(wrong).toEqual([]);
}, 30_000);
