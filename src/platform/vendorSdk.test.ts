import type { CrashReporting } from './crashReporting.types';
import type { Firebase } from './firebase.types';
import type { HttpMetrics } from './httpMetrics.types';
import type { PushMessages } from './pushMessages.types';
import type { TrackingPermission } from './trackingPermission.types';

const mockKeys: Record<string, unknown> = {};
const mockAsk = jest.fn();
const mockFail = () => {
  throw new Error("No Firebase App '[DEFAULT]' has been created");
};

jest.mock('expo-constants', () => ({ expoConfig: { extra: mockKeys } }));
jest.mock('expo-tracking-transparency', () => ({
  __esModule: true,
  requestTrackingPermissionsAsync: mockAsk,
}));
jest.mock('@react-native-firebase/analytics', () => ({ getAnalytics: mockFail }));
jest.mock('@react-native-firebase/crashlytics', () => ({ getCrashlytics: mockFail }));
jest.mock('@react-native-firebase/messaging', () => ({ getMessaging: mockFail }));
jest.mock('@react-native-firebase/perf', () => ({ getPerformance: mockFail }));
jest.mock('./hasVendor', () => jest.requireActual('./hasVendor.ts'));

test('the app starts if the project was generated before Firebase had its settings', async () => {
  mockKeys.FIREBASE = true;
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const phone = {
    ...jest.requireActual<{ pushMessages: PushMessages }>('./pushMessages.ts'),
    ...jest.requireActual<{ crashReporting: CrashReporting }>('./crashReporting.ts'),
    ...jest.requireActual<{ firebase: Firebase }>('./firebase.ts'),
    ...jest.requireActual<{ httpMetrics: HttpMetrics }>('./httpMetrics.ts'),
  };
  phone.pushMessages.setBackgroundHandler(async () => {});
  phone.crashReporting.log('start');
  phone.httpMetrics.start('https://app.velora.test/', 'GET')(200);
  await phone.firebase.logEvent('start');
  expect(warn).toHaveBeenCalledTimes(4);
});

test('an iPhone asks to allow tracking only if a vendor in the build tracks', async () => {
  const { trackingPermission } = jest.requireActual<{ trackingPermission: TrackingPermission }>(
    './trackingPermission.ts',
  );
  await trackingPermission.ask();
  expect(mockAsk).not.toHaveBeenCalled();
  mockKeys.ADVERTISING_ID = true;
  await trackingPermission.ask();
  expect(mockAsk).toHaveBeenCalled();
});
