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
  /** Null until the start has read the entry, and after `delete` until the next start. */
  get(): Value | null;
  set(value: Value | null, skipWrite?: boolean): Promise<void>;
  /** Clears the entry, in every language. */
  delete(skipWrite?: boolean): Promise<void>;
  /** The value once the store has been read, for code that may run before the start has. */
  getPromise(): Promise<Value | null>;
};

type EntryKind = 'string' | 'number' | 'int' | 'date' | 'object' | 'array' | 'bool' | 'boolean';

export type EntryOptions = {
  keepAcrossEnvironments?: boolean;
  /** Lies in the phone's secure store. */
  secret?: boolean;
};

export type StoredRecord = Record<string, unknown>;

const memory = new Map<string, unknown>();
const reads = new Map<string, Promise<void>>();

/** The language in force, handed in by the registry: the language is itself an entry. */
let currentLanguage: () => Language = () => 'da';
export const setEntryLanguage = (getter: () => Language) => {
  currentLanguage = getter;
};

/** A damaged text costs its value alone; only where a text is wanted can it be one as it stands. */
function parse(key: string, type: EntryKind, text: string): unknown {
  try {
    return JSON.parse(text, dateTimeReviver);
  } catch (error) {
    console.log('Error parsing data', key, typeof text, error);
    crashReporting.recordError(new Error(`Error parsing data ${key} of type ${typeof text}`));
    return type === 'string' && text ? text : null;
  }
}

type Stored = { type: EntryKind; defaultValue: unknown; store: KeyValueStore };

/** Reads a key once in the process, however many ask; it never fails. */
function readOnce(key: string, { type, defaultValue, store }: Stored): Promise<void> {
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
      memory.set(key, text === null ? initial : (parse(key, type, text) ?? initial));
    });
  reads.set(key, read);
  return read;
}

/** Most callers look at the memory alone: a full store is no failure of theirs. */
function optional(written: Promise<unknown>): Promise<void> {
  const ended = written.then(() => {});
  ended.catch(() => {});
  return ended;
}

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
    memory.set(storedKey, value);
    if (skipWrite) return;
    if (value === null || value === undefined) await store.removeItem(storedKey);
    else await store.setItem(storedKey, JSON.stringify(value));
  };
  const get = () => (memory.get(keys.inForce()) as Value | undefined) ?? null;

  return {
    key,
    getKey: keys.inForce,
    type,
    defaultValue,
    keepAcrossEnvironments: options.keepAcrossEnvironments ?? false,
    get,
    set: (value, skipWrite = false) => optional(write(keys.inForce(), value, skipWrite)),
    delete: (skipWrite = false) =>
      optional(Promise.all(keys.all().map((storedKey) => write(storedKey, null, skipWrite)))),
    getPromise: async () => {
      const storedKey = keys.inForce();
      await readOnce(storedKey, { type, defaultValue, store });
      return (memory.get(storedKey) as Value | undefined) ?? null;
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
