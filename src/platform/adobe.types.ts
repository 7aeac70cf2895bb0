export type ContextData = Record<string, unknown>;

/** Usage statistics of the park's marketing. */
export type Adobe = {
  trackAction: (name: string, data: ContextData) => void;
  /** Reports an opened screen. */
  trackState: (name: string, data: ContextData) => void;
  /** Until this is called, the collected data stays on the phone. */
  allow: (isAllowed: boolean) => void;
  /** The id of this phone in the marketing tools. */
  getCloudId: () => Promise<string | undefined>;
  /** Sets the push token that campaigns use. */
  setPushIdentifier: (token: string) => void;
  /** Sends personal data, so that campaigns can address the member. */
  collectPii: (data: Record<string, string>) => void;
};
