export type PushInteraction = { broadlogId: unknown; deliveryId: unknown; action: unknown };

/** A native module of the app. It reports to the campaign that sent a push message. */
export type PushTracking = { handleTracking: (interaction: PushInteraction) => void };
