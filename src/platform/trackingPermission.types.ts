/** An iPhone's question whether the app may follow the visitor into other apps; Android has none. */
export type TrackingPermission = { ask: () => Promise<void> };
