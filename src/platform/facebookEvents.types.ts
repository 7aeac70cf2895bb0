/** Events for the park's advertisements on Facebook. */
export type FacebookEvents = {
  logEvent: (name: string) => void;
  /** Whether Facebook may log events by itself, such as the start of the app. */
  allow: (isAllowed: boolean) => void;
};
