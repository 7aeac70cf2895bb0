import { BackHandler } from 'react-native';

import type { BackButton } from './backButton.types';

export const backButton: BackButton = {
  isOnlyForApp: true,
  listen: (onPress) => BackHandler.addEventListener('hardwareBackPress', onPress),
};
