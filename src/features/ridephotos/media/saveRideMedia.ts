import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { requestWriteExternalStoragePermission } from '@/core/alerts/devicePermissions';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import type { saveRidePhotosMediaToCameraRollRequest } from '@/features/ridephotos/ridePhotoActions';
import { watchScreen } from '@/navigation/watchScreen';
import { files } from '@/platform/files';

import { fetchRideMedia } from './fetchRideMedia';

type SaveRequest = ReturnType<typeof saveRidePhotosMediaToCameraRollRequest>;

function* saveToLibrary(media: SaveRequest, isStillOpen: () => boolean) {
  const path = yield* call(fetchRideMedia, media, isStillOpen);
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
  const isStillOpen = watchScreen();
  const save = () => saveToLibrary(action, isStillOpen);
  const isSaved = yield* showSpinnerBriefly(`Save-${action.imageCode}`, save);
  if (!isSaved || !isStillOpen()) return;
  yield* call(() =>
    showAlert({
      title: 'AppRidePhotosSaveToCameraRollAlertTitle',
      text: 'AppRidePhotosSaveToCameraRollAlertText',
    }),
  );
  yield* put(scheduleReviewFlowRequest());
}
