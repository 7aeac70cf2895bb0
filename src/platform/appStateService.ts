import { AppState, type AppStateStatus } from 'react-native';

import { perRun } from './perRun';

type Listener = { host: string; callback: () => void };

const MINUTE = 60_000;

const removeFirst = (listeners: Listener[], host: string) => {
  const at = listeners.findIndex((listener) => listener.host === host);
  if (at >= 0) listeners.splice(at, 1);
};

const thisRun = perRun(() => ({
  state: 'active' as AppStateStatus,
  lastBackground: Date.now(),
  foregroundListeners: [] as (Listener & { minMinutes: number })[],
  backgroundListeners: [] as Listener[],
}));

/** Ignores "inactive", which is a short interruption such as a system dialog. */
function handleAppStateChange(next: AppStateStatus) {
  if (next === 'inactive') return;
  const run = thisRun();
  const previous = run.state;
  if (next !== 'unknown') run.state = next;

  if (previous === 'background' && next === 'active') {
    // The visitor may have set the clock back meanwhile.
    const away = Math.abs(Date.now() - run.lastBackground);
    const due = run.foregroundListeners.filter(({ minMinutes }) => minMinutes * MINUTE <= away);
    due.forEach(({ callback }) => callback());
  }
  if (previous === 'active' && next === 'background') {
    run.lastBackground = Date.now();
    [...run.backgroundListeners].forEach(({ callback }) => callback());
  }
}

/** Calls listeners when the app goes to the background or returns. */
export const appStateService = {
  /** Returns a function that ends it. */
  setup: () => {
    // A push message may have started the app while nobody looks at it. Or the visitor returns, and
    // Android has created the app's window again.
    handleAppStateChange(AppState.currentState);
    const subscription = AppState.addEventListener('change', handleAppStateChange);
    return () => subscription.remove();
  },
  /** Runs the callback when the app returns after at least `minMinutes` in the background. */
  addToForegroundListener: (host: string, callback: () => void, minMinutes = 0) =>
    void thisRun().foregroundListeners.push({ host, callback, minMinutes }),
  removeFromForegroundListener: (host: string) => removeFirst(thisRun().foregroundListeners, host),
  addToBackgroundListener: (host: string, callback: () => void) =>
    void thisRun().backgroundListeners.push({ host, callback }),
  /** Removes a listener that `addToBackgroundListener` has added. */
  removeToBackgroundListener: (host: string) => removeFirst(thisRun().backgroundListeners, host),
  isInBackground: () => AppState.currentState === 'background',
  /** Resolves when the visitor sees the app. */
  waitForFront: () =>
    new Promise<void>((resolve) => {
      if (AppState.currentState === 'active') return resolve();
      const waiting = AppState.addEventListener('change', (state) => {
        if (state !== 'active') return;
        waiting.remove();
        resolve();
      });
    }),
  handleAppStateChange,
};
