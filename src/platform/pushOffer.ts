import { getPermissionsAsync } from 'expo-notifications';
import { Platform } from 'react-native';

import type { PushOffer } from './pushOffer.types';

export const pushOffer: PushOffer = {
  isDue: async () => {
    const { granted, canAskAgain } = await getPermissionsAsync();
    // An iPhone as long as its question is open; Android once the owner has said no for good.
    return !granted && canAskAgain === (Platform.OS === 'ios');
  },
};
