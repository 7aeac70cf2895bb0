import { appStateService } from './appStateService';
import { perRun } from './perRun';
import { randomId } from './randomId';

const FIRST_PAUSE_MS = 5000;
/** When a picture has not failed for so long, its next failure counts as the first one. */
const FORGOTTEN_AFTER_MS = 10 * 60_000;

/** By address: how long the app waits before it loads the picture again, and until when. */
const pauses = perRun(() => new Map<string, { length: number; end: number }>());

/**
 * Each pause is twice as long as the one before. All views of an address share it, so a picture that
 * never comes costs few requests, also while the visitor scrolls or changes screens.
 */
function pauseAfterFailure(address: string) {
  const now = Date.now();
  const last = pauses().get(address);
  if (last && now < last.end) return last.end - now;
  const isRepeated = last && now < last.end + FORGOTTEN_AFTER_MS;
  const length = isRepeated ? 2 * last.length : FIRST_PAUSE_MS;
  pauses().set(address, { length, end: now + length });
  return length;
}

/**
 * After a picture could not be loaded: calls `load` once, after a pause or when the visitor returns
 * to the app. Returns a function that cancels this.
 */
export function retryLater(address: string, load: () => void) {
  const host = `picture ${randomId()}`;
  const stop = () => {
    clearTimeout(timer);
    appStateService.removeFromForegroundListener(host);
  };
  const retry = () => {
    stop();
    load();
  };
  const timer = setTimeout(retry, pauseAfterFailure(address));
  appStateService.addToForegroundListener(host, retry);
  return stop;
}
