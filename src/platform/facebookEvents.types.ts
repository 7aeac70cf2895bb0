/** Events for the park's advertisements on Facebook. */
export type FacebookEvents = {
  logEvent: (name: string) => void;
  /** Whether Facebook may note the app's comings and goings by itself. */
  allow: (isAllowed: boolean) => void;
};
