/** Events for the park's advertisements on Facebook. */
export type FacebookEvents = { logEvent: (name: string) => void };
