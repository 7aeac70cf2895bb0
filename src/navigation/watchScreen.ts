import { navigationService } from './navigationService';

/**
 * For a request that ends with leaving its screen. Returns a function that tells whether that screen
 * is still in front: during the request, a link or a push message may have opened another one.
 */
export function watchScreen() {
  const { key } = navigationService.getCurrentRoute();
  return () => navigationService.getCurrentRoute().key === key;
}
