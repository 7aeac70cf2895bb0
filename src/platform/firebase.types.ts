export type EventParameters = Record<string, unknown>;

/** Usage statistics of the app's features and screens. */
export type Firebase = {
  logEvent: (name: string, parameters?: EventParameters) => Promise<void>;
  /** Sent with every later event. */
  setDefaultEventParameters: (parameters: EventParameters) => Promise<void>;
  setUserId: (id: string | null) => Promise<void>;
  setUserProperties: (properties: Record<string, string | null>) => Promise<void>;
  /** Until the visitor allows it, no data is collected or used for advertising. */
  allowAnalytics: (isAllowed: boolean) => Promise<void>;
  allowAdvertising: (isAllowed: boolean) => Promise<void>;
};
