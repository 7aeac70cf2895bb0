import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { useGetText } from '../../core/language/useGetText';
import { nativeDriver } from '../../platform/nativeDriver';
import { images } from '../images/images';
import { Img } from '../images/Img';
import { colors } from '../theme/colors';

export type SpinnerProps = { size?: number; tintColor?: string };

const DURATION = 1500;

/** Turns until it leaves the screen. */
export function Spinner({ size, tintColor = colors.identity.gold }: SpinnerProps) {
  const getText = useGetText();
  const [turn] = useState(() => new Animated.Value(360));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 0,
        duration: DURATION,
        easing: Easing.bezier(0.23, 0.91, 0.77, 0.08),
        useNativeDriver: nativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  const square = size ? { width: size, height: size } : undefined;
  return (
    <Animated.View
      role="progressbar"
      aria-label={getText('LOADING_TEXT')}
      shouldRasterizeIOS
      style={[styles.middle, square, { transform: [{ rotate }] }]}
    >
      <Img imageConfig={images.busySpinner} tintColor={tintColor} style={square} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
