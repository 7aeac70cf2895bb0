import { useEffect, useRef, type CSSProperties } from 'react';

import type { LoopingFilmType } from './LoopingFilm.types';

/** In a browser a bundled file is a URL, not a number as on a phone. */
const addressOf = (film: unknown) =>
  typeof film === 'object' && film ? String((film as { uri?: string }).uri) : String(film);

export const LoopingFilm: LoopingFilmType = ({ film, isPaused = false }) => {
  const view = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const video = view.current;
    if (!isPaused || !video) return;
    video.pause();
    return () => {
      if (video.isConnected) void video.play().catch(() => {});
    };
  }, [isPaused]);
  return <video ref={view} autoPlay loop muted playsInline src={addressOf(film)} style={filling} />;
};

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
