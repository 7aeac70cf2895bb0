import { keyValueStore } from './keyValueStore';
import type { KeyValueStore } from './keyValueStore.types';

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => mockKeychain.set(key, text),
  deleteItemAsync: async (key: string) => mockKeychain.delete(key),
}));

// The phone's version. Tests would otherwise use the browser's.
const { secureStore } = jest.requireActual<{ secureStore: KeyValueStore }>('./secureStore.ts');

test('a secret from the open store moves to the keychain, and a deleted one does not come back', async () => {
  await keyValueStore.setItem('loginToken', '"secret"');
  expect(await secureStore.getItem('loginToken')).toBe('"secret"');
  expect(await keyValueStore.getItem('loginToken')).toBeNull();
  expect(mockKeychain.get('loginToken')).toBe('"secret"');
  expect(await secureStore.getItem('loginToken')).toBe('"secret"');

  await keyValueStore.setItem('loginToken', '"older"');
  await secureStore.removeItem('loginToken');
  expect(await secureStore.getItem('loginToken')).toBeNull();
});
