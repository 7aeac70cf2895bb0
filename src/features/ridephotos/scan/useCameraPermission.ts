import { useEffect, useState } from 'react';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';

/** Asks for the camera when a scanner opens; nothing until there is an answer. */
export function useCameraPermission() {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => void requestCameraPermission().then(setIsAllowed), []);
  return isAllowed;
}
