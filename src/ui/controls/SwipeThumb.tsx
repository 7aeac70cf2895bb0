import { useEffect, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, type ViewStyle } from 'react-native';

import { swipeByKey } from '@/platform/keyControls';
import { colors } from '@/ui/theme/colors';

/** Distances are in points from where the finger touched the thumb. */
type Drag = {
  onGrab?: () => void;
  onMove: (distance: number) => void;
  /** The distance is 0 if the phone takes the touch away. */
  onRelease: (distance: number) => void;
  /** Does not give the touch to a list that wants to scroll. */
  keepsTouch?: boolean;
};

type SwipeThumbProps = Drag & {
  /** What the swipe does. Read aloud by screen readers. */
  'aria-label': string;
  /** Replaces the swipe for a keyboard or a screen reader. */
  onComplete: () => void;
  style: ComponentProps<typeof Animated.View>['style'];
  /** The picture on the thumb. */
  children: ReactNode;
};

const always = () => true;

/** The white circle that a finger drags. Its owner decides how it moves and how far is enough. */
export function SwipeThumb({ onComplete, style, children, ...props }: SwipeThumbProps) {
  const drag = useRef<Drag>(props);
  useEffect(() => {
    drag.current = props;
  });
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: always,
      onStartShouldSetPanResponderCapture: always,
      onMoveShouldSetPanResponder: always,
      onMoveShouldSetPanResponderCapture: always,
      onShouldBlockNativeResponder: always,
      onPanResponderTerminationRequest: () => !drag.current.keepsTouch,
      onPanResponderGrant: () => drag.current.onGrab?.(),
      onPanResponderMove: (_, { dx }) => drag.current.onMove(dx),
      onPanResponderRelease: (_, { dx }) => drag.current.onRelease(dx),
      onPanResponderTerminate: () => drag.current.onRelease(0),
    }),
  );
  return (
    <Animated.View
      {...panHandlers}
      {...swipeByKey(onComplete)}
      role="button"
      aria-label={props['aria-label']}
      style={[styles.thumb, inBrowser, style]}
    >
      {children}
    </Animated.View>
  );
}

/** `touchAction` prevents the browser from scrolling the page during the swipe. */
const inBrowser = { touchAction: 'none', cursor: 'grab' } as object as ViewStyle;

const styles = StyleSheet.create({
  thumb: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.identity.white,
    userSelect: 'none',
  },
});
