import { getPermissionsAsync } from 'expo-notifications';
import { Platform } from 'react-native';

import type { PushOffer } from './pushOffer.types';

export const pushOffer: PushOffer = {
  isDue: async () => {
    const { granted, canAskAgain } = await getPermissionsAsync();
    // On iPhones, until the system's question is answered; on Android, after a final refusal.
    return !granted && canAskAgain === (Platform.OS === 'ios');
  },
};
