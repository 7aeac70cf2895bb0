import type { PushOffer } from './pushOffer.types';

/** A browser gets no push messages. */
export const pushOffer: PushOffer = { isDue: async () => false };
