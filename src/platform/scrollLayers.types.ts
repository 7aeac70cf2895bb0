import type { Animated, ViewStyle } from 'react-native';

type Style = Animated.WithAnimatedObject<ViewStyle>;

/** Layers inside a scroll view that do not go with its content; `y` is how far that has scrolled. */
export type ScrollLayers = {
  /** Always in its place on the screen. */
  fixed: (y: Animated.Value) => Style;
  /** Goes along until it is at `top` on the screen, which is when the content has scrolled to `line`. */
  sticky: (y: Animated.Value, line: number, top: number) => Style;
  /** For the content: what lies beyond it cannot be scrolled to. */
  clip: ViewStyle;
};
