export type ContextData = Record<string, unknown>;

/** Usage statistics of the park's marketing. */
export type Adobe = {
  trackAction: (name: string, data: ContextData) => void;
  /** A screen as it was opened. */
  trackState: (name: string, data: ContextData) => void;
  /** All that is collected waits on the phone until the visitor has said yes or no. */
  allow: (isAllowed: boolean) => void;
  /** The id under which the marketing tools know this phone. */
  getCloudId: () => Promise<string | undefined>;
  /** Where campaigns reach this phone. */
  setPushIdentifier: (token: string) => void;
  /** Who uses the phone, for the campaigns that may address that person. */
  collectPii: (data: Record<string, string>) => void;
};
