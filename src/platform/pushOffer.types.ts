/** Whether a screen may speak of push messages by itself. */
export type PushOffer = { isDue: () => Promise<boolean> };
