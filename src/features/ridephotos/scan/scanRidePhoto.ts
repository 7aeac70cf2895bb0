import { call, put } from 'typed-redux-saga';

import { showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import {
  assembleScannedPhoto,
  type RidePhoto,
} from '@/features/ridephotos/photos/assembleRidePhotos';
import { getRidePhotos } from '@/features/ridephotos/photos/ridePhotoHelpers';
import type { ScanRidePhotoWire } from '@/features/ridephotos/photos/ridePhotoWire';
import type { handleRidePhotosScanPhotoRequest } from '@/features/ridephotos/ridePhotoActions';
import { setRidePhotos, setRidePhotosPhotoScanLegit } from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { scenes } from '@/navigation/scenes/scenes';

import { askAboutCode, explainRefusal, showRefusal, trackScan } from './askAboutCode';

type ScanRequest = ReturnType<typeof handleRidePhotosScanPhotoRequest>;

const METHOD = 'Photo QR code';

/** Replaces the matching item, or adds the new one at the start. */
export const replaceOrPrepend = <Item>(
  items: readonly Item[],
  item: Item,
  isSame: (one: Item) => boolean,
) => (items.some(isSame) ? items.map((one) => (isSame(one) ? item : one)) : [item, ...items]);

function* savePhoto(photo: RidePhoto) {
  const isSame = ({ imageCode }: RidePhoto) => imageCode === photo.imageCode;
  persistentStorage.ridePhotos.set(replaceOrPrepend(getRidePhotos(), photo, isSame));
  yield* put(setRidePhotos(getRidePhotos()));
}

/** Adds the photo of a scanned code to the account and shows it. */
export function* scanRidePhoto(action: ScanRequest) {
  const { code, resolve, reject } = action;
  const imageCode = getQueryValue(code, 'ID');
  if (!imageCode) {
    yield* call(showRefusal, setRidePhotosPhotoScanLegit, '');
    reject();
    return;
  }
  const ask = () => askAboutCode<ScanRidePhotoWire>('ScanRidePhoto', { imageCode });
  const answer = yield* showSpinner(ask)();
  const wire = answer.ok ? answer.data.RidePhotoImage : undefined;
  if (wire) {
    yield* call(savePhoto, assembleScannedPhoto(wire));
    // Opens the photos tab, whether or not it is already below the scanner.
    yield* put(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  }
  trackScan(METHOD, Boolean(wire));
  const mayRetry = !wire && (yield* call(explainRefusal, answer, setRidePhotosPhotoScanLegit));
  if (mayRetry) reject();
  else resolve();
}
