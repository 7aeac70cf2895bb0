import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Lets the visitor scroll a row by dragging it with the mouse. */
export type UseMouseDrag = (row: RefObject<ScrollView | null>) => void;
