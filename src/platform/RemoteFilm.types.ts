import type { ReactNode } from 'react';

/** A film from the network that fills its frame; each time it plays, it starts anew. */
export type RemoteFilmType = (props: {
  url: string;
  isPlaying: boolean;
  onEnd: () => void;
}) => ReactNode;
