import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';

import type { TrackingPermission } from './trackingPermission.types';

/** iOS refuses without a question while the app is still opening. */
const appIsActive = () =>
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
    await appIsActive();
    await requestTrackingPermissionsAsync();
  },
};
