import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getDeviceHeight } from '@/core/config/buildConfig';

/** The height of everything above and below the area, in points. */
const AROUND = 406;

/** Style of the area between a category's switch and the tab bar, with the stack in the middle. */
export function useStackArea(): ViewStyle {
  const { top, bottom } = useSafeAreaInsets();
  const height = getDeviceHeight();
  return {
    minHeight: Math.max(287, height - top - bottom - AROUND),
    justifyContent: height > 700 ? 'center' : 'flex-start',
  };
}
