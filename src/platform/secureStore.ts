import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { keyValueStore } from './keyValueStore';
import type { KeyValueStore } from './keyValueStore.types';

/** The phone's keychain, for secrets. */
export const secureStore: KeyValueStore = {
  getItem: async (key) => {
    const secret = await getItemAsync(key);
    if (secret !== null) return secret;
    // Earlier versions kept secrets in the open store. They are moved when they are first read.
    const open = await keyValueStore.getItem(key);
    if (open !== null) {
      await setItemAsync(key, open);
      await keyValueStore.removeItem(key);
    }
    return open;
  },
  setItem: (key, text) => setItemAsync(key, text),
  removeItem: async (key) => {
    await Promise.all([deleteItemAsync(key), keyValueStore.removeItem(key)]);
  },
};
