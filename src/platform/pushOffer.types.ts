/** Whether a screen should offer push messages. */
export type PushOffer = { isDue: () => Promise<boolean> };
