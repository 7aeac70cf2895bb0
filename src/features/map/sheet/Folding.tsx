import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useSheet } from './sheetContext';

type Props = {
  height: number;
  /** Positions of the sheet, by its index, between which the content goes. */
  from?: number;
  to?: number;
  /** What is left of the height. */
  rest?: number;
  children?: ReactNode;
};

/** Folds away and fades while the sheet goes up. */
export function Folding({ height, from = 1.6, to = 1.8, rest = 0, children }: Props) {
  const { index } = useSheet();
  const style = useAnimatedStyle(() => {
    const shown = interpolate(index.get(), [from, to], [height, rest], 'clamp');
    return { height: shown, opacity: shown / height };
  });
  return <Animated.View style={[styles.fold, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fold: { alignItems: 'center', overflow: 'hidden' } });
