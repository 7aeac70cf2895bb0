import { Image } from 'expo-image';

import type { StorePicture } from './storePicture.types';

/**
 * An iPhone deletes pictures that were not used for a week. `loadAsync` counts as use. `prefetch` does
 * not, and it downloads stored pictures again.
 */
export const storePicture: StorePicture = async (address) => {
  try {
    const picture = await Image.loadAsync(address);
    // It stays stored, but no longer needs memory.
    picture.release();
  } catch {
    // The screen that shows the picture loads it again.
  }
};
