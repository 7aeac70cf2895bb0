import type { UseOutOfReach } from './useOutOfReach.types';

/** On a phone `aria-hidden` is enough. */
export const useOutOfReach: UseOutOfReach = () => {};
