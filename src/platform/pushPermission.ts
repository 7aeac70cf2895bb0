import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking } from 'react-native';

import type { PushPermission } from './pushPermission.types';

const wanted = { ios: { allowAlert: true, allowBadge: true, allowSound: true } };

export const pushPermission: PushPermission = {
  isGiven: async () => (await getPermissionsAsync()).granted,
  mayAsk: async () => {
    const { granted, canAskAgain } = await getPermissionsAsync();
    return !granted && canAskAgain;
  },
  ask: async () => (await requestPermissionsAsync(wanted)).granted,
  openSettings: () => Linking.openSettings(),
};
