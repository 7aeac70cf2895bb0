import type { Animated, ViewStyle } from 'react-native';

type Style = Animated.WithAnimatedObject<ViewStyle>;

/** Styles for layers in a scroll view that do not scroll with the content. `y` is the scroll offset. */
export type ScrollLayers = {
  /** Stays at the same place on the screen. */
  fixed: (y: Animated.Value) => Style;
  /** Scrolls until it is at `top` on the screen. Then the content has scrolled to `line`. */
  sticky: (y: Animated.Value, line: number, top: number) => Style;
  /** For the content: prevents scrolling beyond it. */
  clip: ViewStyle;
};
