import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';

import { hasVendor } from './hasVendor';
import type { TrackingPermission } from './trackingPermission.types';

/** Waits until the app is active, because before that iOS refuses without asking. */
const waitUntilActive = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

export const trackingPermission: TrackingPermission = {
  ask: async () => {
    if (!hasVendor('ADVERTISING_ID')) return;
    await waitUntilActive();
    await requestTrackingPermissionsAsync();
  },
};
