import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import type { TurningType } from './Turning.types';

export const Turning: TurningType = ({ duration, style, ...others }) => {
  const [turn] = useState(() => new Animated.Value(360));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 0,
        duration,
        easing: Easing.bezier(0.23, 0.91, 0.77, 0.08),
        useNativeDriver: true,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn, duration]);

  const rotate = turn.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View shouldRasterizeIOS {...others} style={[style, { transform: [{ rotate }] }]} />
  );
};
