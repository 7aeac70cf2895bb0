import { useSyncExternalStore } from 'react';

import type { StorageEntry } from './storageCache';

/** A stored value for a component, which renders again when the value changes. */
export const useStored = <Value>(entry: StorageEntry<Value>): Value | null =>
  useSyncExternalStore(entry.subscribe, entry.get);
