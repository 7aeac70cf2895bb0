import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { Platform } from 'react-native';

import type { Brightness } from './brightness.types';

/** On Android the brightness of the app is separate from that of the phone. */
const onAndroid: Brightness = {
  raise: () => setBrightnessAsync(1),
  restore: restoreSystemBrightnessAsync,
};

let previousBrightness = -1;

const onIos: Brightness = {
  raise: async () => {
    previousBrightness = await getBrightnessAsync();
    await setBrightnessAsync(1);
  },
  restore: async () => {
    if (previousBrightness >= 0) await setBrightnessAsync(previousBrightness);
  },
};

export const brightness = Platform.OS === 'ios' ? onIos : onAndroid;
