import { call, put } from 'typed-redux-saga';

import { showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  assembleScannedPhoto,
  type RidePhoto,
} from '@/features/ridephotos/photos/assembleRidePhotos';
import { getRidePhotos } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { photosUpdated } from '@/features/ridephotos/photos/ridePhotosRecord';
import type { RidePhotoWire, ScanRidePhotoWire } from '@/features/ridephotos/photos/ridePhotoWire';
import type { handleRidePhotosScanPhotoRequest } from '@/features/ridephotos/ridePhotoActions';
import {
  ridePhotosSelector,
  setRidePhotos,
  setRidePhotosPhotoScanLegit,
} from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { scenes } from '@/navigation/scenes/scenes';
import { watchScreen } from '@/navigation/watchScreen';

import { askAboutCode, explainRefusal, showRefusal, trackScan } from './askAboutCode';

type ScanRequest = ReturnType<typeof handleRidePhotosScanPhotoRequest>;

const METHOD = 'Photo QR code';
const { lastUpdatedRidePhotos, ridePhotos } = persistentStorage;

/** Replaces the matching item, or adds the new one at the start. */
export const replaceOrPrepend = <Item>(
  items: readonly Item[],
  item: Item,
  isSame: (one: Item) => boolean,
) => (items.some(isSame) ? items.map((one) => (isSame(one) ? item : one)) : [item, ...items]);

const hasPhoto = (code: string) => (state: AppState) =>
  ridePhotosSelector.ridePhotos(state).some(({ imageCode }) => imageCode === code);

function* savePhoto(wire: RidePhotoWire) {
  const photo = assembleScannedPhoto(wire);
  const isSame = ({ imageCode }: RidePhoto) => imageCode === photo.imageCode;
  const updated = lastUpdatedRidePhotos.get();
  // After a change of language, the saved list is missing or old until it is loaded.
  const known = updated ? getRidePhotos() : yield* appSelect(ridePhotosSelector.ridePhotos);
  ridePhotos.set(replaceOrPrepend(known, photo, isSame));
  photosUpdated(updated);
  yield* put(setRidePhotos(getRidePhotos()));
}

const addPhoto = (imageCode: string) =>
  askAboutCode<ScanRidePhotoWire>(
    'ScanRidePhoto',
    { imageCode },
    {
      isOwned: hasPhoto(imageCode),
      *keep(reply) {
        if (!reply?.RidePhotoImage || !lastUpdatedRidePhotos.get()) return false;
        yield* call(savePhoto, reply.RidePhotoImage);
        return true;
      },
    },
  );

/** Adds the photo of a scanned code to the account and shows it. */
export function* scanRidePhoto(action: ScanRequest) {
  const { code, resolve, reject } = action;
  const imageCode = getQueryValue(code, 'ID');
  if (!imageCode) {
    yield* call(showRefusal, setRidePhotosPhotoScanLegit, '');
    reject();
    return;
  }
  const isStillOpen = watchScreen();
  const answer = yield* showSpinner(() => addPhoto(imageCode))();
  const wire = answer.ok ? answer.data?.RidePhotoImage : undefined;
  // The list of photos may not have loaded.
  if (wire && !(yield* appSelect(hasPhoto(wire.ImageCode ?? '')))) yield* call(savePhoto, wire);
  const isAdded = answer.ok && (Boolean(wire) || (yield* appSelect(hasPhoto(imageCode))));
  // Opens the photos tab, whether or not it is already below the scanner.
  if (isAdded && isStillOpen()) yield* put(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  trackScan(METHOD, isAdded);
  const mayRetry = !isAdded && (yield* call(explainRefusal, answer, setRidePhotosPhotoScanLegit));
  if (mayRetry) reject();
  else resolve();
}
