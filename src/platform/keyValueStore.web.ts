import { createStore, del, get, set } from 'idb-keyval';

import type { KeyValueStore } from './keyValueStore.types';

// IndexedDB, because the server's lists can exceed the 5 MB limit of localStorage.
const createDatabase = (): KeyValueStore => {
  const database = createStore('velora', 'entries');
  return {
    getItem: async (key) => (await get<string>(key, database)) ?? null,
    setItem: (key, text) => set(key, text, database),
    removeItem: (key) => del(key, database),
  };
};

/** For pages without access to IndexedDB: values are kept until the page is closed. */
const createMemory = (): KeyValueStore => {
  const texts = new Map<string, string>();
  return {
    getItem: async (key) => texts.get(key) ?? null,
    setItem: async (key, text) => void texts.set(key, text),
    removeItem: async (key) => void texts.delete(key),
  };
};

export const keyValueStore = 'indexedDB' in globalThis ? createDatabase() : createMemory();
