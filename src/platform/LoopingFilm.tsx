import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import type { LoopingFilmType } from './LoopingFilm.types';

export const LoopingFilm: LoopingFilmType = ({ film, isPaused = false }) => {
  const player = useVideoPlayer(film, (made) => {
    made.loop = true;
    made.muted = true;
    // The visitor's music continues to play.
    made.audioMixingMode = 'mixWithOthers';
  });
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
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
