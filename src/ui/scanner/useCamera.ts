import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { getCameraState } from '@/platform/codeCamera';
import type { CameraState } from '@/platform/codeCamera.types';

const REST = 10_000;

/** The app is before its owner, and not behind another one. */
export function useIsAppActive() {
  const [isActive, setIsActive] = useState(AppState.currentState !== 'background');
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) =>
      setIsActive(state === 'active'),
    );
    return () => listener.remove();
  }, []);
  return isActive;
}

/**
 * Whether the camera runs: only in front of the visitor, and not while it rests after a code. The
 * permission is read anew whenever the visitor comes back, as they may have been to the settings.
 */
export function useCamera() {
  const isFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isInFront = isFocused && isAppActive;
  const [state, setState] = useState<CameraState>();
  const [isResting, setIsResting] = useState(false);

  useEffect(() => {
    if (!isInFront) return;
    getCameraState().then(setState, () => setState('missing'));
  }, [isInFront]);

  useEffect(() => {
    if (!isResting) return;
    const timer = setTimeout(() => setIsResting(false), REST);
    return () => clearTimeout(timer);
  }, [isResting]);

  return {
    state,
    isRunning: state === 'ready' && isInFront && !isResting,
    rest: () => setIsResting(true),
    reportMissing: () => setState('missing'),
  };
}
