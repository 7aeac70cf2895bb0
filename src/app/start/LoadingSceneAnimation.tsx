import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { AnimationPlayer } from '@/platform/AnimationPlayer';
import type { AnimationPlayerHandle } from '@/platform/AnimationPlayer.types';

import loading from './animations/loading.json';

const LAST_FRAME = 75;

/** Plays the animation forwards and backwards until it is removed. */
export function LoadingSceneAnimation() {
  const player = useRef<AnimationPlayerHandle>(null);
  const forward = useRef(true);

  const play = () =>
    forward.current ? player.current?.play(0, LAST_FRAME) : player.current?.play(LAST_FRAME, 0);

  useEffect(() => void play(), []);

  return (
    <AnimationPlayer
      ref={player}
      source={loading}
      cover
      style={StyleSheet.absoluteFill}
      onEnd={() => {
        forward.current = !forward.current;
        play();
      }}
    />
  );
}
