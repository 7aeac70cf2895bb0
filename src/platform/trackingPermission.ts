import { appStateService } from './appStateService';
import { hasVendor } from './hasVendor';
import type { TrackingPermission } from './trackingPermission.types';

export const trackingPermission: TrackingPermission = {
  ask: async () => {
    if (!hasVendor('ADVERTISING_ID')) return;
    // Before that, iOS refuses without asking.
    await appStateService.waitForFront();
    // Not at the start: builds that may not ask lack the native code.
    const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
    await requestTrackingPermissionsAsync();
  },
};
