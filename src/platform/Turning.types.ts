import type { ReactElement } from 'react';
import type { ViewProps } from 'react-native';

/** Rotates its children continuously. One turn takes `duration` milliseconds. */
export type TurningType = (props: ViewProps & { duration: number }) => ReactElement;
