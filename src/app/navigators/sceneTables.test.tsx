import { act } from '@testing-library/react';
import isEqual from 'fast-deep-equal';

import { getScreen, openNavigation } from '@/app/testNavigation';
import { linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { pageTypes } from '@/navigation/scenes/pageTypes';
import { scenes } from '@/navigation/scenes/scenes';

import { mainRoutes } from './mainRoutes';
import { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

// The way to each screen is looked at, not the screen.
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

test('every page type opens what its number stands for, also in a tab never shown', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { send } = await openNavigation();
  /** These have a handler of their own. */
  const special = [650, 702];
  const wrong: string[] = [];

  for (const [name, { typeId, getConfig }] of Object.entries(pageTypes)) {
    if (special.includes(typeId)) continue;
    await act(async () => navigationService.popToTop());
    await send(linkRequest(typeId, '{A}'));
    const config = getConfig('{A}');
    // Old links ask for screens that are gone: the visitor stays.
    const opened = config && config.key in routes ? config : scenes.getHomeScene();
    const { name: key, params } = getScreen();
    if (!isEqual({ key, params }, { key: opened.key, params: opened.data })) wrong.push(name);
  }
  expect(wrong).toEqual([]);
}, 30_000);
