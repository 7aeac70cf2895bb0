import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { setRidePhotos, setRidePhotosTourPasses } from '@/features/ridephotos/ridePhotosSlice';
import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { assembleRidePhotoItems } from './assembleRidePhotos';
import { getRidePhotos } from './ridePhotoHelpers';
import type { RidePhotoDataWire } from './ridePhotoWire';

const { lastUpdatedRidePhotos, ridePhotos, tourPasses } = persistentStorage;

/** Puts the saved photos into the store, without those that have expired. */
export function* showStoredPhotos() {
  yield* put(setRidePhotos(getRidePhotos()));
  yield* put(setRidePhotosTourPasses(tourPasses.get() ?? []));
}

/** Call this after saving photos. The list in the other language does not have them yet. */
export function photosUpdated(at: number | null) {
  lastUpdatedRidePhotos.delete();
  lastUpdatedRidePhotos.set(at);
}

/** The member's ride photos, and the tour passes that unlock them. */
export const ridePhotosRecord: ServerRecord<RidePhotoDataWire> = {
  name: 'ridePhotos',
  lastUpdated: lastUpdatedRidePhotos,
  ask: (options) =>
    askController<RidePhotoDataWire>(
      '/AppShop/AppRidePhoto/GetRidePhotoData',
      {},
      { ...options, silentErrors: true },
    ),
  *keep(reply) {
    const assembled = assembleRidePhotoItems(reply);
    photosUpdated(Date.now());
    ridePhotos.set(assembled.ridePhotos);
    tourPasses.set(assembled.tourPasses);
    yield* showStoredPhotos();
    return true;
  },
};
