import {
  AndroidHaptics,
  notificationAsync,
  NotificationFeedbackType,
  performAndroidHapticsAsync,
} from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

import type { Haptics } from './haptics.types';

const tick = () =>
  Platform.OS === 'ios'
    ? notificationAsync(NotificationFeedbackType.Success)
    : performAndroidHapticsAsync(AndroidHaptics.Clock_Tick);

export const haptics: Haptics = {
  // Phones without this pattern vibrate shortly.
  tick: () => void tick().catch(() => Vibration.vibrate(20)),
  buzz: () => Vibration.vibrate(500),
};
