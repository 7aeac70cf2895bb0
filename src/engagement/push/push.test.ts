import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { buildValues } from '@/core/config/buildConfig';
import { setInitialLoadCompleted, setNavigationReady } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { keyValueStore } from '@/platform/keyValueStore';
import { beginRun } from '@/platform/perRun';
import { phoneNotifications } from '@/platform/phoneNotifications';
import type { PushMessage } from '@/platform/pushMessages.types';
import { pushPermission } from '@/platform/pushPermission';
import { recordedCalls } from '@/platform/recordedCalls';

import { handleBackgroundMessage } from './handleBackgroundMessage';
import { createPushListeners } from './notificationListeners';
import { askForPushPermission, initAdobeNotification } from './pushPermission';
import { sendTokenToDynamics } from './sendTokenToDynamics';

type Data = Record<string, string>;
const page = globalThis as unknown as {
  veloraPush: { tap: (data: Data) => void; receive: (data: Data) => void };
};

const reply = (status: number) => ({ status, ok: status < 300 }) as Response;
const waitForRequests = () => advanceClock(20);

holdClock();
let push: ReturnType<typeof createPushListeners> | undefined;
afterEach(() => push?.stop());

async function openWindow() {
  push = createPushListeners();
  await push.start();
}

async function openApp() {
  const app = createTestApp();
  await openWindow();
  recordedCalls.splice(0);
  const followed = () =>
    app.actions.flatMap((action) => ('link' in action ? [(action as { link: string }).link] : []));
  return { ...app, followed };
}

/** The action codes that were sent to the campaign tool. */
const sentActions = () =>
  recordedCalls.flatMap(({ name, args }) =>
    name === 'pushTracking.handleTracking' ? [(args[0] as { action: string }).action] : [],
  );

const appLink = 'https://App:202';
const counter = 'https://mails.example/clicked';

test.each<[string, Data, link: string[], counted: string[]]>([
  ['with a link of its own', { uri: 'app:3', targetScreen: 'app:4', link: 'app:5' }, ['app:3'], []],
  [
    'with an app link beside its counter',
    { originalLink: appLink, link: counter },
    [appLink],
    [counter],
  ],
  ['with all three', { uri: 'app:3', originalLink: appLink, link: counter }, ['app:3'], [counter]],
  ['with a web page', { originalLink: 'https://velora.example', link: counter }, [counter], []],
  ['that only wants to be counted', { trackingId: '7' }, [], []],
])('a tapped message %s leads to the right place', async (_, data, link, counted) => {
  const { store, followed } = await openApp();
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValue(reply(200));
  store.dispatch(setNavigationReady());
  page.veloraPush.tap(data);
  await waitForRequests();
  expect(followed()).toEqual(link);
  expect(fetched.mock.calls.map(([url]) => url)).toEqual(counted);
  expect(sentActions()).toEqual(['1', '2']);
});

test('a message that starts the app is opened once, when the navigation is ready', async () => {
  const launching: PushMessage = {
    messageId: 'm1',
    data: { link: 'app:1' },
    inner: { originalLink: appLink },
  };
  jest.spyOn(phoneNotifications, 'getLaunching').mockReturnValue(launching);
  jest
    .spyOn(phoneNotifications, 'listen')
    .mockImplementation(({ onOpened }) => (onOpened(launching), () => {}));
  const { store, followed } = await openApp();
  await advanceClock(5000);
  expect(followed()).toEqual([]);
  expect(store.getState().spinners).toHaveLength(1);

  store.dispatch(setNavigationReady());
  await advanceClock(1000);
  expect(followed()).toEqual([appLink]);
  expect(store.getState().spinners).toEqual([]);

  // Android has closed the app, and reports the message again when the visitor returns.
  push?.stop();
  beginRun();
  await openWindow();
  await advanceClock(1000);
  expect(followed()).toEqual([appLink]);
});

test('a new window of the app still opens messages after the old one has closed', async () => {
  const { store, followed } = await openApp();
  store.dispatch(setNavigationReady());
  const closeOldWindow = push?.stop;
  await openWindow();
  closeOldWindow?.();
  page.veloraPush.tap({ uri: 'app:3' });
  await waitForRequests();
  expect(followed()).toEqual(['app:3']);
});

test.each<[string, PushMessage, number]>([
  ['by the app', { data: { title: 'Regn', body: 'Paraden er aflyst' } }, 1],
  ['only by the phone', { isShown: true, body: 'Aflyst', data: { uri: 'app:3' } }, 0],
  ['by nobody without a text', { data: { uri: 'app:3' } }, 0],
])('a message that arrives in the background is shown %s', async (_, message, times) => {
  await openApp();
  await handleBackgroundMessage(message);
  expect(recordedCalls.filter(({ name }) => name === 'phoneNotifications.show')).toHaveLength(
    times,
  );
});

test('a message that arrives while the app is open is only counted for campaigns', async () => {
  const { followed } = await openApp();
  page.veloraPush.receive({ _dId: 'd', uri: 'app:3' });
  page.veloraPush.receive({ uri: 'app:3' });
  await waitForRequests();
  expect(sentActions()).toEqual(['7']);
  expect(followed()).toEqual([]);
});

test('the server gets the push token when the visitor allows messages, and not after a refusal', async () => {
  const { store, park } = await openApp();
  const phone = jest.spyOn(pushPermission, 'ask').mockResolvedValue(false);
  initAdobeNotification();
  await waitForRequests();
  store.dispatch(setInitialLoadCompleted());
  await askForPushPermission();
  await waitForRequests();
  expect(persistentStorage.pushNotificationPermissionGiven.get()).toBe(false);
  expect(park.phones.pushTokens).toEqual([]);

  phone.mockResolvedValue(true);
  await askForPushPermission();
  await waitForRequests();
  expect(park.phones.pushTokens).toEqual(['browser']);
});

test('the marketing service gets each token once for each member, and again after a failed request', async () => {
  await openApp();
  jest.replaceProperty(buildValues, 'DYNAMICS_HOST', 'https://marketing.example');
  await keyValueStore.removeItem('hasBeenSentToDynamics');
  const replies = [400, 200, 200, 200].map(reply);
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => replies.shift()!);
  for (const member of ['anna', 'anna', 'anna', 'viggo', 'viggo'])
    await sendTokenToDynamics(member);
  const asked = fetched.mock.calls.map(([url]) => String(url).split('/').at(-1));
  expect(asked).toEqual(['anna', 'anna', 'viggo']);
  const events = recordedCalls.filter(({ args }) => args[0] === 'push_token_to_dynamics');
  expect(events).toHaveLength(3);
  expect(JSON.stringify(events)).not.toContain('"browser"');
});
