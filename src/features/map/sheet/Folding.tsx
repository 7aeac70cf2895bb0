import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useSheet } from './sheetContext';

type Props = {
  height: number;
  /**
   * Sheet positions between which the content collapses; 1 and 2 are the second and third snap
   * points.
   */
  from?: number;
  to?: number;
  /** Height that remains after collapsing. */
  rest?: number;
  children?: ReactNode;
};

/** Collapses and fades out while the sheet moves up. */
export function Folding({ height, from = 1.6, to = 1.8, rest = 0, children }: Props) {
  const { index } = useSheet();
  const style = useAnimatedStyle(() => {
    const shown = interpolate(index.get(), [from, to], [height, rest], 'clamp');
    return { height: shown, opacity: shown / height };
  });
  return <Animated.View style={[styles.fold, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fold: { alignItems: 'center', overflow: 'hidden' } });
