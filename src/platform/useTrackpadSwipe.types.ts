import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Calls `turn` after a swipe with two fingers on a trackpad: with 1 for the next page, and with -1 for
 * the previous one.
 */
export type UseTrackpadSwipe = (area: RefObject<View | null>, turn: (step: number) => void) => void;
