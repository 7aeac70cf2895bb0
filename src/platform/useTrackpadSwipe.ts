import type { UseTrackpadSwipe } from './useTrackpadSwipe.types';

export const useTrackpadSwipe: UseTrackpadSwipe = () => {};
