import { act, cleanup, fireEvent, screen } from '@testing-library/react';

import { hideLogs } from '@/app/testClock';
import { openNavigation } from '@/app/testNavigation';
import { languageOnStart } from '@/core/language/languageService';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { appStateService } from '@/platform/appStateService';
import { recordedCalls } from '@/platform/recordedCalls';

import { danishLabels } from '../../../park-server/texts/danishLabels';

const { navigate, goBack } = navigationService;

const run = (...steps: (() => unknown)[]) =>
  steps.reduce(
    (before, step) =>
      before.then(() =>
        act(async () => {
          await step();
        }),
      ),
    Promise.resolve(),
  );

type Options = { presentation?: string } | undefined;
type State = ReturnType<typeof navigationRef.getRootState> | undefined;
const names = (state: State) => state?.routes.map(({ name }) => name) ?? [];
const focused = (state: State) => state?.routes[state.index];
const nested = (route: { state?: unknown } | undefined) => route?.state as State;

/** The names of the open screens: those in the current tab, then those above the tabs. */
function openScreens() {
  const main = nested(navigationRef.getRootState()?.routes[0]);
  const tab = focused(nested(main?.routes[0]));
  return [names(nested(tab)), ...names(main).slice(1)].flat().join(' ');
}

// Warns about functions in the parameters.
hideLogs('warn');

const openApp = () => openNavigation({ labels: danishLabels });

const events = (name: string) =>
  recordedCalls.filter(({ args }) => args[0] === name).map(({ args }) => args[1]);

const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 50));

const terms = () => navigate('TERMS_SCENE', { isLogin: true });
const settings = () => navigate('SETTINGS_SCENE');
const product = (id: string) => () =>
  navigate('SHOP_CATEGORY_PRODUCT_SCENE', { id, disableCalendarReset: false });
/**
 * Runs several steps before React renders again. Each must see the result of the one before.
 */
const inOneTurn =
  (...steps: (() => unknown)[]) =>
  () =>
    steps.forEach((step) => step());
const select = () => navigate('UI_SELECT_SCENE', { options: [], onChange: () => {} });

test('a full screen stays full screen above a modal screen', async () => {
  await openApp();
  const presentation = () => (navigationRef.getCurrentOptions() as Options)?.presentation;
  await run(select);
  expect(presentation()).toBeUndefined();
  await run(goBack, terms, select);
  expect(presentation()).toBe('fullScreenModal');
});

