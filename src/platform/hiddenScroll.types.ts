import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * A browser scrolls whatever it can to show what the keyboard or a search has reached, and so would
 * move a half-open sheet out of its place. The sheet stays, and is told to open itself.
 */
export type UseHiddenScroll = (box: RefObject<View | null>, open: () => void) => void;
