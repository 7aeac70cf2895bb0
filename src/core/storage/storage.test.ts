import type { KeyValueStore } from '@/platform/keyValueStore.types';

/** The app's storage in a process of its own, on a phone that holds these texts. */
async function startOn(stored: Record<string, string>) {
  jest.resetModules();
  const { keyValueStore } = (await import('@/platform/keyValueStore')) as {
    keyValueStore: KeyValueStore;
  };
  for (const [key, text] of Object.entries(stored)) await keyValueStore.setItem(key, text);
  const { persistentStorage } = await import('./persistentStorage');
  return { store: keyValueStore, entries: persistentStorage, ...(await import('./startData')) };
}

const quietly = () => jest.spyOn(console, 'log').mockImplementation(() => {});
afterEach(() => jest.restoreAllMocks());

test('the registry has its 128 entries, 66 of them in each language and 35 for every server', async () => {
  const all = Object.values((await startOn({})).entries);
  expect(all).toHaveLength(128);
  expect(all.filter((entry) => entry.perLanguage)).toHaveLength(66);
  expect(all.filter((entry) => entry.keepAcrossEnvironments)).toHaveLength(35);
});

test('the start reads the lists of the stored language, not of the phone’s', async () => {
  const { entries, setupData } = await startOn({
    Language: '"da"',
    rides_da: '[{"id":"karrusel"}]',
    rides_en: '[{"id":"carousel"}]',
  });
  await setupData();
  expect(entries.rides.get()).toEqual([{ id: 'karrusel' }]);
});

test('whoever waits for a value gets the stored one, also when another began the read', async () => {
  const { entries, setupData, setupRequiredStartData } = await startOn({ lastLanguage: '"en"' });
  const all = setupData();
  await setupRequiredStartData();
  expect(entries.lastLanguage.get()).toBe('en');
  await all;
});

test('a value that is set while the store is read stays', async () => {
  const { entries, store, setupData } = await startOn({ idCounter: '7', purchaseEmail: '"old"' });
  const reading = setupData();
  // Past the language, into the reads of all others.
  while (entries.purchaseEmail.get() === null && entries.idCounter.get() === null)
    await Promise.resolve();
  entries.purchaseEmail.set('new');
  await reading;
  expect(entries.idCounter.get()).toBe(7);
  expect(entries.purchaseEmail.get()).toBe('new');
  expect(await store.getItem('purchaseEmail')).toBe('"new"');
});

test('damaged texts cost their own value and nothing else', async () => {
  quietly();
  const { entries, setupData } = await startOn({
    rides_en: '[{"id":',
    settings: 'garbage',
    pushTokenForRide: 'a-raw-token',
    deviceName: '',
    deviceId: '"kept"',
  });
  await setupData();
  expect(entries.rides.get()).toBeNull();
  expect(entries.settings.get()).toEqual(entries.settings.defaultValue);
  expect(entries.pushTokenForRide.get()).toBe('a-raw-token');
  expect(entries.deviceName.get()).toBeNull();
  expect(entries.deviceId.get()).toBe('kept');
});

test('a store that fails costs the values, not the start, and tells who waits for a write', async () => {
  const { entries, store, setupData } = await startOn({});
  jest.spyOn(store, 'getItem').mockRejectedValue(new Error('broken'));
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('full'));
  await setupData();
  expect(entries.idCounter.get()).toBe(1);
  await expect(entries.idCounter.save(2)).rejects.toThrow('full');
  expect(entries.idCounter.get()).toBe(2);
});

test('what was kept comes back after a restart: dates as times, cleared values as defaults', async () => {
  const { entries, store, setupData } = await startOn({});
  await setupData();
  const now = new Date();
  await entries.hauntedHouseMedias.save({ born: now, names: ['Ida'] });
  await entries.diamondSeenIds.save(['1']);
  entries.diamondSeenIds.delete();
  expect(entries.hauntedHouseMedias.get()).toEqual({ born: now, names: ['Ida'] });
  expect(entries.diamondSeenIds.get()).toBeNull();

  const later = await startOn({
    hauntedHouseMedias: (await store.getItem('hauntedHouseMedias')) ?? '',
  });
  await later.setupData();
  expect(later.entries.hauntedHouseMedias.get()).toEqual({ born: now.getTime(), names: ['Ida'] });
  expect(later.entries.diamondSeenIds.get()).toEqual([]);
});

test('another server takes what belongs to the old one, and a default stays untouched', async () => {
  const { entries, store, setupData, setupSwitchEnvironment } = await startOn({
    loginToken: '"secret"',
    idCounter: '40',
    rides_da: '[]',
  });
  await setupData();
  entries.shopCarousel.get()?.push({ id: 'pushed into the list itself' });
  await setupSwitchEnvironment();
  expect(await store.getItem('loginToken')).toBeNull();
  expect(entries.shopCarousel.get()).toEqual([]);
  expect(entries.idCounter.get()).toBe(40);
  expect(await store.getItem('rides_da')).toBe('[]');
});
