import { View, type ViewProps } from 'react-native';

import { colors } from '@/ui/theme/colors';

/** Sticks to the bottom of the screen, in full width. */
export const StickyFooterNoMargins = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[{ backgroundColor: colors.identity.grey }, style]} />
);
