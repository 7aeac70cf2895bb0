import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Prevents that a drag in the view also presses the element where it started. */
export type UseDragArea = (area: RefObject<View | null>) => void;
