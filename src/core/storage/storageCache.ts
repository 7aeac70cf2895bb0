import { acceptedLanguages, type Language } from '@/core/config/languages';
import { dateTimeReviver } from '@/core/time/dateTimeReviver';
import { crashReporting } from '@/platform/crashReporting';
import { keyValueStore } from '@/platform/keyValueStore';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import { secureStore } from '@/platform/secureStore';

import { clone } from './clone';

/** One value that the app keeps between runs. `get` answers from memory; `set` writes through. */
export type StorageEntry<Value> = {
  key: string;
  /** The key in force; that of a per-language entry follows the language. */
  getKey(): string;
  type: EntryKind;
  defaultValue: Value;
  keepAcrossEnvironments: boolean;
  perLanguage?: boolean;
  /** Holds a member's data: cleared when the login ends. */
  ofMember: boolean;
  /** Null until the start has read the entry, and after `delete` until the next start. */
  get(): Value | null;
  /** The value is in memory at once and is written in the background; a failure is ignored. */
  set(value: Value | null, skipWrite?: boolean): void;
  /** Like `set`, for the few that have to know whether the value was written. */
  save(value: Value | null): Promise<void>;
  /** Clears the entry, in every language. */
  delete(skipWrite?: boolean): void;
  /** Calls `onChange` after each change, until the function that it returns is called. */
  subscribe(onChange: () => void): () => void;
  /** The value once the store has been read, for code that may run before the start has. */
  getPromise(): Promise<Value | null>;
  /** Passes what the store holds through a reader: an older version may have written odd values. */
  readWith(reader: (stored: NonNullable<Value>) => Value): void;
};

type EntryKind = 'string' | 'number' | 'int' | 'date' | 'object' | 'array' | 'bool' | 'boolean';

export type EntryOptions = {
  keepAcrossEnvironments?: boolean;
  /** Lies in the phone's secure store. */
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

/** The language in force, handed in by the registry: the language is itself an entry. */
let currentLanguage: () => Language = () => 'da';
export const setEntryLanguage = (getter: () => Language) => {
  currentLanguage = getter;
};

type Reader = (stored: unknown) => unknown;

/** A damaged text costs its value alone; only where a text is wanted can it be one as it stands. */
function parse(key: string, type: EntryKind, text: string, reader?: Reader): unknown {
  try {
    const value: unknown = JSON.parse(text, dateTimeReviver);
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

/** Reads a key once in the process, however many ask; it never fails. */
function readOnce(key: string, { type, defaultValue, store, reader }: Stored): Promise<void> {
  const running = reads.get(key);
  if (running) return running;
  if (memory.has(key)) return Promise.resolve();

  const initial = clone(defaultValue);
  memory.set(key, initial);
  const read = store
    .getItem(key)
    .catch(() => null)
    .then((text) => {
      // A value set meanwhile is newer than what the store held; `write` has taken the read away.
      if (reads.get(key) !== read) return;
      reads.delete(key);
      remember(key, text === null ? initial : (parse(key, type, text, reader) ?? initial));
    });
  reads.set(key, read);
  return read;
}

/** For writes whose failure does not matter: the value is in memory. */
const inBackground = (written: Promise<unknown>) => void written.catch(() => {});

type Keys = { inForce: () => string; all: () => string[] };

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
    remember(storedKey, value);
    if (skipWrite) return;
    if (value === null || value === undefined) await store.removeItem(storedKey);
    else await store.setItem(storedKey, JSON.stringify(value));
  };
  const get = () => (memory.get(keys.inForce()) as Value | undefined) ?? null;
  let reader: Reader | undefined;

  return {
    key,
    getKey: keys.inForce,
    type,
    defaultValue,
    keepAcrossEnvironments: options.keepAcrossEnvironments ?? false,
    ofMember: options.ofMember ?? false,
    get,
    set: (value, skipWrite = false) => inBackground(write(keys.inForce(), value, skipWrite)),
    save: (value) => write(keys.inForce(), value, false),
    delete: (skipWrite = false) =>
      inBackground(Promise.all(keys.all().map((storedKey) => write(storedKey, null, skipWrite)))),
    subscribe: (onChange) => {
      listeners.add(onChange);
      return () => void listeners.delete(onChange);
    },
    getPromise: async () => {
      const storedKey = keys.inForce();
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
) => doCreateEntry(key, type, defaultValue, options, { inForce: () => key, all: () => [key] });

/** An entry with a value for each language; the one in force is read and written. */
export const createPerLanguageEntry = <Value>(
  key: string,
  type: EntryKind,
  defaultValue: Value,
  options: EntryOptions = {},
): StorageEntry<Value> => ({
  ...doCreateEntry(key, type, defaultValue, options, {
    inForce: () => `${key}_${currentLanguage()}`,
    all: () => acceptedLanguages.map((language) => `${key}_${language}`),
  }),
  perLanguage: true,
});

/** Ends when the stored value is in memory, also when another set-up began the read. */
export const setupEntry = async (entry: StorageEntry<unknown>): Promise<void> => {
  await entry.getPromise();
};
