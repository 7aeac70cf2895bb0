import { call, spawn } from 'typed-redux-saga';

import { whenNewsMayOpen } from '@/core/interruptions/interruptions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { watchScreen } from '@/navigation/watchScreen';
import { loadRecord } from '@/server/requests/serverRecord';
import { explainFailure } from '@/server/requests/serverRequests';

import { ridePhotosRecord, showStoredPhotos } from './ridePhotosRecord';

const REFRESH_MINUTES = 15;

/** Shows the saved photos, then reloads them if they are older than 15 minutes or `isForced`. */
export function* refreshRidePhotos(isForced = false, silentErrors = false) {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) return;
  // Show them before the request, which may be slow or fail.
  yield* call(showStoredPhotos);
  if (
    !isForced &&
    !isTimeSinceTypeQuantity(
      persistentStorage.lastUpdatedRidePhotos.get(),
      'minute',
      REFRESH_MINUTES,
    )
  ) {
    return;
  }
  const isStillOpen = watchScreen();
  const answer = yield* call(loadRecord, ridePhotosRecord);
  if (answer.ok || silentErrors) return;
  yield* spawn(function* () {
    // Half a minute later, the member may be showing a ticket.
    if (!isStillOpen()) yield* call(whenNewsMayOpen);
    if (isStillOpen()) yield* call(explainFailure, answer);
  });
}
