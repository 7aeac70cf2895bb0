import { acceptedLanguages, type Language } from '@/core/config/languages';
import { dateTimeReviver } from '@/core/time/dateTimeReviver';
import { crashReporting } from '@/platform/crashReporting';
import { keyValueStore } from '@/platform/keyValueStore';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import { secureStore } from '@/platform/secureStore';

import { clone } from './clone';

/** One stored value. `get` reads it from memory; `set` changes it in memory and in the store. */
export type StorageEntry<Value> = {
  key: string;
  /** The current key. For a per-language entry it contains the language. */
  getKey(): string;
  type: EntryKind;
  defaultValue: Value;
  keepAcrossEnvironments: boolean;
  perLanguage?: boolean;
  /** Holds a member's data: cleared when the login ends. */
  ofMember: boolean;
  /** Null until the entry has been read, and after `delete` until the next start. */
  get(): Value | null;
  /**
   * The phone has refused to read the value, for example while it was locked. It is still stored, so
   * do not replace it with one that was made without it. `getPromise` tries again.
   */
  isUnread(): boolean;
  /** Changes the value in memory at once and writes it in the background. Write errors are ignored. */
  set(value: Value | null, skipWrite?: boolean): void;
  /** Like `set`, but resolves when the value is written and rejects when that fails. */
  save(value: Value | null): Promise<void>;
  /** Clears the entry, in every language. */
  delete(skipWrite?: boolean): void;
  /** Calls `onChange` after each change. Returns a function that ends this. */
  subscribe(onChange: () => void): () => void;
  /** Reads the value from the store first. For code that may run before the app has started. */
  getPromise(): Promise<Value | null>;
  /** Converts the stored value when it is read, because a phone may hold it in another form. */
  readWith(reader: (stored: NonNullable<Value>) => Value): void;
};

type EntryKind = 'string' | 'number' | 'int' | 'date' | 'object' | 'array' | 'bool' | 'boolean';

export type EntryOptions = {
  keepAcrossEnvironments?: boolean;
  /** Kept in the phone's secure store. */
  secret?: boolean;
  ofMember?: boolean;
};

export type StoredRecord = Record<string, unknown>;

const memory = new Map<string, unknown>();
const listeners = new Set<() => void>();

function remember(key: string, value: unknown) {
  memory.set(key, value);
  for (const listener of [...listeners]) listener();
}

const reads = new Map<string, Promise<void>>();
/** Keys that the store has refused to read. */
const unread = new Set<string>();

/** Set by `persistentStorage`, because the language is itself an entry. */
let currentLanguage: () => Language = () => 'da';
export const setEntryLanguage = (getter: () => Language) => {
  currentLanguage = getter;
};

type Reader = (stored: unknown) => unknown;

/** Each stored date contains one of these. Other texts are parsed without the slow reviver. */
const dateParts = ['T0', 'T1', 'T2'];

/** Returns null for damaged JSON, except for text entries, where the text itself is the value. */
function parse(key: string, type: EntryKind, text: string, reader?: Reader): unknown {
  try {
    const mayHaveDates = dateParts.some((part) => text.includes(part));
    const value: unknown = JSON.parse(text, mayHaveDates ? dateTimeReviver : undefined);
    return reader && value ? reader(value) : value;
  } catch (error) {
    console.log('Error parsing data', key, typeof text, error);
    crashReporting.recordError(new Error(`Error parsing data ${key} of type ${typeof text}`));
    return type === 'string' && text ? text : null;
  }
}

type Stored = {
  type: EntryKind;
  defaultValue: unknown;
  store: KeyValueStore;
  reader?: Reader;
};

/**
 * Reads a key from the store only once, however often it is called, unless that failed. Never
 * rejects.
 */
function readOnce(key: string, { type, defaultValue, store, reader }: Stored): Promise<void> {
  const running = reads.get(key);
  if (running) return running;
  if (memory.has(key) && !unread.has(key)) return Promise.resolve();

  const initial = clone(defaultValue);
  memory.set(key, initial);
  const finish = (text: string | null, isRefused = false) => {
    // `write` deletes the running read, because a value that was set since then is newer.
    if (reads.get(key) !== read) return;
    reads.delete(key);
    if (isRefused) unread.add(key);
    else unread.delete(key);
    remember(key, text === null ? initial : (parse(key, type, text, reader) ?? initial));
  };
  const read = store.getItem(key).then(finish, () => finish(null, true));
  reads.set(key, read);
  return read;
}

/** Ignores a failed write: the value is still in memory. */
const inBackground = (written: Promise<unknown>) => void written.catch(() => {});

type Keys = { current: () => string; all: () => string[] };

function doCreateEntry<Value>(
  key: string,
  type: EntryKind,
  defaultValue: Value,
  options: EntryOptions,
  keys: Keys,
): StorageEntry<Value> {
  const store = options.secret ? secureStore : keyValueStore;

  const write = async (storedKey: string, value: Value | null, skipWrite: boolean) => {
    reads.delete(storedKey);
    unread.delete(storedKey);
    remember(storedKey, value);
    if (skipWrite) return;
    if (value === null || value === undefined) await store.removeItem(storedKey);
    else await store.setItem(storedKey, JSON.stringify(value));
  };
  const get = () => (memory.get(keys.current()) as Value | undefined) ?? null;
  let reader: Reader | undefined;

  return {
    key,
    getKey: keys.current,
    type,
    defaultValue,
    keepAcrossEnvironments: options.keepAcrossEnvironments ?? false,
    ofMember: options.ofMember ?? false,
    get,
    isUnread: () => unread.has(keys.current()),
    set: (value, skipWrite = false) => inBackground(write(keys.current(), value, skipWrite)),
    save: (value) => write(keys.current(), value, false),
    delete: (skipWrite = false) =>
      inBackground(Promise.all(keys.all().map((storedKey) => write(storedKey, null, skipWrite)))),
    subscribe: (onChange) => {
      listeners.add(onChange);
      return () => void listeners.delete(onChange);
    },
    getPromise: async () => {
      const storedKey = keys.current();
      await readOnce(storedKey, { type, defaultValue, store, reader });
      return (memory.get(storedKey) as Value | undefined) ?? null;
    },
    readWith: (read) => {
      reader = read as Reader;
    },
  };
}

export const createEntry = <Value>(
  key: string,
  type: EntryKind,
  defaultValue: Value,
  options: EntryOptions = {},
) => doCreateEntry(key, type, defaultValue, options, { current: () => key, all: () => [key] });

/** An entry with one value for each language. `get` and `set` use the current language. */
export const createPerLanguageEntry = <Value>(
  key: string,
  type: EntryKind,
  defaultValue: Value,
  options: EntryOptions = {},
): StorageEntry<Value> => ({
  ...doCreateEntry(key, type, defaultValue, options, {
    current: () => `${key}_${currentLanguage()}`,
    all: () => acceptedLanguages.map((language) => `${key}_${language}`),
  }),
  perLanguage: true,
});

/** Resolves when the stored value is in memory. */
export const setupEntry = async (entry: StorageEntry<unknown>): Promise<void> => {
  await entry.getPromise();
};
