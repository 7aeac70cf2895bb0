export type CrashReporting = {
  /** From now on, errors that nobody catches are reported, too. */
  start: () => void;
  /** Until the visitor allows it, nothing is reported. */
  allow: (isAllowed: boolean) => Promise<void>;
  /** Adds a line to the log that is sent with the next report. */
  log: (line: string) => void;
  /** Reports a caught error that did not crash the app. Reports are grouped by `name`. */
  recordError: (error: unknown, name?: string) => void;
};
