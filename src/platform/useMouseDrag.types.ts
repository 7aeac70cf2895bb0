import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

/** Lets a mouse drag a row sideways, as a finger does. */
export type UseMouseDrag = (row: RefObject<FlatList | null>) => void;
