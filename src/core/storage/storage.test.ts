import { hideLogs } from '@/app/testClock';
import type { KeyValueStore } from '@/platform/keyValueStore.types';

import type { persistentStorage } from './persistentStorage';

type PersistentStorage = typeof persistentStorage;

const MAY_FIRST = Date.UTC(2026, 4, 1, 10);

/** Loads the storage modules again, on a phone with these stored texts. */
async function startOn(stored: Record<string, string>) {
  jest.resetModules();
  const { keyValueStore } = (await import('@/platform/keyValueStore')) as {
    keyValueStore: KeyValueStore;
  };
  for (const [key, text] of Object.entries(stored)) await keyValueStore.setItem(key, text);
  const { persistentStorage } = await import('./persistentStorage');
  return { store: keyValueStore, entries: persistentStorage, ...(await import('./startData')) };
}

hideLogs('log');

const signesCard = { visualId: '400700007112', token: 'card-1', kind: 'VC', isDeleted: false };

// Phones hold values under these keys and in these forms. An update of the app must not lose them.
test.each<[key: string, text: string, member: keyof PersistentStorage, value: unknown]>([
  ['Language', '"da"', 'language', 'da'],
  ['lastLanguage', '"da"', 'lastLanguage', 'da'],
  ['deviceId', '"phone-1"', 'deviceId', 'phone-1'],
  ['loginToken', '"login-1"', 'loginToken', 'login-1'],
  ['profile', '{"profileId":"1","passes":[]}', 'profile', { profileId: '1', passes: [] }],
  ['registeredPasses', JSON.stringify([signesCard]), 'registeredPasses', [signesCard]],
  ['digitalPackages', '[{"lastUpdated":1}]', 'digitalPackages', [{ lastUpdated: 1 }]],
  ['ridePhotos_da', '[{"id":"1"}]', 'ridePhotos', [{ id: '1' }]],
  ['tourPass_da', '[{"id":"1"}]', 'tourPasses', [{ id: '1' }]],
  ['previousBasketId', '{"basketId":"1"}', 'mobilePayPurchaseData', { basketId: '1' }],
  ['purchaseFirstName', '"Signe"', 'purchaseFirstName', 'Signe'],
  ['purchaseLastName', '"Dam"', 'purchaseLastName', 'Dam'],
  ['lastAcceptedAppTermsVersion', '3', 'lastAcceptedAppTermsVersion', 3],
  ['appStartedNumberOfTimes', '7', 'appStartedNumberOfTimes', 7],
  ['idCounter', '40', 'idCounter', 40],
  ['pushNotificationToken', '"push-1"', 'pushNotificationToken', 'push-1'],
  ['pushTokenForRide', 'push-1', 'pushTokenForRide', 'push-1'],
  ['diamondSeenIds', '["1"]', 'diamondSeenIds', ['1']],
  ['zbnExpirationPopup', '["1"]', 'zbnExpirationPopup', ['1']],
  ['seenRidePhotoInstructions', 'true', 'seenRidePhotoInstructions', true],
  ['lastSeenTourPassAlert_da', '"2026-05-01T10:00:00.000Z"', 'lastSeenTourPassAlert', MAY_FIRST],
  ['lastReviewEntry', '{"version":"5.1"}', 'lastReviewEntry', { version: '5.1' }],
  ['lastUpdatedSettings_da', '5', 'lastUpdatedSettingsData', 5],
])('a value that phones hold under %s is read', async (key, text, member, value) => {
  const { entries, setupData } = await startOn({ Language: '"da"', [key]: text });
  await setupData();
  expect(entries[member].get()).toEqual(value);
});

test('the start reads the lists of the stored language, not those of the phone’s language', async () => {
  const { entries, setupData } = await startOn({
    Language: '"da"',
    rides_da: '[{"id":"karrusel"}]',
    rides_en: '[{"id":"carousel"}]',
  });
  await setupData();
  expect(entries.rides.get()).toEqual([{ id: 'karrusel' }]);
});

