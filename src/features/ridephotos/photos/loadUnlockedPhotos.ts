import { call, delay } from 'typed-redux-saga';

import { SECOND } from '@/core/time/durations';

import { refreshRidePhotos } from './refreshRidePhotos';
import { countLockedPhotos } from './ridePhotoHelpers';

/** The pauses before the requests. The server may need some seconds after a purchase. */
const PAUSES_MS = [0.5, 2, 5, 10, 20].map((seconds) => seconds * SECOND);

/** Loads the photos after a purchase, until one of them is unlocked or none is locked. */
export function* loadUnlockedPhotos() {
  const before = countLockedPhotos();
  for (const pause of PAUSES_MS) {
    yield* delay(pause);
    yield* call(refreshRidePhotos, true, true);
    const locked = countLockedPhotos();
    if (!locked || locked < before) return;
  }
}
