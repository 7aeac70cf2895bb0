import type { ReactNode } from 'react';

/** A video from the network that fills its container. It always plays from the beginning. */
export type RemoteFilmType = (props: {
  url: string;
  isPlaying: boolean;
  onEnd: () => void;
}) => ReactNode;
