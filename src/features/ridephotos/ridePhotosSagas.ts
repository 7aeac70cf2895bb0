import { call, put, spawn } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import type { MemberLeft } from '@/core/member/memberLeft';
import { continueOnError } from '@/core/sagas/continueOnError';
import { takeEvery, takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { ridePhotoScenes } from '@/navigation/scenes/ridePhotoScenes';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';

import { deleteRideMedia } from './media/fetchRideMedia';
import { saveRideMedia } from './media/saveRideMedia';
import { shareRideMedia } from './media/shareRideMedia';
import { refreshRidePhotos } from './photos/refreshRidePhotos';
import type {
  handleRidePhotosLinkRequest,
  handleRidePhotosScanPhotoRequest,
  onForegroundUpdateRidePhotosRequest,
  saveRidePhotosMediaToCameraRollRequest,
  shareRidePhotosMediaRequest,
} from './ridePhotoActions';
import { scanRidePhoto } from './scan/scanRidePhoto';

/** The screens on which photos are refreshed. */
const photoScenes: readonly string[] = [
  'MIT_VELORA_SCENE',
  'BUY_TOUR_PASS_SCENE',
  'GALLERY_RIDE_PHOTOS_DETAIL_SCENE',
  'PRE_LOGIN_RIDE_PHOTOS_SCENE',
  'SCAN_PHOTO_RIDE_PHOTOS_SCENE',
  'SCAN_RIDE_PHOTOS_TOUR_PASS_SCENE',
  'EXPIRED_TOUR_PASS_ALERT_SCENE',
] satisfies SceneKey[];

function* refreshOnForeground({
  isAwaited,
}: ReturnType<typeof onForegroundUpdateRidePhotosRequest>) {
  if (!photoScenes.includes(navigationService.getCurrentRoute().name)) return;
  if (isAwaited) yield* call(showSpinnerBriefly, 'RidePhotos', refreshRidePhotos);
  // A member who takes the phone out at the gate needs the cards and tickets on the same screen.
  else yield* call(refreshRidePhotos, false, true);
}

/** Opens the scanner if the user has already seen the photos tab, otherwise that tab. */
function* openRidePhotos() {
  if (!(yield* appSelect(mitVeloraSelector.isLoggedIn))) {
    yield* put(appLinkRequest(ridePhotoScenes.getRidePhotosPreLoginScene()));
    return;
  }
  if (!(yield* call(requestCameraPermission))) {
    yield* call(() =>
      showAlert({
        title: 'RidePhotosPermissionMissingTitle',
        text: 'RidePhotosPermissionMissingText',
      }),
    );
    yield* put(appLinkRequest(scenes.getHomeScene()));
    return;
  }
  if (!persistentStorage.seenRidePhotoInstructions.get()) {
    // The tab refreshes the photos itself.
    yield* put(appLinkRequest(scenes.getMitVeloraScene('tourPhotos')));
    return;
  }
  yield* put(appLinkRequest(ridePhotoScenes.getRidePhotosScanPhotoScene(true)));
  // Nobody waits for the photos: the scanner works without them.
  yield* spawn(continueOnError, refreshRidePhotos, false, true);
}

type ScanRequest = ReturnType<typeof handleRidePhotosScanPhotoRequest>;

/** Rejects a code at once while the previous one is still being processed. */
function oneCodeAtATime(worker: (action: ScanRequest) => Generator) {
  let isBusy = false;
  return function* (action: ScanRequest) {
    if (isBusy) return action.reject();
    isBusy = true;
    try {
      yield* call(worker, action);
    } finally {
      isBusy = false;
    }
  };
}

/** Ignores a second tap while the same photo is still being fetched. */
function oncePerPhoto<Request extends { imageCode: string }>(
  worker: (action: Request) => Generator,
) {
  const busy = new Set<string>();
  return function* (action: Request) {
    if (busy.has(action.imageCode)) return;
    busy.add(action.imageCode);
    try {
      yield* call(worker, action);
    } finally {
      busy.delete(action.imageCode);
    }
  };
}

export const ridePhotosSagas: SagaGroup = () => [
  takeLatest('ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST', refreshOnForeground),
  takeLatest<ReturnType<typeof handleRidePhotosLinkRequest>>(
    'HANDLE_RIDE_PHOTOS_LINK_REQUEST',
    catchErrorAndAlert(openRidePhotos, 'Failed to get Ride Photo QR'),
  ),
  takeEvery<MemberLeft>('MEMBER_LEFT', function* () {
    yield* call(deleteRideMedia);
  }),
  takeEvery<ReturnType<typeof saveRidePhotosMediaToCameraRollRequest>>(
    'SAVE_RIDE_PHOTOS_MEDIA_TO_CAMERA_ROLL_REQUEST',
    oncePerPhoto(catchErrorAndAlert(saveRideMedia, 'Failed to save media to camera roll')),
  ),
  takeEvery<ReturnType<typeof shareRidePhotosMediaRequest>>(
    'SHARE_RIDE_PHOTOS_MEDIA_REQUEST',
    oncePerPhoto(catchErrorAndAlert(shareRideMedia, 'Failed to share media')),
  ),
  takeEvery(
    'HANDLE_RIDE_PHOTOS_QR_REQUEST',
    oneCodeAtATime(catchErrorAndAlert(scanRidePhoto, 'Failed to scan ride photo')),
  ),
];
