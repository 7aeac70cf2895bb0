import { Image } from 'expo-image';

import { perRun } from './perRun';
import { secureAddress } from './secureAddress';
import type { StorePicture } from './storePicture.types';

/** How often a picture could not be loaded, by address. */
const failures = perRun(() => new Map<string, number>());

/**
 * An iPhone deletes pictures that were not used for a week. `loadAsync` counts as use. `prefetch` does
 * not, and it downloads stored pictures again.
 */
export const storePicture: StorePicture = async (url) => {
  const address = secureAddress(url);
  const failed = failures().get(address) ?? 0;
  try {
    // Until the app ends, `loadAsync` refuses an address on iPhones that has failed once.
    const retry = { uri: `${address}#${failed}`, cacheKey: address };
    const picture = await Image.loadAsync(failed ? retry : address);
    // It stays stored, but no longer needs memory.
    picture.release();
  } catch {
    // The next start or change of the profile tries again, and so does the screen with the picture.
    failures().set(address, failed + 1);
  }
};
