import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { createTestApp } from '@/app/testApp';
import { languageOnStart } from '@/core/language/languageService';
import { setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { appStateService } from '@/platform/appStateService';
import { incomingUrls } from '@/platform/incomingUrls';
import { recordedCalls } from '@/platform/recordedCalls';

import { danishLabels } from '../../../park-server/texts/danishLabels';

import { MainNavigation } from './MainNavigation';

const { navigate, goBack } = navigationService;

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
};

const openApp = async (app = createTestApp({ labels: danishLabels })) => {
  const view = await act(async () =>
    render(
      <SafeAreaProvider initialMetrics={phone}>
        <Provider store={app.store}>
          <MainNavigation />
        </Provider>
      </SafeAreaProvider>,
    ),
  );
  return { ...app, ...view };
};

const run = (...errands: (() => unknown)[]) =>
  errands.reduce(
    (before, errand) =>
      before.then(() =>
        act(async () => {
          await errand();
        }),
      ),
    Promise.resolve(),
  );

type Options = { presentation?: string } | undefined;
type State = ReturnType<typeof navigationRef.getRootState> | undefined;
const names = (state: State) => state?.routes.map(({ name }) => name) ?? [];
const focused = (state: State) => state?.routes[state.index];
const nested = (route: { state?: unknown } | undefined) => route?.state as State;

/** What lies where: the stack of the tab on screen, then whatever is open above the tabs. */
function place() {
  const main = nested(navigationRef.getRootState()?.routes[0]);
  const tab = focused(nested(main?.routes[0]));
  return [names(nested(tab)), ...names(main).slice(1)].flat().join(' ');
}

beforeEach(() => {
  recordedCalls.splice(0);
  // Of functions among the parameters.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
// A new mount starts where the last one ended.
const openFresh = async () => {
  const app = await openApp();
  await run(navigationService.popToTop);
  return app;
};

const events = (name: string) =>
  recordedCalls.filter(({ args }) => args[0] === name).map(({ args }) => args[1]);

const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 50));

const terms = () => navigate('TERMS_SCENE', { isLogin: true });
const settings = () => navigate('SETTINGS_SCENE');
const product = (id: string) => () =>
  navigate('SHOP_CATEGORY_PRODUCT_SCENE', { id, disableCalendarReset: false });
/** Several requests before React draws again; each finds the screen of the one before in front. */
const together =
  (...errands: (() => unknown)[]) =>
  () =>
    errands.forEach((errand) => errand());
const select = () => navigate('UI_SELECT_SCENE', { options: [], onChange: () => {} });

test('a full screen stays one above a modal screen', async () => {
  await openFresh();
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
    'two screens in one turn, in a tab that was never shown',
    [together(settings, select)],
    'MORE_TAB_SCENE SETTINGS_SCENE UI_SELECT_SCENE',
  ],
  [
    'the second of two tabs in one turn, each above its first screen',
    [together(product('1'), settings)],
    'MORE_TAB_SCENE SETTINGS_SCENE',
  ],
  [
    '… and keeps what was opened in the first',
    [together(product('1'), settings), () => navigate('SHOP_CATEGORY_SCENE', { id: '1' })],
    'SHOP_PRODUCTS_SCENE SHOP_CATEGORY_PRODUCT_SCENE SHOP_CATEGORY_SCENE',
  ],
  [
    'tabs shown before, in one turn',
    [product('1'), settings, together(product('2'), settings, terms)],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
  [
    'a tab’s screen in the turn in which all starts afresh',
    [settings, together(navigationService.popToTop, settings, terms)],
    'MORE_TAB_SCENE SETTINGS_SCENE TERMS_SCENE',
  ],
])('opens %s', async (_, errands, expected) => {
  await openFresh();
  await run(...errands);
  expect(place()).toBe(expected);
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
    [product('1'), terms, () => navigationService.removeFromFlowNew(['SHOP_PRODUCTS_TAB'])],
    'SHOP_PRODUCTS_SCENE TERMS_SCENE',
  ],
])('closes %s', async (_, errands, expected) => {
  await openFresh();
  await run(...errands);
  expect(place()).toBe(expected);
});

test('a finished flow also leaves the stack inside a screen', async () => {
  await openFresh();
  await run(card, removeCard, terms, remove('CARD_REMOVAL_CONFIRM_SCENE', 'TERMS_SCENE'));
  expect(navigationService.getCurrentRoute()).toMatchObject({
    name: 'VELORA_CARD_DETAILS_START_SCENE',
    params: { index: 1 },
  });
});

test('an unknown screen is reported and moves nothing', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  await openFresh();
  await run(settings, () => navigate('PROFILE_SCENE'));
  expect(place()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');
  expect(log).toHaveBeenCalledWith('UNHANDLED', expect.stringContaining('PROFILE_SCENE'));
  expect(events('unhandled_navigation_action')).toHaveLength(1);
  log.mockRestore();
});

test('the tab bar names its buttons, keeps each tab, and leads back to its first screen', async () => {
  await openFresh();
  expect(screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-label'))).toEqual([
    'Zul',
    'MitVelora',
    'Forside',
    'Køb',
    'Mere',
  ]);
  const press = (name: string) => () => fireEvent.click(screen.getByRole('tab', { name }));
  await run(settings, press('Forside'), press('Mere'));
  expect(place()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');
  await run(press('Mere'), nextFrame);
  expect(place()).toBe('MORE_TAB_SCENE');
  expect(screen.getByRole('tab', { selected: true }).getAttribute('aria-label')).toBe('Mere');
  expect(events('click').at(-1)).toEqual({ Menu: 'mere', button: 'mere' });
});

test('a new mount starts where the last one ended, and hears everything once', async () => {
  const urls = new Set<(url: string) => void>();
  jest.spyOn(incomingUrls, 'listen').mockImplementation((listener) => {
    urls.add(listener);
    return { remove: () => urls.delete(listener) };
  });
  const app = await openFresh();
  languageOnStart();
  await run(settings, terms, goBack, () => app.store.dispatch(setLoadingAnimationFinished()));
  app.unmount();
  await openApp(app);
  expect(place()).toBe('MORE_TAB_SCENE SETTINGS_SCENE');

  const before = app.actions.length;
  await run(
    () => appStateService.handleAppStateChange('background'),
    () => appStateService.handleAppStateChange('active'),
    () => urls.forEach((listener) => listener('vuruzaziv://app:1')),
    () => globalThis.dispatchEvent(new Event('popstate')),
  );
  const heard = [
    'LOAD_REQUEST',
    'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST',
    'URL_SCHEME_LINK_REQUEST',
    'ANDROID_BACK_REQUEST',
  ];
  const types = app.actions.slice(before).map(({ type }) => type);
  expect(types.filter((type) => heard.includes(type))).toEqual(heard);
});
