import { act } from 'react';

import { createTestApp, type TestAppOptions } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
import { settingsSelector } from '@/core/config/settingsSlice';
import { noteTap, whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { danishTexts } from '@/core/language/danishTexts';
import { englishTexts } from '@/core/language/englishTexts';
import { changeLanguage, languageOnStart } from '@/core/language/languageService';
import { textSelector } from '@/core/language/textSlice';
import { loadRequest, startupRequest, switchEnvironmentRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY, HOUR, MINUTE } from '@/core/time/durations';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';
import { deviceFacts } from '@/platform/deviceFacts';
import { keyValueStore } from '@/platform/keyValueStore';

import { createPark } from '../../../park-server/createPark';
import type { Mood } from '../../../park-server/moods';
import { createAppStore } from '../store';

import { LoadingScene } from './LoadingScene';

holdClock();

/** Starts the app with a home screen to navigate to. */
function start(options?: TestAppOptions) {
  const app = createTestApp(options);
  app.render();
  return app;
}

test.each([
  ['fast', 0],
  ['slow', 20_000],
])('on a %s network a new language loads its texts and lists', async (_, delay) => {
  const { store, park } = start();
  store.dispatch(loadRequest());
  await advanceClock();
  park.moods.add({ path: 'GetData', delay });
  changeLanguage('en', store.dispatch);
  await advanceClock(delay + 5000);
  expect(settingsSelector.getAppLanguage(store.getState())).toBe('en');
  expect(textSelector.text(store.getState(), 'Cancel')).toBe(englishTexts.Cancel);
  expect(persistentStorage.rides.getKey()).toBe('rides_en');
  expect(persistentStorage.rides.get()?.length).toBeGreaterThan(0);
  expect(park.log.length).toBeGreaterThan(0);
});

test('a language that was changed without a connection gets the member’s cards later', async () => {
  const { store, park, logIn, advance, requests } = start();
  await logIn('signe');
  for (const language of ['en', 'da'] as const) {
    changeLanguage(language, store.dispatch);
    await advance();
  }
  park.moods.add({ path: '*', drop: true });
  changeLanguage('en', store.dispatch);
  await advance();
  park.moods.clear();
  const before = requests('GetProfile');
  store.dispatch(loadRequest());
  await advance();
  expect(requests('GetProfile')).toBe(before + 1);
});

test('after a failed change of language, the member’s cards are in the old language', async () => {
  const { store, park, logIn, advance } = start();
  await logIn('signe');
  store.dispatch(loadRequest());
  await advance();
  const names = () => JSON.stringify(persistentStorage.profile.get()?.tickets);
  const before = names();
  park.moods.add({ path: 'GetData', drop: true });
  changeLanguage('en', store.dispatch);
  await advance(60_000);
  expect(settingsSelector.getAppLanguage(store.getState())).toBe('da');
  expect(names()).toBe(before);
});

test.each<[string, Mood]>([
  ['without a connection', { path: '*', drop: true }],
  ['when the server is silent', { path: '*', delay: 60_000 }],
])('%s the app returns to the old language and says why', async (_, mood) => {
  const { store, park, alert, advance } = start();
  store.dispatch(loadRequest());
  await advance();
  park.moods.add(mood);
  changeLanguage('en', store.dispatch);
  // The visitor may close the app at any moment of the change.
  expect(await keyValueStore.getItem('Language')).toBe('"da"');
  // Android may create the app's window anew.
  languageOnStart();
  store.dispatch(loadRequest());
  await advance(35_000);
  expect(alert()).toBe(danishTexts.LanguageNotLoaded);
  expect(settingsSelector.getAppLanguage(store.getState())).toBe('da');
  expect(textSelector.text(store.getState(), 'Cancel')).toBe(danishTexts.Cancel);
  expect(store.getState().ride.rides.length).toBeGreaterThan(0);
  expect(mainSelector.showLoading(store.getState())).toBe(false);
  await advance(60_000);
  expect(await keyValueStore.getItem('Language')).toBe('"da"');
  expect(store.getState().ride.rides).toEqual(persistentStorage.rides.get());
});

test('a push token that arrives during the first load is sent after it', async () => {
  const { store, park } = start({ park: { moods: [{ path: 'GetData', delay: 3000 }] } });
  persistentStorage.pushNotificationPermissionGiven.set(true);
  store.dispatch(startupRequest());
  await advanceClock(1000);
  persistentStorage.pushNotificationToken.set('new');
  await advanceClock(5000);
  expect(park.phones.pushTokens).toEqual(['new']);
});

test('an app that a push message has started asks for nothing until the visitor opens it', async () => {
  const show = (value: DocumentVisibilityState) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  show('hidden');
  const { store, park } = start();
  store.dispatch(startupRequest());
  await advanceClock(60_000);
  expect(park.log).toEqual([]);
  show('visible');
  await advanceClock();
  expect(store.getState().ride.rides.length).toBeGreaterThan(0);
});

test('switching the server removes the login and the lists of the old one', async () => {
  const { store, actions } = start();
  persistentStorage.loginToken.set('secret');
  persistentStorage.shopCarousel.set([{ id: 'old' }]);
  store.dispatch(switchEnvironmentRequest());
  await advanceClock();
  expect(persistentStorage.loginToken.get()).toBeNull();
  expect(persistentStorage.shopCarousel.get()).toEqual([]);
  expect(mainSelector.showLoading(store.getState())).toBe(true);
  expect(actions.map(({ type }) => type)).toContain('LOG_OUT_REQUEST');
});

test.each([
  ['a phone below the required version', 28, 0, 29, true],
  ['a phone with the required version', 29, 0, 29, false],
  ['a requirement that the server has removed', 28, 29, 0, false],
  ['no Android', null, 0, 29, false],
])('%s: the upgrade screen shows or not', async (_, level, stored, demanded, shows) => {
  jest.replaceProperty(deviceFacts, 'androidApiLevel', level);
  const { store } = start({
    park: { settings: { KillSwitchSettings: { TargetAndroidApiVersion: demanded } } },
  });
  persistentStorage.targetAndroidApiVersion.set(stored);
  store.dispatch(loadRequest());
  await advanceClock();
  expect(mainSelector.showAndroidKillSwitch(store.getState())).toBe(shows);
  expect(mainSelector.loadedFinished(store.getState())).toBe(!shows);
});

/** Starts the app on a phone that was last used three days ago. */
async function startAgain(moods: Mood[]) {
  const { store } = start();
  store.dispatch(loadRequest());
  await advanceClock();
  const old = Date.now() - 3 * DAY;
  for (const [name, entry] of Object.entries(persistentStorage)) {
    if (name.startsWith('lastUpdated') && entry.get()) entry.set(old as never, true);
  }
  const app = createAppStore();
  const park = createPark({ moods });
  globalThis.fetch = park.fetch as unknown as typeof fetch;
  app.dispatch(loadRequest());
  return { store: app, park };
}

test('without an answer the app opens after a few seconds, and uses the late answer', async () => {
  const { store, park } = await startAgain([{ path: '*', delay: 20_000 }]);
  park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed: true } });
  await advanceClock(4000);
  expect(mainSelector.loadedFinished(store.getState())).toBe(false);
  await advanceClock(3000);
  expect(mainSelector.loadedFinished(store.getState())).toBe(true);
  expect(store.getState().ride.rides.length).toBeGreaterThan(0);
  expect(mainSelector.showKillSwitch(store.getState())).toBe(false);
  await advanceClock(30_000);
  expect(mainSelector.showKillSwitch(store.getState())).toBe(true);
});

