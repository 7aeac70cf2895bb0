import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import type { RemoteFilmType } from './RemoteFilm.types';
import { secureAddress } from './secureAddress';

export const RemoteFilm: RemoteFilmType = ({ url, isPlaying, onEnd }) => {
  const player = useVideoPlayer(secureAddress(url));
  useEffect(() => {
    if (!isPlaying) return player.pause();
    player.replay();
    player.play();
  }, [isPlaying, player]);
  useEffect(() => {
    const listener = player.addListener('playToEnd', onEnd);
    return () => listener.remove();
  }, [onEnd, player]);
  return (
    <VideoView
      player={player as ComponentProps<typeof VideoView>['player']}
      nativeControls={false}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
    />
  );
};
