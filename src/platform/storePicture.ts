import { Image } from 'expo-image';

import { perRun } from './perRun';
import { retryLater } from './retryPicture';
import { secureAddress } from './secureAddress';
import type { StorePicture } from './storePicture.types';

/** How often a picture could not be loaded, by address. */
const failures = perRun(() => new Map<string, number>());
/** By address: cancels the next attempt. */
const retries = perRun(() => new Map<string, () => void>());

/**
 * An iPhone deletes pictures that were not used for a week. `loadAsync` counts as use. `prefetch` does
 * not, and it downloads stored pictures again.
 */
export const storePicture: StorePicture = async (url) => {
  const address = secureAddress(url);
  retries().get(address)?.();
  const failed = failures().get(address) ?? 0;
  try {
    // Until the app ends, `loadAsync` refuses an address on iPhones that has failed once.
    const retry = { uri: `${address}#${failed}`, cacheKey: address };
    const picture = await Image.loadAsync(failed ? retry : address);
    // It stays stored, but no longer needs memory.
    picture.release();
  } catch {
    failures().set(address, failed + 1);
    // The visitor may have a connection now, and none at the gate.
    retries().set(
      address,
      retryLater(address, () => void storePicture(url)),
    );
  }
};
