import { loadAsync } from 'expo-font';
import { Appearance } from 'react-native';

import { typefaceFiles } from '@/platform/typefaceFiles';

import type { PrepareLook } from './look.types';

export const prepareLook: PrepareLook = () => {
  // Without this, Android's own fields and dialogs turn dark on a phone in dark mode.
  Appearance.setColorScheme('light');
  return loadAsync(typefaceFiles);
};
