import { appStateService } from '@/platform/appStateService';

const HOST = 'MPAppPaymentsListener';
/** A phone that is still here by then has not left: its owner said no, or the window was blocked. */
const LEAVES_WITHIN = 4000;

/** Notes, from before the buyer leaves for another app, when he is back. */
export function watchTrip() {
  let stay: ReturnType<typeof setTimeout>;
  const end = new Promise<void>((resolve) => {
    stay = setTimeout(resolve, LEAVES_WITHIN);
    appStateService.addToBackgroundListener(HOST, () => clearTimeout(stay));
    appStateService.addToForegroundListener(HOST, resolve);
  });
  return {
    end: () => end,
    forget: () => {
      clearTimeout(stay);
      appStateService.removeToBackgroundListener(HOST);
      appStateService.removeFromForegroundListener(HOST);
    },
  };
}