test.each([
  [
    'a screen of a tab that was never shown, above its first',
    [settings],
    'MORE_TAB_SCENE SETTINGS_SCENE',
  ],
  ['… and back leads to that first screen', [settings, goBack], 'MORE_TAB_SCENE'],
  ['… and back from there to the home tab', [settings, goBack, goBack], 'HOME_SCENE'],
  [
    'a modal over the tab as it was',
    [settings, terms],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
  ['a tab’s screen from a modal, which closes', [terms, settings], 'MORE_TAB_SCENE SETTINGS_SCENE'],
  [
    'a screen that is open already, by going back',
    [settings, select, settings],
    'MORE_TAB_SCENE SETTINGS_SCENE',
  ],
  [
    'a choice inside the more tab',
    [settings, select],
    'MORE_TAB_SCENE SETTINGS_SCENE UI_SELECT_SCENE',
  ],
  [
    'another product above the open one, the same one not again',
    [product('1'), product('2'), product('2')],
    'SHOP_PRODUCTS_SCENE SHOP_CATEGORY_PRODUCT_SCENE SHOP_CATEGORY_PRODUCT_SCENE',
  ],
  [
    'a page above another one of its kind',
    ['1', '2'].flatMap((id) => [
      () => navigate('RIDE_DETAILS_SCENE', { id }),
      () => navigate('FOOD_SCENE', { id }),
      () => navigate('EVENT_SCENE_NEW', { id }),
      () => navigate('PAGE_SCENE', { pageType: 1, pageId: id }),
      () => navigate('CAMPAIGN_SCENE', { campaignId: id }),
    ]),
    `HOME_SCENE${' RIDE_DETAILS_SCENE FOOD_SCENE EVENT_SCENE_NEW PAGE_SCENE CAMPAIGN_SCENE'.repeat(2)}`,
  ],
  [
    'the map of another place above the open one',
    ['1', '2', '2'].map((id) => () => navigate('MAP_SCENE', { id })),
    'HOME_SCENE MAP_SCENE MAP_SCENE',
  ],
  [
    'two screens in one turn, in a tab that was never shown',
    [inOneTurn(settings, select)],
    'MORE_TAB_SCENE SETTINGS_SCENE UI_SELECT_SCENE',
  ],
  [
    'the second of two tabs in one turn, each above its first screen',
    [inOneTurn(product('1'), settings)],
    'MORE_TAB_SCENE SETTINGS_SCENE',
  ],
  [
    '… and keeps what was opened in the first',
    [inOneTurn(product('1'), settings), () => navigate('SHOP_CATEGORY_SCENE', { id: '1' })],
    'SHOP_PRODUCTS_SCENE SHOP_CATEGORY_PRODUCT_SCENE SHOP_CATEGORY_SCENE',
  ],
  [
    'tabs shown before, in one turn',
    [product('1'), settings, inOneTurn(product('2'), settings, terms)],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
  [
    'a tab’s screen in the turn in which all starts afresh',
    [settings, inOneTurn(navigationService.popToTop, settings, terms)],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
])('opens %s', async (_, steps, expected) => {
  await openApp();
  await run(...steps);
  expect(openScreens()).toBe(expected);
});

const basket = () => navigate('APP_SHOP_BASKET_SCENE');
const paying = () =>
  navigate('APP_SHOP_PAYING_SCENE', { isMembershipSubscriptionPaymentChange: false });
const card = () => navigate('VELORA_CARD_DETAILS_SCENE', { index: 1 });
const removeCard = () => navigate('CARD_REMOVAL_CONFIRM_SCENE', { visualId: '1' });
const remove =
  (...keys: SceneKey[]) =>
  () =>
    navigationService.removeFromFlow(keys);

test.each([
  [
    'the named screens of a flow',
    [settings, basket, paying, terms, remove('APP_SHOP_BASKET_SCENE', 'APP_SHOP_PAYING_SCENE')],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
  [
    'nothing when none of them is open',
    [settings, terms, remove('APP_SHOP_BASKET_SCENE')],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
  ['never the last screen of a stack', [remove('HOME_SCENE')], 'HOME_SCENE'],
  [
    'two screens at once',
    [basket, paying, terms, () => navigationService.popMany(2)],
    'HOME_SCENE APP_SHOP_BASKET_SCENE',
  ],
  [
    'all above the tabs, which stay as they are',
    [settings, terms, basket, navigationService.popToTab],
    'MORE_TAB_SCENE SETTINGS_SCENE',
  ],
  ['everything', [settings, terms, navigationService.popToTop], 'HOME_SCENE'],
  [
    'the shop tab’s screens after a purchase',
    [product('1'), terms, () => navigationService.resetTab('SHOP_PRODUCTS_TAB')],
    'SHOP_PRODUCTS_SCENE TERMS_SCENE',
  ],
])('closes %s', async (_, steps, expected) => {
  await openApp();
  await run(...steps);
  expect(openScreens()).toBe(expected);
});

test('the screens of a finished flow are also removed from an inner stack', async () => {
  await openApp();
  await run(card, removeCard, terms, remove('CARD_REMOVAL_CONFIRM_SCENE', 'TERMS_SCENE'));
  expect(navigationService.getCurrentRoute()).toMatchObject({
    name: 'VELORA_CARD_DETAILS_START_SCENE',
    params: { index: 1 },
  });
});

test('an unknown screen is reported and changes nothing', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  await openApp();
  await run(settings, () => navigate('PROFILE_SCENE'));
  expect(openScreens()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');
  expect(log).toHaveBeenCalledWith('UNHANDLED', expect.stringContaining('PROFILE_SCENE'));
  expect(events('unhandled_navigation_action')).toHaveLength(1);
});

test('the tab bar has labels, keeps the screens of each tab, and returns to its first screen', async () => {
  await openApp();
  expect(screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-label'))).toEqual([
    'Zul',
    'MitVelora',
    'Forside',
    'Køb',
    'Mere',
  ]);
  const press = (name: string) => () => fireEvent.click(screen.getByRole('tab', { name }));
  await run(settings, press('Forside'), press('Mere'));
  expect(openScreens()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');
  await run(press('Mere'), nextFrame);
  expect(openScreens()).toBe('MORE_TAB_SCENE');
  expect(screen.getByRole('tab', { selected: true }).getAttribute('aria-label')).toBe('Mere');
  expect(events('click').at(-1)).toEqual({ Menu: 'mere', button: 'mere' });
});

test('a new mount restores the last screen, and receives each event once', async () => {
  const app = await openApp();
  languageOnStart();
  await run(settings, terms, goBack);
  cleanup();
  await app.mount();
  expect(openScreens()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');

  const before = app.actions.length;
  await run(
    () => appStateService.handleAppStateChange('background'),
    () => appStateService.handleAppStateChange('active'),
    () => globalThis.dispatchEvent(new Event('popstate')),
  );
  const expectedTypes = [
    'LOAD_REQUEST',
    'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST',
    'ANDROID_BACK_REQUEST',
  ];
  const types = app.actions.slice(before).map(({ type }) => type);
  expect(types.filter((type) => expectedTypes.includes(type))).toEqual(expectedTypes);
});
