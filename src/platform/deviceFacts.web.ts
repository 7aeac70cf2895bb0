import Constants from 'expo-constants';

import type { DeviceFacts } from './deviceFacts.types';
import { randomId } from './randomId';

export const deviceFacts: DeviceFacts = {
  appVersion: Constants.expoConfig?.version ?? '1.0.0',
  buildNumber: '1',
  brand: 'Browser',
  model: 'Browser',
  systemName: 'Web',
  systemVersion: '1',
  androidApiLevel: null,
  ownAddress: globalThis.location?.origin ?? '',
  getUniqueId: async () => randomId(),
  getName: async () => 'Browser',
  getManufacturer: async () => 'Browser',
};
