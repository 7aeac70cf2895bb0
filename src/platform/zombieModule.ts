import { NativeModules } from 'react-native';

import type { ZombieModule } from './zombieModule.types';

/** The camera game of the autumn season. It exists only in builds with this native module. */
export const zombieModule: ZombieModule = {
  showZombieSnap: () => (NativeModules['ZombieModule'] as ZombieModule).showZombieSnap(),
};
