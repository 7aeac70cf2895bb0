import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { EpicHeader } from '@/features/account/forms/EpicHeader';
import type { HeadingDecorProps } from '@/ui/text/HeadingDecor';

/** Where the field stands while it is typed in, below the resting place of the header's top. */
const FIELD_TOP = 60;

/** Moves a part of a form by `distance` while the keyboard is open. */
export const moveWhenOpen = (closed: Animated.Value, distance: number) => ({
  transform: [
    { translateY: closed.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) },
  ],
});

type Props = Pick<HeadingDecorProps, 'titleId' | 'large'> & {
  /** From 1, closed, to 0, open: `keyboardConnectAnimation` of `useConnectedKeyboard`. */
  keyboardAnimation: Animated.Value;
  children: ReactNode;
};

/** A header that leaves its place to the field below while that is typed in. */
export function FieldUnderHeader({ keyboardAnimation: closed, children, ...title }: Props) {
  const [headerHeight, setHeaderHeight] = useState(0);
  return (
    <>
      <Animated.View
        style={[{ opacity: closed }, moveWhenOpen(closed, -20)]}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        <EpicHeader {...title} />
      </Animated.View>
      <Animated.View style={[styles.field, moveWhenOpen(closed, FIELD_TOP - headerHeight)]}>
        {children}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: 30 } });
