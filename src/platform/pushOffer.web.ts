import type { PushOffer } from './pushOffer.types';

/** A browser gets no messages of the park. */
export const pushOffer: PushOffer = { isDue: async () => false };
