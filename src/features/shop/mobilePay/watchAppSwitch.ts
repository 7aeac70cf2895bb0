import { appStateService } from '@/platform/appStateService';

const HOST = 'MPAppPaymentsListener';
/** Still in the foreground after 4 s: the buyer declined, or the browser blocked the window. */
const APP_SWITCH_TIMEOUT_MS = 4000;

/**
 * Must be called before another app opens. `waitForReturn` must be called when the phone has opened it,
 * because the phone may ask the buyer first. It ends when the buyer is back here.
 */
export function watchAppSwitch() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let hasLeft = false;
  let endWaiting = () => {};
  const isBack = new Promise<void>((resolve) => (endWaiting = resolve));
  appStateService.addToBackgroundListener(HOST, () => {
    hasLeft = true;
    clearTimeout(timer);
  });
  appStateService.addToForegroundListener(HOST, endWaiting);
  return {
    waitForReturn: () => {
      if (!hasLeft) timer = setTimeout(endWaiting, APP_SWITCH_TIMEOUT_MS);
      return isBack;
    },
    stop: () => {
      clearTimeout(timer);
      appStateService.removeToBackgroundListener(HOST);
      appStateService.removeFromForegroundListener(HOST);
    },
  };
}
