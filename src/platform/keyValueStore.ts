import { createMMKV, type MMKV } from 'react-native-mmkv';

import type { KeyValueStore } from './keyValueStore.types';

const shared = createMMKV({ id: 'velora' });

/**
 * When the phone is full, the shared store cannot grow and takes nothing more. So what a member has
 * paid for also has a store for each value. Its file keeps room for the next text, because short
 * texts are filled up with spaces, which JSON ignores.
 */
const safeKeys = ['previousBasketId', 'purchasesOnTheirWay', 'profile'];
const safes = new Map(safeKeys.map((key) => [key, createMMKV({ id: `velora-${key}` })]));
const ROOM_CHARACTERS = 16 * 1024;

/** Returns whether there was space. */
function putIntoSafe(safe: MMKV, key: string, text: string): boolean {
  try {
    safe.set(key, text.padEnd(ROOM_CHARACTERS));
    return true;
  } catch {
    return false;
  }
}

const store = (key: string, text: string) => {
  const safe = safes.get(key);
  const isSafe = safe !== undefined && putIntoSafe(safe, key, text);
  try {
    // Also if it is in the safe: a phone that loses power while it writes there may damage the file.
    shared.set(key, text);
  } catch (error) {
    if (!isSafe) throw error;
  }
  // What the safe still holds is older.
  if (!isSafe) safe?.clearAll();
};

export const keyValueStore: KeyValueStore = {
  getItem: async (key) => {
    const safe = safes.get(key);
    const text = safe?.getString(key) ?? shared.getString(key) ?? null;
    // The first time, this makes the room while the phone still has some.
    if (safe && !safe.contains(key)) putIntoSafe(safe, key, text ?? 'null');
    return text;
  },
  setItem: async (key, text) => store(key, text),
  // A missing value in the safe would bring back the one of the shared store.
  removeItem: async (key) => (safes.has(key) ? store(key, 'null') : void shared.remove(key)),
};
