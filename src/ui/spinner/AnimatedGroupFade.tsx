import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';

type AnimatedGroupFadeProps = {
  show: boolean;
  durationIn?: number;
  durationOut?: number;
  style?: StyleProp<ViewStyle>;
  /** Names the group for those who look into it. */
  name?: string;
  children?: ReactNode;
};

const USUAL = 300;

/** Fades its children in and out; they are drawn until they have faded out. */
export function AnimatedGroupFade({
  show,
  durationIn = USUAL,
  durationOut = USUAL,
  style,
  name,
  children,
}: AnimatedGroupFadeProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [staged, setStaged] = useState(show);
  if (show && !staged) setStaged(true);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: show ? 1 : 0,
      duration: show ? durationIn : durationOut,
      useNativeDriver: nativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !show) setStaged(false);
    });
    return () => fade.stop();
  }, [opacity, show, durationIn, durationOut]);

  return (
    <Animated.View testID={name} style={[styles.group, style, { opacity }]}>
      {staged && children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ group: { flex: 1, pointerEvents: 'box-none' } });
