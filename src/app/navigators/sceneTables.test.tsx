import { act } from '@testing-library/react';
import isEqual from 'fast-deep-equal';

import { getScreen, openNavigation } from '@/app/testNavigation';
import { linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { pageTypes } from '@/navigation/scenes/pageTypes';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import { buyVeloraCardRoutes, veloraCardRoutes } from './innerStacks';
import { mainRoutes } from './mainRoutes';
import { homeRoutes, moreRoutes, profileRoutes, shopRoutes, zulRoutes } from './tabRoutes';

// The way to each screen is looked at, not the screen.
jest.mock('./lazyScreen', () => ({
  lazyScreen: () => () => null,
  fetchRemainingScreens: () => {},
}));

/** Old links and flows ask for these, and the visitor stays where they are. */
// prettier-ignore
const withoutScreen = new Set<SceneKey>([
  'SUBSCRIPTION_OVERLAY_SCENE', 'ADD_PASS_VALIDATE_SCENE', 'ADD_PASS_ACCEPT_SCENE',
  'SHOW_TIME_LIST_SCENE', 'ANDROID_KILLSWITCH_SCENE', 'CHOOSE_PRIMARY_CONTACT_SCENE',
  'CHOOSE_PRIMARY_PASS_SCENE', 'INTERESTS_SCENE', 'PROFILE_SCENE', 'ORDER_HISTORY_SCENE',
  'ORDER_DETAILS_SCENE', 'PASS_EDIT_CONTACT_SCENE', 'PURCHASE_SHOP_SCENE',
  'SLIDE_PRODUCT_DESCRIPTION_SCENE', 'PURCHASE_EMAIL_SCENE',
  'SELECT_PURCHASE_ENTRANCE_TICKET_SCENE', 'BASKET_SCENE', 'PURCHASE_DATE_PICKER_SCENE',
  'PURCHASE_UPSALE_FEATURED_AFTENRYTME_SCENE', 'PURCHASE_UPSALE_RELATED_PRODUCTS_SCENE',
  'PURCHASE_MEMBERSHIP_TERMS_SCENE', 'PURCHASE_RECEIPT_SCENE', 'ZUL_ALERT_SCENE',
  'BUY_TOUR_PASS_SCENE', 'SCAN_RIDE_PHOTOS_TOUR_PASS_SCENE', 'EVENT_LIST_SCENE',
  'ALARM_TIME_LIST_SCENE', 'BUY_SEASON_PASS_SCENE', 'MY_SEASON_PASS_SCENE',
  'OLD_SCAN_SEASON_PASS_SCENE', 'REGISTER_SEASON_PASS_SCENE', 'ADDED_SEASON_PASS_SCENE',
  'PRACTICAL_LIST_SCENE', 'STYLEGUIDE_SCENE', 'FONT_SETUP_SCENE', 'FORM_ELEMENT_SCENE',
  'ASK_FOR_AUTO_EVENTS', 'EDIT_LANGUAGE_SCENE', 'ADD_PASS_SET_EMAIL_SCENE',
  'APP_ONLY_PASS_LIST_SCENE', 'PASS_SETTINGS_SCENE', 'SLIDE_UP_RIDE_PHOTO_SCENE',
]);

test('every scene factory names a screen that a navigator holds', () => {
  const routes = {
    ...mainRoutes,
    ...homeRoutes,
    ...shopRoutes,
    ...zulRoutes,
    ...profileRoutes,
    ...moreRoutes,
    ...buyVeloraCardRoutes,
    ...veloraCardRoutes,
  };
  const factories = { ...scenes, ...mitVeloraScenes, ...shopScenes, ...revurozavaScenes };
  const wrong = Object.entries(factories).filter(([, factory]) => {
    const { key, isMapBottomSheet } = (factory as (options: object) => SceneConfig)({});
    if (isMapBottomSheet) return false;
    return key in routes === withoutScreen.has(key);
  });
  expect(wrong.map(([name]) => name)).toEqual([]);
});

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
    const opened = config && !withoutScreen.has(config.key) ? config : scenes.getHomeScene();
    const { name: key, params } = getScreen();
    if (!isEqual({ key, params }, { key: opened.key, params: opened.data })) wrong.push(name);
  }
  expect(wrong).toEqual([]);
}, 30_000);
