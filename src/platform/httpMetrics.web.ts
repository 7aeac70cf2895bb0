import type { HttpMetrics } from './httpMetrics.types';
import { recordCall } from './recordedCalls';

export const httpMetrics: HttpMetrics = {
  start: (address, method) => (status) => recordCall('httpMetrics', method, address, status),
  allow: (isAllowed) => recordCall('httpMetrics.allow', isAllowed),
};
