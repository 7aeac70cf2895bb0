import { View, type ViewProps } from 'react-native';

import { colors } from '@/ui/theme/colors';

/** The lower edge of a screen, from side to side. */
export const StickyFooterNoMargins = ({ style, ...others }: ViewProps) => (
  <View {...others} style={[{ backgroundColor: colors.identity.grey }, style]} />
);
