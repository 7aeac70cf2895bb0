import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import type { AppState } from '@/core/store/appState';

/**
 * Takes the first press until its work ends, so that a second tap sends nothing twice:
 *
 *   const submit = useSubmit(form.handleSubmit((values) => dispatch(logInRequest(values))));
 *   <Button titleId="LogIn" onPress={submit} />
 *
 * The work is what `work` returns, and whatever the busy overlay stands for.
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
