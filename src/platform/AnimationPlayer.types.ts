import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationPlayerHandle = {
  /** Plays once from one frame to another, backwards if `to` is smaller than `from`. */
  play: (from: number, to: number) => void;
};

export type AnimationPlayerProps = {
  /** A Lottie file. */
  source: object;
  style?: StyleProp<ViewStyle>;
  /** Fills the whole view and cuts off the edges. Otherwise the whole animation is visible. */
  cover?: boolean;
  /** Called when the first frame is on the screen, possibly more than once. */
  onDrawn?: () => void;
  /** Called after the last frame. */
  onEnd?: () => void;
  ref?: Ref<AnimationPlayerHandle>;
};
