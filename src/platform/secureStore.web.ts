import { keyValueStore } from './keyValueStore';

/** A browser has no keychain: the page's own store is the closest to one. */
export const secureStore = keyValueStore;
