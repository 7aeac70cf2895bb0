import { createStore, del, entries, get, keys, set, type UseStore } from 'idb-keyval';

import type { KeyValueStore } from './keyValueStore.types';

/** A damaged value counts as missing, and the next one that is written replaces it. */
const read = (key: string, database: UseStore) => get<string>(key, database).catch(() => undefined);

/** Rejects if the browser does not give the database at all. */
async function readAll(database: UseStore): Promise<Map<string, string | undefined>> {
  try {
    // One request for all entries instead of one for each of the hundred that the start needs.
    return new Map(await entries<string, string>(database));
  } catch {
    // This request fails as a whole if one value is damaged.
    const texts = new Map<string, string | undefined>();
    const readOne = async (key: string) => texts.set(key, await read(key, database));
    await Promise.all((await keys<string>(database)).map(readOne));
    // It may be one of the park's lists, or the texts, so the app loads all of them again.
    return texts.set('reloadOnStartup', 'true');
  }
}

// IndexedDB, because the server's lists can exceed the 5 MB limit of localStorage.
const openDatabase = async (): Promise<KeyValueStore> => {
  const database = createStore('velora', 'entries');
  const atStart = await readAll(database);
  /** Keys that were read or written since the page was opened: for these, ask the database. */
  const used = new Set<string>();
  return {
    getItem: async (key) => {
      if (used.has(key)) return (await read(key, database)) ?? null;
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
