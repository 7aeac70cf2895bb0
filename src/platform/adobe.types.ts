export type ContextData = Record<string, unknown>;

/** Usage statistics of the park's marketing. */
export type Adobe = {
  trackAction: (name: string, data: ContextData) => void;
  /** A screen as it was opened. */
  trackState: (name: string, data: ContextData) => void;
};
