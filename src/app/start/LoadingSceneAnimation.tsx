import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { AnimationPlayer } from '@/platform/AnimationPlayer';
import type { AnimationPlayerHandle } from '@/platform/AnimationPlayer.types';

import loading from './animations/loading.json';

const LAST_FRAME = 75;

/** An animation that ends sooner was not played: the phone is set to show none. */
const SHORTEST_MS = 500;

/** Plays the animation forwards and backwards until it is removed. */
export function LoadingSceneAnimation({ onDrawn }: { onDrawn?: () => void }) {
  const player = useRef<AnimationPlayerHandle>(null);
  const forward = useRef(true);
  const startedAt = useRef(0);

  const play = () => {
    startedAt.current = Date.now();
    if (forward.current) player.current?.play(0, LAST_FRAME);
    else player.current?.play(LAST_FRAME, 0);
  };

  useEffect(play, []);

  return (
    <AnimationPlayer
      ref={player}
      source={loading}
      cover
      style={StyleSheet.absoluteFill}
      onDrawn={onDrawn}
      onEnd={() => {
        if (Date.now() - startedAt.current < SHORTEST_MS) return;
        forward.current = !forward.current;
        play();
      }}
    />
  );
}
