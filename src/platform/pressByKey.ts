import type { PressByKey } from './pressByKey.types';

/** Screen readers press a text by themselves. */
export const pressByKey: PressByKey = () => ({});
