import type { Permissions } from './permissions.types';

const rationale = { title: '', message: '', buttonPositive: 'OK' };

/** Loads the phone's version for an Android API level and an answer of the visitor. */
function onAndroid(androidApiLevel: number, answer: string) {
  jest.resetModules();
  const request = jest.fn(async () => answer);
  jest.doMock('expo-camera', () => ({}));
  jest.doMock('expo-media-library', () => ({}));
  jest.doMock('./deviceFacts', () => ({ deviceFacts: { androidApiLevel } }));
  jest.doMock('react-native-web/dist/index', () => ({
    PermissionsAndroid: { PERMISSIONS: {}, RESULTS: { GRANTED: 'granted' }, request },
  }));
  const { permissions } = jest.requireActual<{ permissions: Permissions }>('./permissions.ts');
  return { permissions, request };
}

test.each([
  [28, 'granted', true, 1],
  [29, 'granted', true, 1],
  [29, 'denied', false, 1],
  // These versions would refuse the request without asking.
  [30, 'never_ask_again', true, 0],
  [34, 'never_ask_again', true, 0],
])('saving a photo on Android level %d, answer %s: %s', async (level, answer, may, questions) => {
  const { permissions, request } = onAndroid(level, answer);
  expect(await permissions.savePictures(rationale)).toBe(may);
  expect(request).toHaveBeenCalledTimes(questions);
});
