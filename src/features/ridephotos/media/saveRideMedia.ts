import { call, put } from 'typed-redux-saga';

import { showAlertWithOkActionWithPromise, showError } from '@/core/alerts/alerts';
import { requestWriteExternalStoragePermission } from '@/core/alerts/devicePermissions';
import { textSelector } from '@/core/language/textSlice';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import type { saveRidePhotosMediaToCameraRollRequest } from '@/features/ridephotos/ridePhotoActions';
import { files } from '@/platform/files';

import { fetchRideMedia } from './fetchRideMedia';

type SaveRequest = ReturnType<typeof saveRidePhotosMediaToCameraRollRequest>;

function* store(media: SaveRequest) {
  const path = yield* call(fetchRideMedia, media);
  yield* call(() => files.saveFileToCameraRoll(path, media.isVideo ? 'video' : 'photo'));
}

/** Puts a photo or film among the phone's own. */
export function* saveRideMedia(action: SaveRequest) {
  if (!action.imgUrl) return;
  const getText = yield* appSelect(textSelector.getText);
  if (!(yield* call(requestWriteExternalStoragePermission))) {
    showError(getText, 'AppRidePhotosSaveToCammeraRollAuthDenied');
    return;
  }
  yield* showSpinner(store)(action);
  yield* call(() =>
    showAlertWithOkActionWithPromise(
      getText,
      'AppRidePhotosSaveToCameraRollAlertTitle',
      'AppRidePhotosSaveToCameraRollAlertText',
      'Ok',
    ),
  );
  yield* put(scheduleReviewFlowRequest());
}
