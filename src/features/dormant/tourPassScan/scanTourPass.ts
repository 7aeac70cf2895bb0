import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  assembleScannedTourPass,
  type ScannedTourPass,
} from '@/features/ridephotos/photos/assembleRidePhotos';
import { getActiveTourPass } from '@/features/ridephotos/photos/ridePhotoHelpers';
import type {
  ScannedTourPassWire,
  ScanTourPassWire,
} from '@/features/ridephotos/photos/ridePhotoWire';
import { handleRidePhotosLinkRequest } from '@/features/ridephotos/ridePhotoActions';
import {
  ridePhotosSelector,
  setRidePhotosTourPasses,
  setRidePhotosTourPassScanLegit,
} from '@/features/ridephotos/ridePhotosSlice';
import { askAboutCode, explainRefusal, trackScan } from '@/features/ridephotos/scan/askAboutCode';
import { replaceOrPrepend } from '@/features/ridephotos/scan/scanRidePhoto';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';

import { TOURPASS_SCAN_CONTEXT, type handleRidePhotosScanTourPassRequest } from './tourPassActions';

type ScanRequest = ReturnType<typeof handleRidePhotosScanTourPassRequest>;

const METHOD = 'Varira QR code';
const { tourPasses, seenRidePhotoInstructions } = persistentStorage;

function* savePass(wire: ScannedTourPassWire) {
  const pass = assembleScannedTourPass(wire);
  const isSame = ({ id }: ScannedTourPass) => id === pass.id;
  const passes = replaceOrPrepend(tourPasses.get() ?? [], pass, isSame);
  tourPasses.set(passes);
  yield* put(setRidePhotosTourPasses(passes));
}

const hasPass = (code: string) => (state: AppState) =>
  ridePhotosSelector.tourPasses(state).some(({ id }) => id === code);

/** Confirms that the photos are unlocked, then opens the scanner or the photos. */
function* openPhotos(isForPurchase: boolean, isActive: boolean) {
  const text = isForPurchase
    ? 'AppRidePhotosScanTPSuccessAlertPurchaseText'
    : 'AppRidePhotosScanTPSuccessAlertText';
  yield* call(() => showAlert({ title: 'AppRidePhotosScanTPSuccessAlertTitle', text }));
  const mayScanPhotos = !isForPurchase && isActive && seenRidePhotoInstructions.get();
  yield* put(
    mayScanPhotos
      ? handleRidePhotosLinkRequest()
      : appLinkRequest(scenes.getMitVeloraScene('tourPhotos')),
  );
}

/** Registers a tour pass, which unlocks the photos of its day. */
export function* scanTourPass(action: ScanRequest) {
  const { code, resolve, reject, context } = action;
  // Without `keep`, the photos are loaded, which the tour pass has unlocked.
  const ask = () =>
    askAboutCode<ScanTourPassWire>(
      'RegisterFreePhotoPurchaseProduct',
      { Id: code },
      { isOwned: hasPass(code) },
    );
  const answer = yield* showSpinner(ask)();
  const wire = answer.ok ? answer.data?.FreePhotoPurchaseProduct : undefined;
  if (wire) yield* call(savePass, wire);
  const isAdded = answer.ok && (Boolean(wire) || (yield* appSelect(hasPass(code))));
  trackScan(METHOD, isAdded);
  if (isAdded) {
    const active = getActiveTourPass(tourPasses.get());
    navigationService.popToTab();
    yield* call(openPhotos, context === TOURPASS_SCAN_CONTEXT.PURCHASE, Boolean(active));
  } else if (yield* call(explainRefusal, answer, setRidePhotosTourPassScanLegit)) {
    return reject();
  }
  resolve();
}
