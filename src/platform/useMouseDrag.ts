import type { UseMouseDrag } from './useMouseDrag.types';

export const useMouseDrag: UseMouseDrag = () => {};
