import type { IsFocusByKey } from './isFocusByKey.types';

/** A phone's touches move no focus. */
export const isFocusByKey: IsFocusByKey = () => true;
