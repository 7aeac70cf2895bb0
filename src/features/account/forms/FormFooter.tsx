import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Frame } from '@/ui/layout/Frame';
import { LayoutMetrics } from '@/ui/theme/metrics';

const { frameGapBottom, frameGapStd } = LayoutMetrics;

type Props = {
  /** From 1 (keyboard closed) to 0 (open): `keyboardConnectAnimation` of `useConnectedKeyboard`. */
  keyboardAnimation: Animated.Value;
  keyboardHeight: number;
  children: ReactNode;
};

/** Stays at the bottom of a form and moves up with the keyboard. */
export function FormFooter({ keyboardAnimation, keyboardHeight, children }: Props) {
  const lift = Math.max(keyboardHeight - (frameGapBottom - frameGapStd), 0);
  const translateY = keyboardAnimation.interpolate({ inputRange: [0, 1], outputRange: [-lift, 0] });
  return (
    <View style={styles.bottom}>
      <Animated.View style={{ transform: [{ translateY }] }}>
        <Frame>{children}</Frame>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { flex: 1, justifyContent: 'flex-end', marginBottom: frameGapBottom },
});
