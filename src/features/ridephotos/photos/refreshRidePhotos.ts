import { call, put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { setRidePhotos, setRidePhotosTourPasses } from '@/features/ridephotos/ridePhotosSlice';
import { askController } from '@/server/requests/serverRequests';

import { assembleRidePhotoItems } from './assembleRidePhotos';
import { getRidePhotos } from './ridePhotoHelpers';
import type { RidePhotoDataWire } from './ridePhotoWire';

const { lastUpdatedRidePhotos, ridePhotos, tourPasses } = persistentStorage;

const REFRESH_MINUTES = 15;

function store(data: RidePhotoDataWire) {
  const assembled = assembleRidePhotoItems(data);
  lastUpdatedRidePhotos.set(Date.now());
  ridePhotos.set(assembled.ridePhotos);
  tourPasses.set(assembled.tourPasses);
}

/** Puts the saved photos into the store, without those that have expired. */
function* showStored() {
  yield* put(setRidePhotos(getRidePhotos()));
  yield* put(setRidePhotosTourPasses(tourPasses.get() ?? []));
}

/** Shows the saved photos, then reloads them if they are older than 15 minutes or `isForced`. */
export function* refreshRidePhotos(isForced = false, silentErrors = false) {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  // Show them before the request, which may be slow or fail.
  yield* call(showStored);
  if (
    !isForced &&
    !isTimeSinceTypeQuantity(lastUpdatedRidePhotos.get(), 'minute', REFRESH_MINUTES)
  ) {
    return;
  }
  const answer = yield* askController<RidePhotoDataWire>(
    '/AppShop/AppRidePhoto/GetRidePhotoData',
    {},
    { silentErrors },
  );
  if (answer.ok) store(answer.data);
  // The member may have logged out during the request.
  if (yield* appSelect(mitVeloraSelector.isLoggedIn)) yield* call(showStored);
}
