import type { ComponentType } from 'react';
import type { Animated, ScrollViewProps } from 'react-native';

type KeyboardState = 'opening' | 'open' | 'closing' | 'closed';

export type Keyboard = {
  /** How far the keyboard reaches up, frame by frame. */
  useHeight: () => Animated.AnimatedMultiplication<number> | Animated.Value;
  /** Tells of each new state, with the height of the open keyboard. */
  listen: (tell: (state: KeyboardState, height: number) => void) => () => void;
  /** Keeps the field that is typed in above the keyboard. */
  ScrollView: ComponentType<ScrollViewProps>;
};
