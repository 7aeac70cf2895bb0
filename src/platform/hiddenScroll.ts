import type { UseHiddenScroll } from './hiddenScroll.types';

export const useHiddenScroll: UseHiddenScroll = () => undefined;
