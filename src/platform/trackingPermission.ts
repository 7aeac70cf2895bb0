import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { appStateService } from './appStateService';
import type { TrackingPermission } from './trackingPermission.types';

export const trackingPermission: TrackingPermission = {
  ask: async () => {
    // Before that, iOS refuses without asking.
    await appStateService.waitForFront();
    await requestTrackingPermissionsAsync();
  },
};
