import { call } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { textSelector } from '@/core/language/textSlice';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { appSelect } from '@/core/store/select';
import type { shareRidePhotosMediaRequest } from '@/features/ridephotos/ridePhotoActions';
import { watchScreen } from '@/navigation/watchScreen';
import { files } from '@/platform/files';
import { shareFile } from '@/platform/shareFile';

import { fetchRideMedia, isOnPhone } from './fetchRideMedia';

type ShareRequest = ReturnType<typeof shareRidePhotosMediaRequest>;

/** The share sheet needs a photo as base64 data, but a video as a file URL. */
function* prepare(media: ShareRequest, isStillOpen: () => boolean) {
  const path = yield* call(fetchRideMedia, media, isStillOpen);
  if (!path) return;
  return media.isVideo
    ? { url: `file://${path}`, type: 'video/mp4' }
    : { url: yield* call(files.readFileToBase64, path, 'image/jpeg'), type: 'image/jpeg' };
}

/** Shares a photo or video. Asks before downloading it. */
export function* shareRideMedia(action: ShareRequest) {
  if (!action.imgUrl) return;
  const getText = yield* appSelect(textSelector.getText);
  const askToDownload = () =>
    ask({
      title: 'AppRidePhotosShareAlertTitle',
      text: 'AppRidePhotosShareAlertText',
      ok: 'Ok',
      cancel: 'Cancel',
      cancelFirst: true,
    });
  if (!(yield* call(isOnPhone, action)) && !(yield* call(askToDownload))) return;

  const isStillOpen = watchScreen();
  const load = () => prepare(action, isStillOpen);
  const file = yield* showSpinnerBriefly(`Share-${action.imageCode}`, load);
  if (!file || !isStillOpen()) return;
  const kind = action.isVideo ? 'AppRidePhotoVideoShare' : 'AppRidePhotoShare';
  const sheet = shareFile({
    ...file,
    title: getText(`${kind}Title`),
    message: getText(`${kind}Message`),
    subject: getText('AppRidePhotoShareSubject'),
  });
  // Closing the share sheet also rejects, so show no alert.
  whileDialogIsOpen(sheet).catch((error: unknown) => console.log('Sharing a ride photo', error));
}
