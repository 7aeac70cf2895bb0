import { useSyncExternalStore } from 'react';

import type { StorageEntry } from './storageCache';

/** A stored value on a screen: the screen draws again when the value changes. */
export const useStored = <Value>(entry: StorageEntry<Value>): Value | null =>
  useSyncExternalStore(entry.subscribe, entry.get);
