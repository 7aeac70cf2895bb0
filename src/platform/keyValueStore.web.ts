import { createStore, del, entries, get, set } from 'idb-keyval';

import type { KeyValueStore } from './keyValueStore.types';

// IndexedDB, because the server's lists can exceed the 5 MB limit of localStorage.
const openDatabase = async (): Promise<KeyValueStore> => {
  const database = createStore('velora', 'entries');
  // One request for all entries instead of one for each of the hundred that the start needs.
  const atStart = new Map(await entries<string, string>(database));
  /** Keys that were read or written since the page was opened: for these, ask the database. */
  const used = new Set<string>();
  return {
    getItem: async (key) => {
      if (used.has(key)) return (await get<string>(key, database)) ?? null;
      used.add(key);
      return atStart.get(key) ?? null;
    },
    setItem: (key, text) => {
      used.add(key);
      return set(key, text, database);
    },
    removeItem: (key) => {
      used.add(key);
      return del(key, database);
    },
  };
};

/** For browsers that refuse to store anything: values are kept until the page is closed. */
const createMemory = (): KeyValueStore => {
  const texts = new Map<string, string>();
  return {
    getItem: async (key) => texts.get(key) ?? null,
    setItem: async (key, text) => void texts.set(key, text),
    removeItem: async (key) => void texts.delete(key),
  };
};

const opened = openDatabase().catch(createMemory);

export const keyValueStore: KeyValueStore = {
  getItem: async (key) => (await opened).getItem(key),
  setItem: async (key, text) => (await opened).setItem(key, text),
  removeItem: async (key) => (await opened).removeItem(key),
};
