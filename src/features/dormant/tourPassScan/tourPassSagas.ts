import { call, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { refreshRidePhotos } from '@/features/ridephotos/photos/refreshRidePhotos';
import { getActiveTourPass } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { ridePhotoScenes } from '@/navigation/scenes/ridePhotoScenes';

import { scanTourPass } from './scanTourPass';
import type {
  goToScanImagePageRequest,
  updateRidePhotoDataBackgroundRequest,
} from './tourPassActions';

function* refreshInBackground() {
  yield* call(refreshRidePhotos, true);
}

function* goToScanPage() {
  const active = getActiveTourPass(persistentStorage.tourPasses.get());
  yield* put(
    appLinkRequest(
      active
        ? ridePhotoScenes.getRidePhotosScanPhotoScene(false)
        : ridePhotoScenes.getExpiredTourPassAlertScene(),
    ),
  );
}

export const tourPassSagas: SagaGroup = () => [
  takeLatest(
    'HANDLE_RIDE_PHOTOS_TOURPASS_QR_REQUEST',
    catchErrorAndAlert(scanTourPass, 'Failed to scan tour pass'),
  ),
  takeLatest<ReturnType<typeof goToScanImagePageRequest>>(
    'RIDE_PHOTO_GO_TO_SCAN_PAGE',
    goToScanPage,
  ),
  takeLatest<ReturnType<typeof updateRidePhotoDataBackgroundRequest>>(
    'UPDATE_RIDE_PHOTO_DATA_BACKGROUND_REQUEST',
    refreshInBackground,
  ),
];
