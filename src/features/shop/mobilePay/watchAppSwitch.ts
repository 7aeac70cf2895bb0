import { appStateService } from '@/platform/appStateService';

const HOST = 'MPAppPaymentsListener';
/** Still in the foreground after 4 s: the buyer declined, or the browser blocked the window. */
const APP_SWITCH_TIMEOUT_MS = 4000;

/** Must be called before another app opens. `waitForReturn` ends when the buyer is back here. */
export function watchAppSwitch() {
  let timer: ReturnType<typeof setTimeout>;
  const isBack = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, APP_SWITCH_TIMEOUT_MS);
    appStateService.addToBackgroundListener(HOST, () => clearTimeout(timer));
    appStateService.addToForegroundListener(HOST, resolve);
  });
  return {
    waitForReturn: () => isBack,
    stop: () => {
      clearTimeout(timer);
      appStateService.removeToBackgroundListener(HOST);
      appStateService.removeFromForegroundListener(HOST);
    },
  };
}
