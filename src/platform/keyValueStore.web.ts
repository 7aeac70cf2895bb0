import { createStore, promisifyRequest, type UseStore } from 'idb-keyval';

import type { KeyValueStore } from './keyValueStore.types';

/**
 * Sends requests to the database and commits them at once. If the visitor leaves the page before
 * they are committed, Safari keeps them open, and then no page can read the database any more.
 */
const send = <Result>(
  database: UseStore,
  mode: IDBTransactionMode,
  makeRequests: (store: IDBObjectStore) => Promise<Result>,
) =>
  database(mode, (store) => {
    const result = makeRequests(store);
    store.transaction.commit();
    return result;
  });

/** Resolves when the change is stored. */
const write = (database: UseStore, change: (store: IDBObjectStore) => void) =>
  send(database, 'readwrite', (store) => {
    change(store);
    return promisifyRequest(store.transaction);
  });

const readKeys = (store: IDBObjectStore) =>
  promisifyRequest(store.getAllKeys() as IDBRequest<string[]>);

/** A damaged value counts as missing, and the next one that is written replaces it. */
const read = (key: string, database: UseStore) =>
  send<string | undefined>(database, 'readonly', (store) => promisifyRequest(store.get(key))).catch(
    () => undefined,
  );

/** Rejects if the browser does not give the database at all. */
async function readAll(database: UseStore): Promise<Map<string, string | undefined>> {
  try {
    // One transaction for all entries instead of one for each of the hundred that the start needs.
    const [keys, values] = await send(database, 'readonly', (store) =>
      Promise.all([readKeys(store), promisifyRequest<string[]>(store.getAll())]),
    );
    return new Map(keys.map((key, index) => [key, values[index]]));
  } catch {
    // This request fails as a whole if one value is damaged.
    const texts = new Map<string, string | undefined>();
    const readOne = async (key: string) => texts.set(key, await read(key, database));
    await Promise.all((await send(database, 'readonly', readKeys)).map(readOne));
    // It may be one of the park's lists, or the texts, so the app loads all of them again.
    return texts.set('reloadOnStartup', 'true');
  }
}

/**
 * If one of these values has changed while the visitor was on another page, somebody has logged out
 * there, paid, or chosen another language.
 */
const DECISIVE_KEYS = ['loginToken', 'previousBasketId', 'purchasesOnTheirWay', 'Language'];

// IndexedDB, because the server's lists can exceed the 5 MB limit of localStorage.
const openDatabase = async (): Promise<KeyValueStore> => {
  const database = createStore('velora', 'entries');
  /** What this page has read or written last. */
  const known = await readAll(database);
  /** Keys that were read or written since the page was opened: for these, ask the database. */
  const used = new Set<string>();
  let isOutdated = false;

  const restartIfOutdated = async () => {
    const stored = await Promise.all(DECISIVE_KEYS.map((key) => read(key, database)));
    isOutdated = DECISIVE_KEYS.some((key, index) => known.get(key) !== stored[index]);
    if (!isOutdated) return;
    document.body.hidden = true;
    globalThis.location.reload();
  };
  // Browsers keep a page that the visitor leaves, and the back button shows it again as it was.
  globalThis.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) void restartIfOutdated();
  });

  const change = async (key: string, text?: string) => {
    used.add(key);
    known.set(key, text);
    // Nothing old may replace what the other page has stored.
    if (isOutdated) return;
    await write(database, (store) =>
      text === undefined ? store.delete(key) : store.put(text, key),
    );
  };
  return {
    getItem: async (key) => {
      if (used.has(key)) return (await read(key, database)) ?? null;
      used.add(key);
      return known.get(key) ?? null;
    },
    setItem: change,
    removeItem: change,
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
