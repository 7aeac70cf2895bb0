import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { getCameraState } from '@/platform/codeCamera';
import type { CameraState } from '@/platform/codeCamera.types';

import { useIsAppActive } from './useIsAppActive';

const PAUSE_AFTER_CODE_MS = 10_000;

/**
 * Whether the camera should run: only while its screen is visible, and not during the pause after a
 * code. The permission is checked again when the user returns to the app, because it may have been
 * changed in the settings. While the phone is still asking for it, there is no state.
 */
export function useCamera(isAsking: boolean) {
  const isFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isInFront = isFocused && isAppActive;
  const [state, setState] = useState<CameraState>();
  const [isResting, setIsResting] = useState(false);

  useEffect(() => {
    if (!isInFront || isAsking) return;
    getCameraState().then(setState, () => setState('missing'));
  }, [isAsking, isInFront]);

  useEffect(() => {
    if (!isResting) return;
    const timer = setTimeout(() => setIsResting(false), PAUSE_AFTER_CODE_MS);
    return () => clearTimeout(timer);
  }, [isResting]);

  return {
    state,
    isRunning: state === 'ready' && isInFront && !isResting,
    rest: () => setIsResting(true),
    reportMissing: () => setState('missing'),
  };
}
