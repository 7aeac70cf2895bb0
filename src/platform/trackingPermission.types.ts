/** Asks on iPhones whether the app may track the visitor across other apps. Android does not ask. */
export type TrackingPermission = { ask: () => Promise<void> };
