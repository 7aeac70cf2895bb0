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

const FRESH_FOR = 15;

function store(data: RidePhotoDataWire) {
  const assembled = assembleRidePhotoItems(data);
  lastUpdatedRidePhotos.set(Date.now());
  ridePhotos.set(assembled.ridePhotos);
  tourPasses.set(assembled.tourPasses);
}

/** Shows what the phone holds; photos whose time is up leave the screen. */
function* showStored() {
  yield* put(setRidePhotos(getRidePhotos()));
  yield* put(setRidePhotosTourPasses(tourPasses.get() ?? []));
}

/** Brings the member's photos up to date; the park is asked every quarter of an hour, or by force. */
export function* refreshRidePhotos(isForced = false) {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  // At once: the park may be slow, or out of reach.
  yield* call(showStored);
  if (!isForced && !isTimeSinceTypeQuantity(lastUpdatedRidePhotos.get(), 'minute', FRESH_FOR)) {
    return;
  }
  const answer = yield* askController<RidePhotoDataWire>('/AppShop/AppRidePhoto/GetRidePhotoData');
  if (answer.ok) store(answer.data);
  // Nobody's photos go back on the screen when their owner has left meanwhile.
  if (yield* appSelect(mitVeloraSelector.isLoggedIn)) yield* call(showStored);
}
