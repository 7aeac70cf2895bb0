import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';

import { resetRidePhotos } from './ridePhotosSlice';

/** The photos belong to the member, and so does what was said about them. */
export function* ridePhotosOnLogout() {
  const {
    seenRidePhotoInstructions,
    lastSeenTourPassAlert,
    lastUpdatedRidePhotos,
    ridePhotos,
    tourPasses,
  } = persistentStorage;
  seenRidePhotoInstructions.delete();
  lastSeenTourPassAlert.delete();
  lastUpdatedRidePhotos.delete();
  ridePhotos.delete();
  tourPasses.delete();
  yield* put(resetRidePhotos());
}
