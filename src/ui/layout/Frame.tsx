import { View, type ViewProps } from 'react-native';

import { LayoutMetrics } from '@/ui/theme/metrics';

type FrameProps = ViewProps & { narrow?: boolean; medium?: boolean };

/** Adds side margins of 20 points, 24 with `medium` and 40 with `narrow`. */
export function Frame({ narrow, medium, style, ...others }: FrameProps) {
  const gap = (medium && 'frameGapMedium') || (narrow && 'frameGapNarrow') || 'frameGapStd';
  const marginLeft = LayoutMetrics[gap];
  return <View {...others} style={[{ marginLeft, marginRight: marginLeft }, style]} />;
}