test('two callers that read at the same time both get the stored value', async () => {
  const { entries, setupData, setupRequiredStartData } = await startOn({ lastLanguage: '"en"' });
  const all = setupData();
  await setupRequiredStartData();
  expect(entries.lastLanguage.get()).toBe('en');
  await all;
});

test('a value that is set while the store is read stays', async () => {
  const { entries, store, setupData } = await startOn({ idCounter: '7', purchaseEmail: '"old"' });
  const reading = setupData();
  // Waits until the language has been read and the other entries are being read.
  while (entries.purchaseEmail.get() === null && entries.idCounter.get() === null)
    await Promise.resolve();
  entries.purchaseEmail.set('new');
  await reading;
  expect(entries.idCounter.get()).toBe(7);
  expect(entries.purchaseEmail.get()).toBe('new');
  expect(await store.getItem('purchaseEmail')).toBe('"new"');
});

test('a damaged text resets only its own entry', async () => {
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

test('when the store fails, the app starts with default values, and `save` rejects', async () => {
  const { entries, store, setupData } = await startOn({});
  jest.spyOn(store, 'getItem').mockRejectedValue(new Error('broken'));
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('full'));
  await setupData();
  expect(entries.idCounter.get()).toBe(1);
  await expect(entries.idCounter.save(2)).rejects.toThrow('full');
  expect(entries.idCounter.get()).toBe(2);
});

const refused = new Error('Storage is blocked');
const refuseAtOnce = () => {
  throw refused;
};
const refuseLater = () => {
  const request = { error: refused, onerror: () => {} };
  queueMicrotask(() => request.onerror());
  return request;
};
afterEach(() => Reflect.deleteProperty(globalThis, 'indexedDB'));

test.each([
  ['at once', refuseAtOnce],
  ['after a moment', refuseLater],
])('a browser that refuses its database %s keeps values until it is closed', async (_, open) => {
  Object.assign(globalThis, { indexedDB: { open } });
  const { entries, store, setupData } = await startOn({ idCounter: '7' });
  await setupData();
  expect(entries.idCounter.get()).toBe(7);
  await entries.idCounter.save(8);
  expect(await store.getItem('idCounter')).toBe('8');
});

/** A browser's database, which cannot read values that are null here. */
function openOn(texts: Map<string, string | null>) {
  const answer = (result?: unknown) => {
    const isDamaged = [result].flat().includes(null);
    const request = { result, error: refused, onsuccess: () => {}, onerror: () => {} };
    queueMicrotask(() => (isDamaged ? request.onerror() : request.onsuccess()));
    return request;
  };
  const objectStore = () => ({
    getAllKeys: () => answer([...texts.keys()]),
    getAll: () => answer([...texts.values()]),
    get: (key: string) => answer(texts.get(key)),
    put: (text: string, key: string) => void texts.set(key, text),
    transaction: Object.assign(answer(), { commit: () => {} }),
  });
  return () => answer({ transaction: () => ({ objectStore }) });
}

test('a value that a browser cannot read is missing until it is written again; all others stay', async () => {
  const texts = new Map([
    ['loginToken', '"login-1"'],
    ['diamondSeenIds', null],
  ]);
  Object.assign(globalThis, { indexedDB: { open: openOn(texts) } });
  const first = await startOn({});
  await first.setupData();
  expect(first.entries.loginToken.get()).toBe('login-1');
  expect(first.entries.diamondSeenIds.get()).toEqual([]);
  expect(first.hasUnreadData()).toBe(false);
  expect(first.entries.reloadOnStartup.get()).toBe(true);
  await first.entries.diamondSeenIds.save(['1']);

  const second = await startOn({});
  await second.setupData();
  expect(second.entries.loginToken.get()).toBe('login-1');
  expect(second.entries.diamondSeenIds.get()).toEqual(['1']);
  expect(second.entries.reloadOnStartup.get()).toBe(false);
});

test('after a restart dates come back as milliseconds, and deleted values as defaults', async () => {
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

test('a switch to another server clears the old server’s data, and the defaults are not modified', async () => {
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
