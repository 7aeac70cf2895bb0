import { useEffect, useRef, type CSSProperties } from 'react';

import type { RemoteFilmType } from './RemoteFilm.types';

export const RemoteFilm: RemoteFilmType = ({ url, isPlaying, onEnd }) => {
  const view = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const video = view.current;
    if (!video) return;
    if (!isPlaying) return video.pause();
    video.currentTime = 0;
    // A video that cannot play counts as ended.
    video.play().catch(onEnd);
  }, [isPlaying, onEnd]);
  return <video ref={view} playsInline src={url} onEnded={onEnd} style={filling} />;
};

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
