import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { haptics } from '@/platform/haptics';
import { nativeDriver } from '@/platform/nativeDriver';

const SHAKE_MS = 500;

/**
 * Vibrates and shakes when a code was refused. Returns the horizontal offset for the view that
 * shakes.
 */
export function useRefusal(isRefused: boolean) {
  const [shake] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRefused) return;
    haptics.buzz();
    shake.setValue(0);
    const animation = { toValue: 1, duration: SHAKE_MS, useNativeDriver: nativeDriver };
    Animated.timing(shake, animation).start();
  }, [isRefused, shake]);

  return shake.interpolate({
    inputRange: [0, 0.25, 0.5, 0.75, 1],
    outputRange: [0, -5, 5, -5, 0],
  });
}
