import { act } from '@testing-library/react';
import { put, take } from 'typed-redux-saga';

import { hideLogs, holdClock } from '@/app/testClock';
import { getScreen, openAs, openNavigation } from '@/app/testNavigation';
import { setInitialLoadCompleted } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { assembleOneZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { setupZulData } from '@/features/zul/benefits/zulSlice';
import {
  appLinkRequest,
  linkRequest,
  ON_DID_NAVIGATE,
  rawLinkRequest,
} from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { recordedCalls } from '@/platform/recordedCalls';

hideLogs('error');
beforeEach(() => void jest.spyOn(globalThis, 'open').mockImplementation());

/** The address that was opened in another app, or else the current screen. */
function getResult() {
  const call = recordedCalls.find(({ name }) => name === 'urlOpener.open');
  return call ? { outside: call.args[0] } : getScreen();
}

const screen = (name: string, params?: object) => (params ? { name, params } : { name });
const home = screen('HOME_SCENE');
const ride = (id: string) => screen('RIDE_DETAILS_SCENE', { id });
const outside = (url: string) => ({ outside: url });
const inApp = (url: string) => screen('IN_APP_WEB_VIEW_SCENE', { url, referer: 'app' });

test.each([
  ['app:3|{A-1}', ride('{A-1}')],
  ['vuruzaziv://app:3|{A-1}', ride('{A-1}')],
  ['https://app:3|%7BA-1%7D', ride('{A-1}')],
  ['http://App:3|%7ba-1%7d', ride('{A-1}')],
  ['app:3|a|b', ride('a|b')],
  ['app:2||b', screen('FOOD_SCENE', { id: '' })],
  [
    'app:209|x',
    screen('PAGE_SCENE', { pageType: 5, pageId: '{E3844C6A-9478-4E90-84DB-C9A74A7AFC45}' }),
  ],
  ['app:103', screen('MAP_SCENE', { newMapFilters: ['filterOnGame', 'filterOnRide'] })],
  ['app:', home],
  ['app:x', home],
  ['app:9999', home],

  ['https://velora.example/a?b', inApp('https://velora.example/a?b')],
  ['https://blog.velora.example/a', inApp('https://blog.velora.example/a')],
  [' velora.example/a?b ', inApp('https://velora.example/a?b')],
  ['www.elsewhere.example', outside('https://www.elsewhere.example')],
  ['Tel:+4512345678', outside('tel:+4512345678')],
  ['/pages/terms', inApp('http://localhost/pages/terms')],
  ['/media/map.pdf', outside('http://localhost/media/map.pdf')],
  ['javascript:alert(1)', home],
  ['file:///etc/passwd', home],
])('the link %s opens %j', async (link, result) => {
  const { send } = await openNavigation();
  await send(rawLinkRequest(link));
  expect(getResult()).toEqual(result);
});

test.each([
  'https://elsewhere.example/velora.example?velora.example',
  'https://notvelora.example/',
  'https://velora.example.evil.example/',
  'https://velora.example@evil.example/',
  'mailto:park@velora.example',
  'tel:+4512345678',
])('the link %s leaves the app', async (link) => {
  const { send } = await openNavigation();
  await send(rawLinkRequest(link));
  expect(getResult()).toEqual(outside(link));
});

describe('a link without an id', () => {
  holdClock();

  test.each([0, 1, 2, 3, 4, 5, 8, 301])(
    'to page type %s says that the page is gone',
    async (type) => {
      const { send, advance } = await openAs();
      await send(linkRequest(type, ''));
      await advance();
      expect(document.body.textContent).toContain('Siden er væk');
    },
  );
});

test('the opened screen is tracked, also in another tab', async () => {
  const { send } = await openNavigation();
  await send(rawLinkRequest('app:600'));
  await send(rawLinkRequest('app:207'));
  await send(rawLinkRequest('app:200'));
  const categories = recordedCalls.flatMap(({ args }) =>
    args.flatMap((arg) => (arg as { pageCategory?: string } | undefined)?.pageCategory ?? []),
  );
  expect(categories).toEqual(['SHOP_PRODUCTS_SCENE', 'SETTINGS_SCENE', 'HOME_SCENE']);
});

test('after two requests in the same turn, the second screen is in front', async () => {
  const { store } = await openNavigation();
  await act(async () => {
    store.dispatch(appLinkRequest(scenes.getShopProductsScene()));
    store.dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')));
  });
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
});

test('a store page opens when the visitor agrees', async () => {
  const { send, press } = await openNavigation();
  const answer = async (button: string) => {
    await send(linkRequest(-1, 'https://store.example/velora', 'market'));
    await press(button);
  };
  await answer('Annuller');
  expect(getResult()).toEqual(home);
  await answer('Åbn');
  expect(getResult()).toEqual(outside('https://store.example/velora'));
});

test('a flow is notified about its navigation, also to a screen that does not exist', async () => {
  const { run, send, actions } = await openNavigation();
  await act(() =>
    run(function* () {
      yield* put(appLinkRequest(scenes.getAddPassAcceptScene()));
      yield* take(ON_DID_NAVIGATE);
    }),
  );
  const before = actions.length;
  await send(linkRequest(7, ''));
  expect(actions.slice(before).map(({ type }) => type)).toEqual(['LINK_REQUEST']);
});

test.each([
  [599, 'tickets', screen('SHOP_PRODUCTS_SCENE')],
  [599, 'package', home],
  [702, '', screen('ZUL_HOME_SCENE')],
  // A visitor who is not logged in has not loaded all benefits.
  [702, 'unknown', screen('ZUL_BENEFIT_DETAILS_SCENE', { id: 'unknown' })],
  [702, 'api-1', screen('ZUL_BENEFIT_DETAILS_SCENE', { id: 'api-1' })],
  [702, 'content-1', screen('ZUL_BENEFIT_DETAILS_SCENE', { id: 'api-1' })],
])('page type %i with "%s" opens %j', async (pageType, id, result) => {
  const { send, store } = await openNavigation();
  const noProducts = {
    productIds: [],
    featuredProductIds: [],
    kidProductIds: [],
    featuredKidProductIds: [],
  };
  persistentStorage.shopMenuConcepts.set([
    { ...noProducts, id: 'tickets', conceptType: 'AdultAndKidsEntranceTickets' },
    { ...noProducts, id: 'package', conceptType: 'Package' },
  ]);
  const benefits = [assembleOneZulBenefit({ Id: 'content-1', ApiId: 'api-1' })];
  await act(async () => store.dispatch(setupZulData({ campaignBenefits: benefits })));
  await send(linkRequest(pageType, id));
  expect(getResult()).toEqual(result);
});

test('a link in the page’s address is followed after the start', async () => {
  globalThis.history.replaceState(null, '', `/?link=${encodeURIComponent('app:3|{A}')}`);
  const { send } = await openNavigation();
  await send(setInitialLoadCompleted());
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  expect(getResult()).toEqual(ride('{A}'));
});

test('a production build ignores typed links', () => {
  jest.resetModules();
  jest.doMock('@/core/config/buildConfig', () => ({
    ...jest.requireActual('@/core/config/buildConfig'),
    isProduction: () => true,
  }));
  Reflect.deleteProperty(globalThis, 'velora');
  const { typedLinks } = jest.requireActual('./typedLinks');
  expect(typedLinks()).toEqual([]);
  expect(globalThis).not.toHaveProperty('velora');
});
