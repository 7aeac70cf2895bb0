import type { ReactNode } from 'react';

/** A silent film that fills its frame and starts again at its end. */
export type LoopingFilmType = (props: { film: number; isPaused?: boolean }) => ReactNode;
