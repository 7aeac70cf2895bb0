import type { Adobe } from './adobe.types';
import { recordCall } from './recordedCalls';

export const adobe: Adobe = {
  trackAction: (name, data) => recordCall('adobe.trackAction', name, data),
  trackState: (name, data) => recordCall('adobe.trackState', name, data),
  allow: (isAllowed) => recordCall('adobe.allow', isAllowed),
  getCloudId: async () => 'browser',
  setPushIdentifier: (token) => recordCall('adobe.setPushIdentifier', token),
  collectPii: (data) => recordCall('adobe.collectPii', data),
};
