import type { ReactElement } from 'react';
import type { ViewProps } from 'react-native';

/** Turns what it holds, once in `duration` milliseconds, for as long as it is on screen. */
export type TurningType = (props: ViewProps & { duration: number }) => ReactElement;
