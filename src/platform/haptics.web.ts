import type { Haptics } from './haptics.types';
import { recordCall } from './recordedCalls';

export const haptics: Haptics = {
  tick: () => recordCall('haptics.tick'),
  buzz: () => recordCall('haptics.buzz'),
};
