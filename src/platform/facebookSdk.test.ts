import type { FacebookEvents } from './facebookEvents.types';

/** Loads the phone's version with a Facebook key. `calls` lists the calls to the SDK. */
function onPhone() {
  jest.resetModules();
  const calls: string[] = [];
  const Settings = {
    initializeSDK: () => calls.push('start'),
    setAutoLogAppEventsEnabled: (isOn: boolean) => calls.push(`log ${isOn}`),
  };
  const AppEventsLogger = { logEvent: (name: string) => calls.push(name) };
  jest.doMock('expo-constants', () => ({ expoConfig: { extra: { FACEBOOK_APP_ID: '1' } } }));
  jest.doMock('react-native-fbsdk-next', () => ({ Settings, AppEventsLogger }));
  const { facebookEvents } = jest.requireActual<{ facebookEvents: FacebookEvents }>(
    './facebookEvents.ts',
  );
  return { facebookEvents, calls };
}

test('a refusal reaches Facebook’s SDK, and does not start it', () => {
  const { facebookEvents, calls } = onPhone();
  facebookEvents.allow(false);
  expect(new Set(calls)).toEqual(new Set(['log false']));
  facebookEvents.allow(true);
  facebookEvents.allow(false);
  // It counts the start of the app only if logging is allowed before.
  expect(calls.slice(-3)).toEqual(['log true', 'start', 'log false']);
});
