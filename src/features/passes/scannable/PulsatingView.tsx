import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

type Props = {
  style?: StyleProp<ViewStyle>;
  /** Scale from 0.8 to 1 that controls the pulse instead of the built-in animation. */
  customSharedValue?: SharedValue<number>;
  children: ReactNode;
};

const MIN_SCALE = 0.8;

/** Pulses all the time, so that staff can tell the app from a screenshot. */
export function PulsatingView({ style, customSharedValue, children }: Props) {
  const ownScale = useSharedValue(MIN_SCALE);
  const size = customSharedValue ?? ownScale;
  useEffect(() => {
    if (customSharedValue) return;
    const grow = withTiming(1, { duration: 1500, easing: Easing.linear });
    // Also on phones that are set to show fewer animations.
    ownScale.value = withRepeat(grow, -1, true, undefined, ReduceMotion.Never);
  }, [customSharedValue, ownScale]);
  const pulse = useAnimatedStyle(() => ({
    transform: [{ scale: size.value }],
    opacity: interpolate(size.value, [MIN_SCALE, 1], [0.5, 1], 'clamp'),
  }));
  return <Animated.View style={[style, pulse]}>{children}</Animated.View>;
}
