import { View, type ViewProps } from 'react-native';

import { LayoutMetrics } from '@/ui/theme/metrics';

type FrameProps = ViewProps & { narrow?: boolean; medium?: boolean };

/** Side margins: 20, `medium` 24, `narrow` 40. */
export function Frame({ narrow, medium, style, ...others }: FrameProps) {
  const gap = (medium && 'frameGapMedium') || (narrow && 'frameGapNarrow') || 'frameGapStd';
  const marginLeft = LayoutMetrics[gap];
  return <View {...others} style={[{ marginLeft, marginRight: marginLeft }, style]} />;
}
