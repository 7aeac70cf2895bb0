import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';

type Listener = { host: string; callback: () => void };

const MINUTE = 60_000;

const removeFirst = (listeners: Listener[], host: string) => {
  const at = listeners.findIndex((listener) => listener.host === host);
  if (at >= 0) listeners.splice(at, 1);
};

let state: AppStateStatus = 'active';
let lastBackground = Date.now();
let subscription: NativeEventSubscription | undefined;
const foregroundListeners: (Listener & { minMinutes: number })[] = [];
const backgroundListeners: Listener[] = [];

/** Ignores "inactive", which is a short interruption such as a system dialog. */
function handleAppStateChange(next: AppStateStatus) {
  if (next === 'inactive') return;
  const previous = state;
  if (next !== 'unknown') state = next;

  if (previous === 'background' && next === 'active') {
    const away = Date.now() - lastBackground;
    const due = foregroundListeners.filter(({ minMinutes }) => minMinutes * MINUTE <= away);
    due.forEach(({ callback }) => callback());
  }
  if (previous === 'active' && next === 'background') {
    lastBackground = Date.now();
    [...backgroundListeners].forEach(({ callback }) => callback());
  }
}

/** Calls listeners when the app goes to the background or returns. */
export const appStateService = {
  setup: () => {
    subscription = AppState.addEventListener('change', handleAppStateChange);
  },
  close: () => {
    subscription?.remove();
    subscription = undefined;
  },
  /** Runs the callback when the app returns after at least `minMinutes` in the background. */
  addToForegroundListener: (host: string, callback: () => void, minMinutes = 0) =>
    void foregroundListeners.push({ host, callback, minMinutes }),
  removeFromForegroundListener: (host: string) => removeFirst(foregroundListeners, host),
  addToBackgroundListener: (host: string, callback: () => void) =>
    void backgroundListeners.push({ host, callback }),
  removeToBackgroundListener: (host: string) => removeFirst(backgroundListeners, host),
  handleAppStateChange,
};
