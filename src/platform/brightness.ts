import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { Platform } from 'react-native';

import type { Brightness } from './brightness.types';

/** An app on Android has a brightness of its own, over that of the phone. */
const onAndroid: Brightness = {
  raise: () => setBrightnessAsync(1),
  restore: restoreSystemBrightnessAsync,
};

let before = -1;

const onIos: Brightness = {
  raise: async () => {
    before = await getBrightnessAsync();
    await setBrightnessAsync(1);
  },
  restore: async () => {
    if (before >= 0) await setBrightnessAsync(before);
  },
};

export const brightness = Platform.OS === 'ios' ? onIos : onAndroid;
