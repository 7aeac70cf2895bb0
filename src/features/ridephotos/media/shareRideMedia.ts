import { call } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import type { shareRidePhotosMediaRequest } from '@/features/ridephotos/ridePhotoActions';
import { files } from '@/platform/files';
import { shareFile } from '@/platform/shareFile';

import { fetchRideMedia, isOnPhone } from './fetchRideMedia';

type ShareRequest = ReturnType<typeof shareRidePhotosMediaRequest>;

/** The share sheet takes a photo as its data, and a film by its place on the phone. */
function* prepare(media: ShareRequest) {
  const path = yield* call(fetchRideMedia, media);
  return media.isVideo
    ? { url: `file://${path}`, type: 'video/mp4' }
    : { url: yield* call(files.readFileToBase64, path, 'image/jpeg'), type: 'image/jpeg' };
}

/** Hands a photo or film to another app; what is not on the phone yet is fetched on request. */
export function* shareRideMedia(action: ShareRequest) {
  if (!action.imgUrl) return;
  const getText = yield* appSelect(textSelector.getText);
  const mayFetch = () =>
    ask({
      title: 'AppRidePhotosShareAlertTitle',
      text: 'AppRidePhotosShareAlertText',
      ok: 'Ok',
      cancel: 'Cancel',
      cancelFirst: true,
    });
  if (!(yield* call(isOnPhone, action)) && !(yield* call(mayFetch))) return;

  const file = yield* showSpinner(prepare)(action);
  const kind = action.isVideo ? 'AppRidePhotoVideoShare' : 'AppRidePhotoShare';
  shareFile({
    ...file,
    title: getText(`${kind}Title`),
    message: getText(`${kind}Message`),
    subject: getText('AppRidePhotoShareSubject'),
    // Whoever closes the sheet has changed their mind.
  }).catch((error: unknown) => console.log('Sharing a ride photo', error));
}
