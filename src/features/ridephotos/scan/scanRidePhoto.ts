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

/** The new record takes the place of the old one, or the first place. */
export const putFirst = <Item>(
  items: readonly Item[],
  item: Item,
  isSame: (one: Item) => boolean,
) => (items.some(isSame) ? items.map((one) => (isSame(one) ? item : one)) : [item, ...items]);

function* keepPhoto(photo: RidePhoto) {
  const isSame = ({ imageCode }: RidePhoto) => imageCode === photo.imageCode;
  persistentStorage.ridePhotos.set(putFirst(getRidePhotos(), photo, isSame));
  yield* put(setRidePhotos(getRidePhotos()));
}

/** Unlocks the photo of a scanned code, and shows it among the visitor's own. */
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
    yield* call(keepPhoto, assembleScannedPhoto(wire));
    // Back to the photos where they lie beneath, and there by a road of its own where not.
    yield* put(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  }
  trackScan(METHOD, Boolean(wire));
  const mayRetry = !wire && (yield* call(explainRefusal, answer, setRidePhotosPhotoScanLegit));
  if (mayRetry) reject();
  else resolve();
}
