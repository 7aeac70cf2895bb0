import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import type { TrackingPermission } from './trackingPermission.types';

export const trackingPermission: TrackingPermission = {
  ask: async () => void (await requestTrackingPermissionsAsync()),
};
