import type { ViewStyle } from 'react-native';

import { SCREEN_HEIGHT } from '@/ui/theme/metrics';

/** Area between a category's switch and the tab bar, with the stack in the middle. */
export const stackArea: ViewStyle = {
  minHeight: Math.max(287, SCREEN_HEIGHT - 450),
  justifyContent: SCREEN_HEIGHT > 700 ? 'center' : 'flex-start',
};
