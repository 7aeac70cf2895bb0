import { useEffect, useId, useState } from 'react';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import { appStateService } from '@/platform/appStateService';
import { getCameraState } from '@/platform/codeCamera';

/** Asks for camera permission when the screen opens. Undefined until the user has answered. */
export function useCameraPermission() {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => void requestCameraPermission().then(setIsAllowed), []);

  // After a refusal, the user may allow it in the phone's settings and return.
  const isRefused = isAllowed === false;
  const host = `camera-permission${useId()}`;
  useEffect(() => {
    if (!isRefused) return;
    const readAgain = async () => setIsAllowed((await getCameraState()) === 'ready');
    appStateService.addToForegroundListener(host, () => void readAgain().catch(() => {}));
    return () => appStateService.removeFromForegroundListener(host);
  }, [host, isRefused]);
  return isAllowed;
}
