import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import { Platform } from 'react-native';

import type { AnimationPlayerProps } from './AnimationPlayer.types';

export function AnimationPlayer({
  source,
  style,
  cover,
  onDrawn,
  onEnd,
  ref,
}: AnimationPlayerProps) {
  const player = useRef<ComponentRef<typeof LottieView>>(null);
  useImperativeHandle(ref, () => ({ play: (from, to) => player.current?.play(from, to) }), []);

  return (
    <LottieView
      ref={player}
      source={source as AnimationObject}
      style={style}
      resizeMode={cover ? 'cover' : 'contain'}
      autoPlay={false}
      loop={false}
      onAnimationLoaded={onDrawn}
      // An iPhone loads the animation before it can report that, and draws it with the layout.
      onLayout={Platform.OS === 'ios' ? onDrawn : undefined}
      onAnimationFinish={(cancelled) => {
        if (!cancelled) onEnd?.();
      }}
    />
  );
}
