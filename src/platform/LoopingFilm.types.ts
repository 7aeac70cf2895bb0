import type { ReactNode } from 'react';

/** A video without sound that fills its container and repeats. */
export type LoopingFilmType = (props: { film: number; isPaused?: boolean }) => ReactNode;
