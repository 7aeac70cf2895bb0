import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

type Props = {
  style?: StyleProp<ViewStyle>;
  /** Drives the pulse, from 0.8 to 1, in place of the view's own beat. */
  customSharedValue?: SharedValue<number>;
  children: ReactNode;
};

const SMALL = 0.8;

/** Breathes without end: a still picture of it is easily told from the real thing. */
export function PulsatingView({ style, customSharedValue, children }: Props) {
  const own = useSharedValue(SMALL);
  const size = customSharedValue ?? own;
  useEffect(() => {
    if (customSharedValue) return;
    own.value = withRepeat(withTiming(1, { duration: 1500, easing: Easing.linear }), -1, true);
  }, [customSharedValue, own]);
  const pulse = useAnimatedStyle(() => ({
    transform: [{ scale: size.value }],
    opacity: interpolate(size.value, [SMALL, 1], [0.5, 1], 'clamp'),
  }));
  return <Animated.View style={[style, pulse]}>{children}</Animated.View>;
}
