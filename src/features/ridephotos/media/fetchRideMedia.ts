import { call, delay } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { appSelect } from '@/core/store/select';
import { MINUTE, SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { files } from '@/platform/files';
import { alertServerError } from '@/server/requests/requestFailures';
import { NO_CONNECTION } from '@/server/requests/serverApi';

type RideMedia = { imgUrl: string; imageCode: string; isVideo: boolean };

/** Makes the scanned code safe for a file name, so that it cannot point to another folder. */
const toSafeName = (code: string) =>
  code.replace(/[^A-Za-z0-9-]/gu, (letter) => `_${letter.codePointAt(0)?.toString(16)}_`);

const FOLDER = '/ridePhotos';

const fileNameOf = ({ imageCode, isVideo }: RideMedia) =>
  `${FOLDER}/rideMedia${toSafeName(imageCode)}.${isVideo ? 'mp4' : 'jpg'}`;

export const isOnPhone = (media: RideMedia) =>
  files.fileExists(files.getLocalDocumentPath(fileNameOf(media)));

/** Deletes what a member has saved or shared. */
export const deleteRideMedia = () => files.deleteFolder(FOLDER);

/**
 * Returns the local path of the photo or video. Downloads it only the first time. If that fails, there
 * is no path, and the visitor has seen an alert, on the page where the download began. There is no path
 * either if the member has logged out in the meantime.
 */
export function* fetchRideMedia(media: RideMedia, isStillOpen: () => boolean) {
  const name = fileNameOf(media);
  const owner = yield* appSelect(mitVeloraSelector.memberId);
  if (yield* call(isOnPhone, media)) return files.getLocalDocumentPath(name);
  try {
    const path = yield* call(files.saveFileToPath, media.imgUrl, name);
    if ((yield* appSelect(mitVeloraSelector.memberId)) === owner) return path;
    // A film may take minutes. The logout has deleted only what was there by then.
    return void (yield* call(deleteRideMedia));
  } catch (error) {
    console.log('Downloading a ride photo', error);
    // The visitor may be showing a ticket now. The message is of no use later, and until this ends,
    // the photo cannot be saved again.
    const failedAt = Date.now();
    while (!isStillOpen()) {
      if (Date.now() - failedAt > 5 * MINUTE) return;
      yield* delay(SECOND);
    }
    if (files.isPhoneFull()) return void showAlert({ text: 'PhoneFull' });
    const hasAnswer = String(error).includes('response has status');
    yield* call(alertServerError, hasAnswer ? '' : NO_CONNECTION);
  }
}
