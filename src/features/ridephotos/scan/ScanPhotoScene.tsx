import { useEffect, useRef } from 'react';

import { isDev } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { handleRidePhotosScanPhotoRequest } from '@/features/ridephotos/ridePhotoActions';
import { resetRidePhotoScanError, ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { haptics } from '@/platform/haptics';
import { QrScanner } from '@/ui/scanner/QrScanner';
import { forgetCode } from '@/ui/scanner/takeCode';

import { CameraGate } from './CameraGate';

const PAUSE = 5000;
/** What a tap reads in a development build. */
const TEST_CODE = 'https://velora.test/turfoto?ID=FALK-1';

/** Sends one code after the other to the park. */
function usePhotoScan() {
  const dispatch = useAppDispatch();
  const last = useRef(-PAUSE);
  const isBusy = useRef(false);
  const mayScan = () => !isBusy.current && Date.now() - last.current >= PAUSE;
  const settle = () => {
    isBusy.current = false;
  };
  const retry = () => {
    // The code was not the reason: it may be held before the camera again.
    forgetCode();
    settle();
  };
  const send = (code: string) => dispatch(handleRidePhotosScanPhotoRequest(code, settle, retry));

  const scan = (code: string) => {
    if (!mayScan()) return;
    last.current = Date.now();
    isBusy.current = true;
    firebaseLogEvent('scan', { Turfoto: 'fotokode_scannet', value: 'fotokode_scannet' });
    send(code);
    haptics.buzz();
  };
  const test = (typed?: string) => {
    if (!isDev()) return;
    if (typed) scan(typed);
    else if (mayScan()) send(TEST_CODE);
  };
  return { scan, test };
}

/** Reads the code of a ride photo. */
export function ScanPhotoScene({ route }: SceneProps<'SCAN_PHOTO_RIDE_PHOTOS_SCENE'>) {
  const { fromMenu = false } = route.params ?? {};
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isLegit = useAppSelector(ridePhotosSelector.photoScanLegit);
  const reason = useAppSelector(ridePhotosSelector.photoScanError);
  const { scan, test } = usePhotoScan();
  useEffect(() => () => void dispatch(resetRidePhotoScanError()), [dispatch]);

  // The photos lie beneath, or are opened in the scanner's place.
  const skip = () =>
    dispatch(fromMenu ? appLinkRequest(scenes.getMitVeloraScene('tourPhotos')) : popRequest());
  const refusal = reason || getText('AppRidePhotosScanPhotoError');
  return (
    <CameraGate refusedId="RidePhotosScanCameraPermissionError" onTest={test}>
      <QrScanner
        titleId="AppRidePhotosScanPhotoHeader"
        qrMessage={isLegit ? getText('AppRidePhotosScanPhotoInfo') : refusal}
        qrLegit={isLegit}
        skipMethod={skip}
        skipButtonText={getText(fromMenu ? 'RidePhotosScanSkip' : 'RidePhotosScanDismiss')}
        onQr={scan}
        onTestQr={test}
      />
    </CameraGate>
  );
}
