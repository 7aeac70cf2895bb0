import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a mouse drag a row sideways, as a finger does. */
export type UseMouseDrag = (row: RefObject<ScrollView | null>) => void;
