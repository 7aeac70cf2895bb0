import { useCallback, useLayoutEffect, useRef } from 'react';
import { useStore } from 'react-redux';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import type { AppState } from '@/core/store/appState';

import { waitForWheel } from './turningWheel';

/**
 * Ignores further presses until the request has ended, so that a double tap sends a form only once:
 *
 *   const submit = useSubmit(form.handleSubmit((values) => dispatch(logInRequest(values))));
 *   <Button titleId="LogIn" onPress={submit} />
 *
 * The request has ended when the promise of `work` has settled and the busy overlay is gone. If a date
 * wheel still turns, the form is sent when it has stopped.
 */
export function useSubmit(work: () => unknown) {
  const store = useStore<AppState>();
  const working = useRef(false);
  const latest = useRef<typeof work>(undefined);
  useLayoutEffect(() => {
    latest.current = work;
    return () => void (latest.current = undefined);
  }, [work]);
  return useCallback(async () => {
    if (working.current || spinnerSelector.spinners(store.getState()).length > 0) return;
    working.current = true;
    try {
      const wheel = waitForWheel();
      if (wheel) await wheel;
      // Not if the screen was closed meanwhile.
      await latest.current?.();
    } finally {
      working.current = false;
    }
  }, [store]);
}
