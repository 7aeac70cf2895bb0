import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { setShowKillSwitch } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY, MINUTE } from '@/core/time/durations';
import { recordedCalls } from '@/platform/recordedCalls';

import { reloadActions } from './reloadActions';

const ticks = () => recordedCalls.filter(({ name }) => name === 'haptics.tick').length;

holdClock();

test('the busy overlay disappears when a reload without it cancels a reload with it', async () => {
  const { store, park } = createTestApp();
  store.dispatch(reloadActions.reloadRides());
  expect(store.getState().spinners).toHaveLength(1);
  await advanceClock(500);
  store.dispatch(reloadActions.reloadRides(false));
  await advanceClock(2000);

  expect(store.getState().spinners).toEqual([]);
  expect(park.log).toHaveLength(1);
  expect(ticks()).toBe(1);
});

test('a reload that is cancelled by a newer one leaves no flags behind, and the phone vibrates once', async () => {
  const { store } = createTestApp({ park: { moods: [{ path: 'GetData', delay: 100, times: 2 }] } });
  store.dispatch(reloadActions.reloadData());
  store.dispatch(reloadActions.reloadData());
  expect(persistentStorage.reloadOnStartup.get()).toBe(true);
  expect(store.getState().spinners).toHaveLength(1);
  await advanceClock(5000);

  expect(persistentStorage.reloadOnStartup.get()).toBe(false);
  expect(store.getState().spinners).toEqual([]);
  expect(ticks()).toBe(1);
});

test('each list comes once, and only the events twice if all lists come in full', async () => {
  const { store, park, loadData } = createTestApp();
  const read = jest.spyOn(park.lists, 'read');
  const takeNamesSent = () => {
    const names = read.mock.results.flatMap(({ value }) => Object.keys(value as object));
    read.mockClear();
    return names.sort();
  };
  await loadData();
  const inFull = takeNamesSent();
  const all = [...new Set(inFull)];
  expect(inFull).toEqual([...all, 'events'].sort());

  await advanceClock(DAY);
  park.lists.sendAllAgain();
  await loadData();
  // Only members need the benefits.
  expect(takeNamesSent()).toEqual(all.filter((name) => name !== 'zulMasterBenefits'));

  await advanceClock(MINUTE);
  park.lists.replace('events', []);
  store.dispatch(reloadActions.reloadData());
  await advanceClock(5000);
  expect(takeNamesSent()).toEqual(inFull);
  expect(store.getState().event.events).toEqual([]);
});

test('the front page gets new content in the background, but of the old lists only the settings', async () => {
  const { store, park, loadData } = createTestApp();
  await loadData();
  await advanceClock(MINUTE);
  park.lists.replace('events', []);
  park.lists.replace('food', []);
  const read = jest.spyOn(park.lists, 'read');
  store.dispatch(reloadActions.reloadData(false));
  await advanceClock(5000);
  expect(read.mock.results.map(({ value }) => Object.keys(value as object))).toEqual([
    ['events'],
    ['food'],
    ['settings', 'frontpageDiamonds'],
  ]);
  expect(store.getState().event.events).toEqual([]);
  expect(persistentStorage.foods.get()).toEqual([]);
});

test('a closed version reloads without vibration', async () => {
  const { store, park } = createTestApp();
  store.dispatch(setShowKillSwitch(true));
  store.dispatch(reloadActions.reloadData(false));
  await advanceClock(5000);
  expect(park.log.length).toBeGreaterThan(1);
  expect(ticks()).toBe(0);
});

test('on a silent line, the busy overlay covers the cards for 2 seconds, and the account still loads', async () => {
  const app = createTestApp();
  await app.logIn('signe');
  app.park.moods.add({ path: 'GetProfile', delay: 20_000, times: 1 });
  persistentStorage.profile.set(null);
  app.store.dispatch(reloadActions.reloadProfile);
  await advanceClock(1500);
  expect(app.store.getState().spinners).toHaveLength(1);
  await advanceClock(1000);
  expect(app.store.getState().spinners).toEqual([]);
  await advanceClock(20_000);
  expect(persistentStorage.profile.get()?.tickets).not.toHaveLength(0);
});
