import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  assembleScannedPhoto,
  type RidePhoto,
} from '@/features/ridephotos/photos/assembleRidePhotos';
import { getRidePhotos } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { photosUpdated, ridePhotosRecord } from '@/features/ridephotos/photos/ridePhotosRecord';
import type {
  RidePhotoDataWire,
  RidePhotoWire,
  ScanRidePhotoWire,
} from '@/features/ridephotos/photos/ridePhotoWire';
import type { handleRidePhotosScanPhotoRequest } from '@/features/ridephotos/ridePhotoActions';
import {
  ridePhotosSelector,
  setRidePhotos,
  setRidePhotosPhotoScanLegit,
} from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { scenes } from '@/navigation/scenes/scenes';
import { changeOnServer } from '@/server/requests/changeOnServer';

import { explainRefusal, showRefusal, trackScan } from './askAboutCode';

type ScanRequest = ReturnType<typeof handleRidePhotosScanPhotoRequest>;

const METHOD = 'Photo QR code';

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
  const shown = yield* appSelect(ridePhotosSelector.ridePhotos);
  persistentStorage.ridePhotos.set(replaceOrPrepend(shown, photo, isSame));
  photosUpdated(persistentStorage.lastUpdatedRidePhotos.get());
  yield* put(setRidePhotos(getRidePhotos()));
}

/** The scanner shows the reason. */
function* explainInScanner(): SagaGenerator<void> {}

/** Adds the photo to the account. If the answer is lost, the list of photos shows whether it is there. */
const addPhoto = (imageCode: string) =>
  changeOnServer<ScanRidePhotoWire, RidePhotoDataWire>(
    '/AppShop/AppRidePhoto/ScanRidePhoto',
    { imageCode },
    {
      record: ridePhotosRecord,
      // Also done if the member had the photo before.
      isDone: (state, before) => state !== before && hasPhoto(imageCode)(state),
      *keep(reply) {
        const isListLoaded = persistentStorage.lastUpdatedRidePhotos.get() !== null;
        if (!reply?.RidePhotoImage || !isListLoaded) return false;
        yield* call(savePhoto, reply.RidePhotoImage);
        return true;
      },
      explain: explainInScanner,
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
  const answer = yield* showSpinner(() => addPhoto(imageCode))();
  const wire = answer.ok ? answer.data?.RidePhotoImage : undefined;
  // The list of photos may not have loaded.
  if (wire && !(yield* appSelect(hasPhoto(wire.ImageCode ?? '')))) yield* call(savePhoto, wire);
  const isAdded = answer.ok && (Boolean(wire) || (yield* appSelect(hasPhoto(imageCode))));
  // Opens the photos tab, whether or not it is already below the scanner.
  if (isAdded) yield* put(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
  trackScan(METHOD, isAdded);
  const mayRetry = !isAdded && (yield* call(explainRefusal, answer, setRidePhotosPhotoScanLegit));
  if (mayRetry) reject();
  else resolve();
}
