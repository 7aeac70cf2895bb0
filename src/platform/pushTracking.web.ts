import type { PushTracking } from './pushTracking.types';
import { recordCall } from './recordedCalls';

export const pushTracking: PushTracking = {
  handleTracking: (interaction) => recordCall('pushTracking.handleTracking', interaction),
};
