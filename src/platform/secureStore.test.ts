import { keyValueStore } from './keyValueStore';
import type { KeyValueStore } from './keyValueStore.types';

type Options = { keychainService?: string; keychainAccessible?: number };

/** Secrets by service and key, with the protection that they were created with. */
const mockKeychain = new Map<string, { text: string; isForUnlocked: boolean }>();
let mockIsLocked = false;
const mockPlace = (key: string, { keychainService = 'app' }: Options = {}) =>
  `${keychainService} ${key}`;
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
  getItemAsync: async (key: string, options?: Options) => {
    const secret = mockKeychain.get(mockPlace(key, options));
    if (mockIsLocked && secret?.isForUnlocked) throw new Error('User interaction is not allowed');
    return secret?.text ?? null;
  },
  setItemAsync: async (key: string, text: string, options?: Options) => {
    const place = mockPlace(key, options);
    const isForUnlocked = options?.keychainAccessible !== 1;
    mockKeychain.set(place, { isForUnlocked, ...mockKeychain.get(place), text });
  },
  deleteItemAsync: async (key: string, options?: Options) =>
    mockKeychain.delete(mockPlace(key, options)),
}));

// The phone's version. Tests would otherwise use the browser's.
const { secureStore } = jest.requireActual<{ secureStore: KeyValueStore }>('./secureStore.ts');

beforeEach(() => {
  mockKeychain.clear();
  mockIsLocked = false;
});

test.each([
  ['the open store', () => keyValueStore.setItem('loginToken', '"secret"')],
  [
    'a keychain that is closed while the phone is locked',
    async () => void mockKeychain.set('app loginToken', { text: '"secret"', isForUnlocked: true }),
  ],
])('a secret from %s can be read on a locked phone after the next start', async (_, keep) => {
  await keep();
  expect(await secureStore.getItem('loginToken')).toBe('"secret"');
  mockIsLocked = true;
  expect(await secureStore.getItem('loginToken')).toBe('"secret"');
  expect(await keyValueStore.getItem('loginToken')).toBeNull();
  expect(mockKeychain.size).toBe(1);
});

test('a locked phone keeps a secret that it does not give', async () => {
  mockKeychain.set('app loginToken', { text: '"secret"', isForUnlocked: true });
  mockIsLocked = true;
  await expect(secureStore.getItem('loginToken')).rejects.toThrow();
  mockIsLocked = false;
  expect(await secureStore.getItem('loginToken')).toBe('"secret"');
});

test('a deleted secret does not come back from another place', async () => {
  await secureStore.setItem('loginToken', '"secret"');
  await keyValueStore.setItem('loginToken', '"older"');
  await secureStore.removeItem('loginToken');
  expect(await secureStore.getItem('loginToken')).toBeNull();
});
