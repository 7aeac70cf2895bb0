import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { errorModals, type ErrorModalKind } from '@/core/alerts/errorModals';
import { AnimationPlayer } from '@/platform/AnimationPlayer';
import type { AnimationPlayerHandle } from '@/platform/AnimationPlayer.types';

import { alertAnimations } from './alertAnimations';

const REPLAYS = 2;
const PAUSE_MS = 500;

/** Plays three times with a short pause between, and then stops. */
export function AlertAnimation({ kind }: { kind: ErrorModalKind }) {
  const source = alertAnimations[kind];
  const { size, topMargin } = errorModals[kind];
  const player = useRef<AnimationPlayerHandle>(null);
  const replays = useRef(0);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const play = () => player.current?.play(0, source.op - 1);
  useEffect(() => {
    replays.current = 0;
    player.current?.play(0, source.op - 1);
    return () => clearTimeout(pause.current);
  }, [source]);

  return (
    <AnimationPlayer
      ref={player}
      source={source}
      // On a small phone the animation shrinks so that the text keeps its space.
      style={[styles.place, { height: size, marginTop: topMargin }]}
      onEnd={() => {
        if (replays.current >= REPLAYS) return;
        replays.current += 1;
        pause.current = setTimeout(play, PAUSE_MS);
      }}
    />
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', marginBottom: 20, flexShrink: 1000 },
});
