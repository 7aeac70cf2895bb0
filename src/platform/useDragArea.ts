import type { UseDragArea } from './useDragArea.types';

/** Not needed on phones: there a drag cancels the press. */
export const useDragArea: UseDragArea = () => {};
