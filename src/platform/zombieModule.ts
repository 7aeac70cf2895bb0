import { NativeModules } from 'react-native';

import type { ZombieModule } from './zombieModule.types';

/** The camera game of the autumn season; only builds that carry its module have it. */
export const zombieModule: ZombieModule = {
  showZombieSnap: () => (NativeModules['ZombieModule'] as ZombieModule).showZombieSnap(),
};
