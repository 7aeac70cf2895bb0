import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';

type AnimatedGroupFadeProps = {
  show: boolean;
  durationIn?: number;
  durationOut?: number;
  /** Also fades in when the screen opens. */
  fadesFirst?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The test id of the group. */
  name?: string;
  children?: ReactNode;
};

const FADE_MS = 300;

/** Fades its children in and out. They are removed when they have faded out. */
export function AnimatedGroupFade({
  show,
  durationIn = FADE_MS,
  durationOut = FADE_MS,
  fadesFirst = false,
  style,
  name,
  children,
}: AnimatedGroupFadeProps) {
  const [opacity] = useState(() => new Animated.Value(show && !fadesFirst ? 1 : 0));
  const [isDrawn, setIsDrawn] = useState(show);
  if (show && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    // In a browser, React renders each step of a fade, even if there is nothing to see.
    if (!isDrawn) return;
    const fade = Animated.timing(opacity, {
      toValue: show ? 1 : 0,
      duration: show ? durationIn : durationOut,
      useNativeDriver: nativeDriver,
    });
    fade.start(({ finished }) => {
      if (finished && !show) setIsDrawn(false);
    });
    return () => fade.stop();
  }, [opacity, show, isDrawn, durationIn, durationOut]);

  return (
    <Animated.View testID={name} style={[styles.group, style, { opacity }]}>
      {isDrawn && children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ group: { flex: 1, pointerEvents: 'box-none' } });
