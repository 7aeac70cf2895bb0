import type { ComponentType } from 'react';
import type { Animated, ScrollViewProps } from 'react-native';

type KeyboardState = 'opening' | 'open' | 'closing' | 'closed';

export type Keyboard = {
  /** The height of the keyboard, also while it moves. */
  useHeight: () => Animated.AnimatedMultiplication<number> | Animated.Value;
  /** Calls `onChange` with each new state and the height of the open keyboard. */
  listen: (onChange: (state: KeyboardState, height: number) => void) => () => void;
  /** Keeps the focused text field above the keyboard, and `bottomOffset` points between them. */
  ScrollView: ComponentType<ScrollViewProps & { bottomOffset?: number }>;
};
