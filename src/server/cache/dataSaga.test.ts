import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';
import { getAppVersionNoBuildNumber } from '@/core/config/buildConfig';
import { textSelector } from '@/core/language/textSlice';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import { DAY } from '@/core/time/durations';
import { keyValueStore } from '@/platform/keyValueStore';
import { beginRun } from '@/platform/perRun';

import type { Mood } from '../../../park-server/moods';

import type { AppDataWire } from './appDataWire';
import {
  dataSaga,
  needsRequiredData,
  resetDataSagas,
  shouldShowLoadingScene,
  type DataRunFlags,
} from './dataSaga';

const version = getAppVersionNoBuildNumber();
const list = (...Data: unknown[]) => ({ Data, LastUpdatedUtc: '/Date(1800000000000)/' });

hideLogs('log');

/** Starts with complete data on the phone, then receives this reply from the park. */
async function receive(reply: Partial<Record<keyof AppDataWire, unknown>>) {
  const app = createTestApp();
  await app.run(dataSaga);
  app.park.moods.add({ path: 'GetData', text: JSON.stringify(reply) });
  storage.reloadOnStartup.set(true);
  await app.run(dataSaga, { refresh: true });
  return app;
}

test('a new phone needs data before the app opens, and one data run fetches all of it', async () => {
  const app = createTestApp();
  expect(shouldShowLoadingScene()).toBe(true);
  expect(needsRequiredData()).toEqual({
    hasMissingData: true,
    missingDataList: ['[frontpageCampaign-res:false-dt:true]'],
  });

  await app.run(dataSaga);
  expect(needsRequiredData().hasMissingData).toBe(false);
  expect(textSelector.getText(app.store.getState())('AppTabNavigationMore')).toBe('Mere');

  const asked = app.park.log.length;
  await app.run(dataSaga);
  expect(app.park.log).toHaveLength(asked);
});

test('a new visitor also gets lists that the server does not find by their name', async () => {
  const app = createTestApp();
  const { read } = app.park.lists;
  // This server finds only the events.
  jest
    .spyOn(app.park.lists, 'read')
    .mockImplementation((language, names) => read(language, names && ['events']));
  await app.run(dataSaga);
  expect(needsRequiredData().hasMissingData).toBe(false);
  expect(storage.openingHoursData.get()).not.toEqual([]);
});

test('a new visitor gets in without the lists that the first screens do not need', async () => {
  const app = createTestApp();
  const text = JSON.stringify({
    labels: list(),
    frontpageCampaign: list(),
    passInfo: list(),
    shopUpsellRules: list(),
    shopPrices: null,
  });
  app.park.moods.add({ path: 'GetData', text });
  await app.run(dataSaga);
  expect(needsRequiredData().hasMissingData).toBe(false);
});

test.each<[string, Parameters<typeof receive>[0], keyof typeof storage, number | 'as before']>([
  ['stays when the reply leaves it out', {}, 'locations', 'as before'],
  ['is emptied by an empty one', { locations: list() }, 'locations', 0],
  ['that may not be empty stays', { openingHours: list() }, 'openingHoursData', 'as before'],
  ['of season cards stays too', { passInfo: list() }, 'passInfos', 'as before'],
  ['of texts stays too', { labels: list() }, 'labelItems', 'as before'],
  ['that cannot be read stays', { inputs: { Data: {} }, labels: list() }, 'inputs', 'as before'],
  [
    'is updated even if another one cannot be read',
    { inputs: {}, locations: list() },
    'locations',
    0,
  ],
  [
    'of shortcuts needs no new settings',
    { frontpageDiamonds: list({ Id: '1' }) },
    'frontpageDiamonds',
    1,
  ],
])('a stored list %s', async (_, reply, name, length) => {
  const before = createTestApp();
  await before.run(dataSaga);
  const stored = storage[name].get() as unknown[];
  expect(stored.length).toBeGreaterThan(0);

  await receive(reply);
  expect(storage[name].get()).toHaveLength(length === 'as before' ? stored.length : length);
});

test('a new phone soon gets a list that was empty by mistake', async () => {
  const text = JSON.stringify({ shopCategories: list() });
  const app = createTestApp({ park: { moods: [{ path: 'GetData', text, times: 2 }] } });
  await app.run(dataSaga);
  await app.run(dataSaga, { shopCategories: true, refresh: true });
  expect(storage.shopCategories.get()?.length).toBeGreaterThan(0);
});

test('after an empty list, only that list is loaded in full', async () => {
  const app = createTestApp();
  await app.run(dataSaga);
  app.park.moods.add({ path: 'GetData', text: JSON.stringify({ food: list() }), times: 1 });
  await app.run(dataSaga, { food: true, refresh: true });
  const isSent = jest.spyOn(app.park.lists, 'read');
  await app.run(dataSaga, { food: true, rides: true, refresh: true });
  const inFull = isSent.mock.calls.flatMap(([, wanted, since]) => (since ? [] : wanted));
  expect(inFull).toEqual(['food']);
  expect(storage.foods.get()?.length).toBeGreaterThan(0);
});

test('a refresh of all lists counts as an update of the app, also if one must come in full', async () => {
  const app = createTestApp();
  await app.logIn('signe');
  await app.run(dataSaga);
  app.park.moods.add({ path: 'GetData', text: JSON.stringify({ food: list() }), times: 1 });
  await app.run(dataSaga, { food: true, refresh: true });
  const nextMonth = Date.now() + 31 * DAY;
  jest.spyOn(Date, 'now').mockReturnValue(nextMonth);
  await app.run(dataSaga, { refresh: true });
  expect(storage.lastUpdatedApp.get()).toBe(nextMonth);
});

