import { call, put } from 'typed-redux-saga';

import { showAlertWithOkActionWithPromise, showError } from '../../core/alerts/alerts';
import { appSelect } from '../../core/app/select';
import { requestWriteExternalStoragePermission } from '../../core/config/devicePermissions';
import { textSelector } from '../../core/language/textSlice';
import { showSpinner } from '../../core/sagas/workerWrappers';
import { scheduleReviewFlowRequest } from '../../more/review/reviewActions';
import { files } from '../../platform/files';
import type { saveRidePhotosMediaToCameraRollRequest } from '../ridePhotoActions';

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
