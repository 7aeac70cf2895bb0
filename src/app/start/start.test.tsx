import { englishTexts } from '@/core/language/englishTexts';

import { contentId } from '../../../park-server/content/contentId';
import { createPark, type ParkOptions } from '../../../park-server/createPark';

type Phone = {
  stored?: Record<string, unknown>;
  languages?: string[];
  park?: ParkOptions;
  /** Runs before the app starts, for example to break something. */
  before?: () => Promise<unknown>;
};

// Jest compiles each screen when it first opens, which takes long on a busy machine.
jest.setTimeout(180_000);
const longWait = { timeout: 60_000 };

let close = () => {};
afterEach(() => close());

/** Starts the app in a new process, on a phone with these stored values. */
async function startApp({ stored = {}, languages = ['da-DK'], park, before }: Phone = {}) {
  jest.resetModules();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(navigator, 'languages', 'get').mockReturnValue(languages);
  const server = createPark(park);
  globalThis.fetch = server.fetch as unknown as typeof fetch;
  const { keyValueStore } = await import('@/platform/keyValueStore.web');
  for (const [key, value] of Object.entries(stored)) {
    await keyValueStore.setItem(key, typeof value === 'string' ? value : JSON.stringify(value));
  }
  await before?.();

  const { act, render, cleanup } = await import('@testing-library/react/pure');
  const { Root } = await import('@/app/Root');
  const screen = await act(async () => render(<Root />));
  close = cleanup;
  const reads = async (text: string) => {
    expect((await screen.findAllByText(text, {}, longWait)).length).toBeGreaterThan(0);
  };
  const opens = () => screen.findByRole('tab', { name: 'Mere' }, longWait);
  const press = async (text: string) => (await screen.findByText(text, {}, longWait)).click();
  return { park: server, store: keyValueStore, reads, opens, press };
}

const offline = { moods: [{ path: '*', drop: true }] };
const noLogin = { lastAskedForMitVeloraWhenAppStartedNumberOfTimes: 1 };

test('a fresh phone set to Danish opens in Danish, offers the login and keeps the language', async () => {
  const { reads, store } = await startApp();
  await reads('LOG IND');
  expect(await store.getItem('Language')).toBe('"da"');
});

test('a stored language overrides the phone’s, also without a connection', async () => {
  const { reads, press, park } = await startApp({ stored: { Language: '"en"' }, park: offline });
  await reads(englishTexts.DataLoaderMissingDataAlertTitle);
  park.moods.clear();
  await press(englishTexts.DataLoaderMissingDataAlertButtonOk.toUpperCase());
  await reads('LOG IN');
});

test('a start that cannot read the login deletes nothing, and logs in when the phone gives it', async () => {
  const stored = {
    ...noLogin,
    loginToken: JSON.stringify(`${contentId('member-signe@velora.test')}.stored`),
    profile: { passes: [], tickets: [] },
    registeredPasses: [{ visualId: '1', token: 'card-1', settingsToken: 'card-1', kind: 'VC' }],
    digitalPackages: [{ digitalPackage: { visualId: '2' }, packageDetails: [] }],
    ridePhotos_da: [{ imageCode: 'SIGNE-1' }],
  };
  let isLocked = true;
  const { opens, store, reads, press } = await startApp({
    stored,
    before: async () => {
      const { keyValueStore } = await import('@/platform/keyValueStore.web');
      const { getItem } = keyValueStore;
      jest.spyOn(keyValueStore, 'getItem').mockImplementation(async (key) => {
        if (isLocked && /^(loginToken|registeredPasses)$/.test(key)) throw new Error('Locked');
        return getItem(key);
      });
    },
  });
  await opens();
  isLocked = false;
  for (const [key, value] of Object.entries(stored)) {
    expect([key, await store.getItem(key)]).toEqual([
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
  }

  const { appStateService } = await import('@/platform/appStateService');
  appStateService.handleAppStateChange('background');
  appStateService.handleAppStateChange('active');
  await press('MitVelora');
  await reads('Signe Dam');
});

test('errors and damaged data at the start do not keep the app from opening', async () => {
  const { opens } = await startApp({
    stored: {
      ...noLogin,
      lastLanguage: '{"torn',
      labelItems_da: 'garbage',
      appVersionHistory: '7',
    },
    before: async () => {
      jest.spyOn(console, 'error').mockImplementation(() => {});
      const { deviceFacts } = await import('@/platform/deviceFacts');
      jest.spyOn(deviceFacts, 'getUniqueId').mockRejectedValue(new Error('no id'));
    },
  });
  expect(await opens()).toBeTruthy();
});
