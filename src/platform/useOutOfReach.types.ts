import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Keeps keyboards and screen readers out of a view while it is beside the screen. */
export type UseOutOfReach = (view: RefObject<View | null>, isAway: boolean) => void;
