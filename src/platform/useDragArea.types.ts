import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Makes a drag within the view a drag alone, and never a press on what it began on. */
export type UseDragArea = (area: RefObject<View | null>) => void;
