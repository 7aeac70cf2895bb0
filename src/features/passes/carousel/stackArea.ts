import type { ViewStyle } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';

/** Area between a category's switch and the tab bar, with the stack in the middle. */
export const stackArea: ViewStyle = {
  minHeight: Math.max(287, getDeviceHeight() - 450),
  justifyContent: getDeviceHeight() > 700 ? 'center' : 'flex-start',
};
