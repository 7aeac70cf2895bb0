export type LogEntry = { log: string; type: 'info' | 'error'; time: number };

let onEntry: ((entry: LogEntry) => void) | undefined;

/**
 * Sends new log entries to the on-screen console while it is open. Earlier entries are not kept.
 */
export function connectConsole(listener: (entry: LogEntry) => void) {
  onEntry = listener;
  return () => {
    onEntry = undefined;
  };
}

const log = (type: LogEntry['type']) => (text: string) =>
  onEntry?.({ log: text, type, time: Date.now() });

export const logInfo = log('info');
export const logError = log('error');
