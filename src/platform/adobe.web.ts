import type { Adobe } from './adobe.types';
import { recordCall } from './recordedCalls';

export const adobe: Adobe = {
  trackAction: (name, data) => recordCall('adobe.trackAction', name, data),
  trackState: (name, data) => recordCall('adobe.trackState', name, data),
};
