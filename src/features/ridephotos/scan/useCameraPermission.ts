import { useEffect, useState } from 'react';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import { getCameraState } from '@/platform/codeCamera';
import { useIsAppActive } from '@/ui/scanner/useIsAppActive';

/** Asks for camera permission when the scanner opens. Undefined until the user has answered. */
export function useCameraPermission() {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => void requestCameraPermission().then(setIsAllowed), []);
  // After a refusal, the user may allow it in the phone's settings and return.
  const isRefused = isAllowed === false;
  const isAppActive = useIsAppActive();
  useEffect(() => {
    if (!isRefused || !isAppActive) return;
    getCameraState().then(
      (state) => setIsAllowed(state === 'ready'),
      () => {},
    );
  }, [isRefused, isAppActive]);
  return isAllowed;
}
