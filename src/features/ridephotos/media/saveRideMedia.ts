import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { requestWriteExternalStoragePermission } from '@/core/alerts/devicePermissions';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import type { saveRidePhotosMediaToCameraRollRequest } from '@/features/ridephotos/ridePhotoActions';
import { files } from '@/platform/files';

import { fetchRideMedia } from './fetchRideMedia';

type SaveRequest = ReturnType<typeof saveRidePhotosMediaToCameraRollRequest>;

function* saveToLibrary(media: SaveRequest) {
  const path = yield* call(fetchRideMedia, media);
  if (!path) return false;
  yield* call(() => files.saveFileToCameraRoll(path, media.isVideo ? 'video' : 'photo'));
  return true;
}

/** Saves a photo or video to the phone's photo library. */
export function* saveRideMedia(action: SaveRequest) {
  if (!action.imgUrl) return;
  if (!(yield* call(requestWriteExternalStoragePermission))) {
    void showAlert({ text: 'AppRidePhotosSaveToCammeraRollAuthDenied' });
    return;
  }
  if (!(yield* showSpinner(saveToLibrary)(action))) return;
  yield* call(() =>
    showAlert({
      title: 'AppRidePhotosSaveToCameraRollAlertTitle',
      text: 'AppRidePhotosSaveToCameraRollAlertText',
    }),
  );
  yield* put(scheduleReviewFlowRequest());
}
