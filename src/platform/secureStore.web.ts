import { keyValueStore } from './keyValueStore';

/** A browser has no keychain, so secrets are in the normal store. */
export const secureStore = keyValueStore;