type App = Awaited<ReturnType<typeof openAs>>;

/** Each returns what ends it. */
const occupations = {
  async 'shows a ticket'({ store }: App) {
    const items = mitVeloraSelector.tickets(store.getState())!;
    const params = { items, index: 0, itemType: 'ticket', receipt: false } as const;
    await act(async () => navigationService.navigate('SCANNABLE_FULL_SCREEN_SCENE', params));
    return () => act(async () => navigationService.goBack());
  },
  async 'waits for the code of one of several tickets'(app: App) {
    const profile = mitVeloraSelector.profile(app.store.getState())!;
    const tickets = profile.tickets.map((ticket) => ({ ...ticket, imageUrl: '' }));
    app.park.moods.add({ path: 'GetProfile', drop: true });
    await app.send(setProfile({ ...profile, tickets }));
    return occupations['shows a ticket'](app);
  },
  async 'pays on the bank’s page'({ send }: App) {
    await send(setPaymentUrl('https://bank.test/pay?id=1'));
    await act(async () => navigationService.navigate('APP_SHOP_PAYING_WEBVIEW_SCENE'));
    return () => send(setPaymentUrl(''));
  },
  async 'has a dialog of the phone open'(_: App) {
    let close = () => {};
    void whileDialogIsOpen(new Promise<void>((resolve) => (close = resolve)));
    return async () => close();
  },
};

/** The server closes this version while a member is busy. The member then returns to the app. */
async function closeVersion(occupation: keyof typeof occupations) {
  const app = await openAs('signe');
  const finish = await occupations[occupation](app);
  const setClosed = (IsVersionClosed: boolean) =>
    app.park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed } });
  const comeBack = async (after = HOUR) => {
    jest.setSystemTime(Date.now() + after);
    await app.send(loadRequest());
    await advanceClock(MINUTE);
    return mainSelector.showKillSwitch(app.store.getState());
  };
  setClosed(true);
  return { ...app, finish, setClosed, comeBack };
}

