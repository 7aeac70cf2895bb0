import type { ViewStyle } from 'react-native';

import { SCREEN_HEIGHT } from '@/ui/theme/metrics';

/** The area below a category's switch: it reaches the tab bar, and the stack is in its middle. */
export const stackArea: ViewStyle = {
  minHeight: Math.max(287, SCREEN_HEIGHT - 450),
  justifyContent: SCREEN_HEIGHT > 700 ? 'center' : 'flex-start',
};
