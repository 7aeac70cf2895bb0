import { recordCall } from './recordedCalls';
import type { TrackingPermission } from './trackingPermission.types';

export const trackingPermission: TrackingPermission = {
  ask: async () => recordCall('trackingPermission.ask'),
};
