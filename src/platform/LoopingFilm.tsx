import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, type ComponentProps } from 'react';
import { AppState, StyleSheet } from 'react-native';

import type { LoopingFilmType } from './LoopingFilm.types';

export const LoopingFilm: LoopingFilmType = ({ film, isPaused = false }) => {
  const player = useVideoPlayer(film, (made) => {
    made.loop = true;
    made.muted = true;
    // The visitor's music continues to play.
    made.audioMixingMode = 'mixWithOthers';
    made.keepScreenOnWhilePlaying = false;
  });
  useEffect(() => {
    if (isPaused) return player.pause();
    player.play();
    // The player stops when the app goes to the background, and does not continue by itself.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') player.play();
    });
    return () => subscription.remove();
  }, [player, isPaused]);
  return (
    <VideoView
      player={player as ComponentProps<typeof VideoView>['player']}
      nativeControls={false}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
    />
  );
};
