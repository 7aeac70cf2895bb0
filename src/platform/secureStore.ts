import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';

import { keyValueStore } from './keyValueStore';
import type { KeyValueStore } from './keyValueStore.types';

/**
 * A push message may start the app while the iPhone is locked, and the app needs its secrets then
 * too. The keychain never changes how an existing secret is protected, so these have their own
 * service.
 */
const readableWhileLocked = {
  keychainService: 'velora',
  keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/**
 * A phone may hold a secret in the open store, or where a locked iPhone cannot read it. The secret is
 * written to its right place before the other copy is deleted.
 */
async function move(key: string, secret: string) {
  await setItemAsync(key, secret, readableWhileLocked);
  await Promise.all([deleteItemAsync(key), keyValueStore.removeItem(key)]);
}

/** The phone's keychain, for secrets. `getItem` rejects while the phone does not give them. */
export const secureStore: KeyValueStore = {
  getItem: async (key) => {
    // Read both places at the same time, because the start waits for this.
    const unreadableWhileLocked = getItemAsync(key);
    unreadableWhileLocked.catch(() => {});
    const secret = await getItemAsync(key, readableWhileLocked);
    if (secret !== null) return secret;
    const misplaced = (await unreadableWhileLocked) ?? (await keyValueStore.getItem(key));
    // If it cannot be moved, it stays where it is until the next start.
    if (misplaced !== null) await move(key, misplaced).catch(() => {});
    return misplaced;
  },
  setItem: (key, text) => setItemAsync(key, text, readableWhileLocked),
  removeItem: async (key) => {
    await Promise.all([
      deleteItemAsync(key, readableWhileLocked),
      deleteItemAsync(key),
      keyValueStore.removeItem(key),
    ]);
  },
};
