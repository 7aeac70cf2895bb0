export type PushInteraction = { broadlogId: unknown; deliveryId: unknown; action: unknown };

/** The app's own native module, which reports to the campaign that sent a push message. */
export type PushTracking = { handleTracking: (interaction: PushInteraction) => void };
