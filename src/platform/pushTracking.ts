import { NativeModules } from 'react-native';

import type { PushTracking } from './pushTracking.types';

const nativeModules = NativeModules as { SettingsModule?: PushTracking };

export const pushTracking: PushTracking = {
  handleTracking: (interaction) => nativeModules.SettingsModule?.handleTracking(interaction),
};
