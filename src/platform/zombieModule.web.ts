import { recordCall } from './recordedCalls';
import type { ZombieModule } from './zombieModule.types';

export const zombieModule: ZombieModule = {
  showZombieSnap: () => {
    recordCall('zombieModule.showZombieSnap');
    throw new Error('A browser has no camera game');
  },
};
