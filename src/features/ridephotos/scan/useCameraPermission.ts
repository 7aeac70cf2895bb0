import { useEffect, useState } from 'react';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';

/** Asks for camera permission when the scanner opens. Undefined until the user has answered. */
export function useCameraPermission() {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => void requestCameraPermission().then(setIsAllowed), []);
  return isAllowed;
}
