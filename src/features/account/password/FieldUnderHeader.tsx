import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { EpicHeader } from '@/features/account/forms/EpicHeader';
import type { HeadingDecorProps } from '@/ui/text/HeadingDecor';

/** Distance between the top of the header and the field while typing, in points. */
const FIELD_TOP = 60;

/** Moves a part of a form by `distance` points while the keyboard is open. */
export const moveWhenOpen = (closed: Animated.Value, distance: number) => ({
  transform: [
    { translateY: closed.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) },
  ],
});

type Props = Pick<HeadingDecorProps, 'titleId' | 'large'> & {
  /** From 1 (keyboard closed) to 0 (open): `keyboardConnectAnimation` of `useConnectedKeyboard`. */
  keyboardAnimation: Animated.Value;
  children: ReactNode;
};

/** A field that moves up over its header while the keyboard is open. */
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
