import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import { appStateService } from './appStateService';
import { hasVendor } from './hasVendor';
import type { TrackingPermission } from './trackingPermission.types';

export const trackingPermission: TrackingPermission = {
  ask: async () => {
    if (!hasVendor('ADVERTISING_ID')) return;
    // Before that, iOS refuses without asking.
    await appStateService.waitForFront();
    await requestTrackingPermissionsAsync();
  },
};
