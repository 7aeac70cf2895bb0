import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationPlayerHandle = {
  /** Plays once from one frame to another, backwards when the second is the smaller. */
  play: (from: number, to: number) => void;
};

export type AnimationPlayerProps = {
  /** A Lottie file. */
  source: object;
  style?: StyleProp<ViewStyle>;
  /** Fills its place and lets the edges go; else the whole drawing shows. */
  cover?: boolean;
  /** A play has reached its last frame. */
  onEnd?: () => void;
  ref?: Ref<AnimationPlayerHandle>;
};
