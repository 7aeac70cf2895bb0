import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import type { AppState } from '@/core/store/appState';

/**
 * Ignores further presses until the request has ended, so that a double tap sends a form only once:
 *
 *   const submit = useSubmit(form.handleSubmit((values) => dispatch(logInRequest(values))));
 *   <Button titleId="LogIn" onPress={submit} />
 *
 * The request has ended when the promise of `work` has settled and the busy overlay is gone.
 */
export function useSubmit(work: () => unknown) {
  const store = useStore<AppState>();
  const working = useRef(false);
  return useCallback(async () => {
    if (working.current || spinnerSelector.spinners(store.getState()).length > 0) return;
    working.current = true;
    try {
      await work();
    } finally {
      working.current = false;
    }
  }, [store, work]);
}
