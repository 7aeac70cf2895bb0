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

const SCAN_PAUSE_MS = 5000;
/** Sent when the screen is tapped in a development build. */
const TEST_CODE = 'https://velora.test/turfoto?ID=FALK-1';

/** Sends scanned codes to the server, one at a time and at most one every 5 s. */
function usePhotoScan() {
  const dispatch = useAppDispatch();
  const lastScanAt = useRef(-SCAN_PAUSE_MS);
  const isBusy = useRef(false);
  const mayScan = () => !isBusy.current && Date.now() - lastScanAt.current >= SCAN_PAUSE_MS;
  const settle = () => {
    isBusy.current = false;
  };
  const retry = () => {
    // The code itself may be valid, so allow scanning it again.
    forgetCode();
    settle();
  };
  const send = (code: string) => dispatch(handleRidePhotosScanPhotoRequest(code, settle, retry));

  const scan = (code: string) => {
    if (!mayScan()) return;
    lastScanAt.current = Date.now();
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

/** Scans the code of a ride photo. */
export function ScanPhotoScene({ route }: SceneProps<'SCAN_PHOTO_RIDE_PHOTOS_SCENE'>) {
  const { fromMenu = false } = route.params ?? {};
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isLegit = useAppSelector(ridePhotosSelector.photoScanLegit);
  const reason = useAppSelector(ridePhotosSelector.photoScanError);
  const { scan, test } = usePhotoScan();
  useEffect(() => () => void dispatch(resetRidePhotoScanError()), [dispatch]);

  // From the menu the photos are not open yet. Otherwise they are the previous screen.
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
