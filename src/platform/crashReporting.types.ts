export type CrashReporting = {
  /** Adds a line to the log that travels with the next report. */
  log: (line: string) => void;
  /** Records a failure that the app survived, under a name to group it by. */
  recordError: (error: Error, name?: string) => void;
};
