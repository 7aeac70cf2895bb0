import type { Brightness } from './brightness.types';
import { recordCall } from './recordedCalls';

export const brightness: Brightness = {
  raise: async () => recordCall('brightness.raise'),
  restore: async () => recordCall('brightness.restore'),
};