test.each(Object.keys(occupations) as (keyof typeof occupations)[])(
  'the message about a closed version waits while a member %s',
  async (occupation) => {
    const { store, finish, comeBack } = await closeVersion(occupation);
    expect(await comeBack()).toBe(false);
    expect(mainSelector.loadedFinished(store.getState())).toBe(true);
    await finish();
    await advanceClock(15_000);
    expect(mainSelector.showKillSwitch(store.getState())).toBe(true);
  },
);

test('who returns at the gate can open a ticket before a closed version is covered', async () => {
  const app = await openAs('signe');
  app.park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed: true } });
  jest.setSystemTime(Date.now() + HOUR);
  await app.send(loadRequest());
  await advanceClock(8000);
  await occupations['shows a ticket'](app);
  await advanceClock(MINUTE);
  expect(mainSelector.showKillSwitch(app.store.getState())).toBe(false);
});

test('who waits for a code in vain soon reads that the app needs a new version', async () => {
  const { store, comeBack } = await closeVersion('waits for the code of one of several tickets');
  expect(await comeBack()).toBe(false);
  await advanceClock(15_000);
  expect(mainSelector.showKillSwitch(store.getState())).toBe(true);
});

test('the message about a closed version waits for a pause between taps', async () => {
  const { park, send, store } = await openAs('signe');
  park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed: true } });
  jest.setSystemTime(Date.now() + HOUR);
  noteTap();
  await send(loadRequest());
  for (let taps = 0; taps < 10; taps += 1) {
    await advanceClock(4000);
    noteTap();
  }
  expect(mainSelector.showKillSwitch(store.getState())).toBe(false);
  await advanceClock(12_000);
  expect(mainSelector.showKillSwitch(store.getState())).toBe(true);
});

test('a version that was opened again meanwhile stays open', async () => {
  const { store, finish, setClosed, comeBack } = await closeVersion('shows a ticket');
  expect(await comeBack()).toBe(false);
  setClosed(false);
  expect(await comeBack()).toBe(false);
  await finish();
  await advanceClock(MINUTE);
  expect(mainSelector.showKillSwitch(store.getState())).toBe(false);
});

test('nobody keeps a closed version for days by leaving a ticket open', async () => {
  const { comeBack } = await closeVersion('shows a ticket');
  expect(await comeBack()).toBe(false);
  expect(await comeBack(20 * HOUR)).toBe(false);
  expect(await comeBack(5 * HOUR)).toBe(true);
});

test('lists whose requests were lost are asked for again, with longer and longer pauses', async () => {
  const { store, park } = await startAgain([{ path: '*', drop: true }]);
  const asked = () => park.log.filter(({ path }) => path.endsWith('GetData')).length;
  const places = () => store.getState().location.locations;
  park.lists.replace('locations', []);
  await advanceClock(4 * HOUR);
  expect(asked()).toBeLessThan(30);
  expect(mainSelector.showErrorModal(store.getState()).show).toBe(false);
  expect(places()).not.toEqual([]);

  park.moods.clear();
  await advanceClock(4 * HOUR);
  expect(places()).toEqual([]);
  const before = asked();
  await advanceClock(DAY);
  expect(asked()).toBe(before);
});

test('a load also brings the events if it cancels the one that was waiting for them', async () => {
  const others: Mood = { path: 'GetData', times: 1 };
  const { store, park } = await startAgain([{ ...others, delay: MINUTE }, others]);
  park.lists.replace('events', []);
  await advanceClock(8000);
  expect(store.getState().event.events).not.toEqual([]);
  store.dispatch(loadRequest());
  await advanceClock();
  expect(store.getState().event.events).toEqual([]);
});

test('the alert about missing data closes when a newer load cancels its load', async () => {
  const { store, park, alert } = start({ park: { moods: [{ path: '*', drop: true }] } });
  store.dispatch(loadRequest());
  await advanceClock();
  expect(alert()).toBeDefined();
  park.moods.clear();
  store.dispatch(loadRequest());
  await advanceClock();
  expect(alert()).toBeUndefined();
  expect(mainSelector.loadedFinished(store.getState())).toBe(true);
});

test('the first loading screen of each run starts the app, a later one only loads the data', () => {
  for (let run = 0; run < 2; run += 1) {
    const { render, actions } = createTestApp();
    render(<LoadingScene />).unmount();
    render(<LoadingScene />);
    const requests = actions.filter(({ type }) => /^(STARTUP|LOAD)_REQUEST$/.test(type));
    expect(requests).toEqual([startupRequest(), loadRequest()]);
  }
});