test('a list that does not fit on a full phone is loaded again at the next start', async () => {
  const app = createTestApp();
  const { setItem } = keyValueStore;
  jest.spyOn(keyValueStore, 'setItem').mockImplementation(async (key, text) => {
    if (key.startsWith('foods')) throw new Error('full');
    await setItem(key, text);
  });
  await app.run(dataSaga);
  expect(storage.foods.get()?.length).toBeGreaterThan(0);
  expect(storage.lastUpdatedFood.get()).not.toBeNull();
  expect(await keyValueStore.getItem(storage.lastUpdatedFood.getKey())).toBeNull();
  expect(await keyValueStore.getItem(storage.lastUpdatedEvent.getKey())).not.toBeNull();
});

test('null empties the carousel', async () => {
  createTestApp();
  await receive({ shopCarousel: list({ Id: '1' }) });
  expect(storage.shopCarousel.get()).toHaveLength(1);
  await receive({ shopCarousel: null });
  expect(storage.shopCarousel.get()).toEqual([]);
});

test('a broken record does not affect the others', async () => {
  const app = await receive({
    inputs: list({ Id: '1', InputId: 'Email', InputType: 0, Label: 'E-mail' }),
  });
  const broken = { Id: null, InputId: 'Email', InputType: 0, Label: 'Mail' };
  const sound = { Id: '2', InputId: 'Name', InputType: 0, Label: 'Navn' };
  app.park.moods.add({
    path: 'GetData',
    text: JSON.stringify({ inputs: list(broken, null, sound) }),
  });
  await app.run(dataSaga, { inputs: true, refresh: true });
  expect(storage.inputs.get()?.map(({ Label }) => Label)).toEqual(['Navn']);
});

test('after a failed run the stored data is kept, and the next run asks for everything', async () => {
  const app = createTestApp();
  await app.run(dataSaga);
  const rides = storage.rides.get();
  app.park.moods.add({ path: 'GetData', status: 500 });
  await app.run(dataSaga, { rides: true, refresh: true });
  expect(storage.rides.get()).toBe(rides);
  expect(storage.reloadOnStartup.get()).toBe(true);
});

test.each<[string, Mood, DataRunFlags]>([
  ['another list has arrived', { path: 'GetData' }, { frontpageCampaign: true, refresh: true }],
  ['the server has reported an error', { path: 'GetData', text: '{"error":"Busy"}' }, {}],
])('a list whose request was lost is asked for again, also after %s', async (_, mood, flags) => {
  const app = createTestApp();
  await app.run(dataSaga);
  app.park.lists.replace('openingHours', [{ Id: '1' }]);
  app.park.moods.add({ path: 'GetData', drop: true, times: 1 });
  await app.run(dataSaga, { openingHours: true, refresh: true });
  storage.reloadOnStartup.set(false);

  app.park.moods.add({ ...mood, times: 1 });
  await app.run(dataSaga, flags);
  storage.reloadOnStartup.set(false);
  await app.run(dataSaga);
  expect(storage.openingHoursData.get()).toHaveLength(1);
});

test('the events are asked for at the next start if the last one brought only the other lists', async () => {
  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const app = createTestApp();
  await app.run(dataSaga);
  now += DAY;
  beginRun();
  await app.run(resetDataSagas, ['main']);
  beginRun();
  app.park.lists.replace('events', []);
  await app.run(dataSaga);
  expect(storage.events.get()).toEqual([]);
});

test.each([
  ['closes the version once', { IsVersionClosed: true }, [version], ['0.9.0', version], 30],
  ['opens it again', { IsVersionClosed: false }, [version], ['0.9.0'], 30],
  ['asks for a newer Android', { TargetAndroidApiVersion: 33 }, [], ['0.9.0'], 33],
  ['takes that back', { TargetAndroidApiVersion: 0 }, [], ['0.9.0'], 0],
])('the server %s', async (_, KillSwitchSettings, killed, killedAfter, level) => {
  const app = createTestApp({ park: { settings: { KillSwitchSettings } } });
  storage.killedVersions.set(['0.9.0', ...killed]);
  storage.targetAndroidApiVersion.set(30);
  await app.run(dataSaga);
  expect(storage.killedVersions.get()).toEqual(killedAfter);
  expect(storage.targetAndroidApiVersion.get()).toBe(level);
});

test('a phone with a fast clock misses no change', async () => {
  const minute = 60_000;
  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  const app = createTestApp({ park: { now: () => now - 60 * minute } });
  await app.run(dataSaga);

  now += 5 * minute;
  app.park.lists.replace('labels', [{ Id: '1', Labels: { AppTabNavigationMore: 'Nyt' } }]);
  now += 15 * minute;
  await app.run(dataSaga);
  expect(textSelector.getText(app.store.getState())('AppTabNavigationMore')).toBe('Nyt');
});

test('texts that arrive after a change of language are ignored', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'GetData', delay: 50 }] } });
  const run = app.run(dataSaga);
  storage.language.set('en', true);
  await run;
  expect(storage.labelItems.get()).toBeNull();
});

test('a first reply with an error is ignored', async () => {
  const text = JSON.stringify({ error: 'Half of it is missing', locations: list() });
  const app = createTestApp({ park: { moods: [{ path: 'GetData', text }] } });

  await app.run(dataSaga, { refresh: true });
  expect(storage.locations.get()).toBeNull();
  expect(storage.reloadOnStartup.get()).toBe(true);

  await app.run(dataSaga, { refresh: true });
  expect(storage.locations.get()).toEqual([]);
});
