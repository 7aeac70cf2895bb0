import type { UseDragArea } from './useDragArea.types';

/** A phone's gestures take the touch from whatever lies beneath. */
export const useDragArea: UseDragArea = () => {};
