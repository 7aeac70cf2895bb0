export type LogEntry = { log: string; type: 'info' | 'error'; time: number };

let tell: ((entry: LogEntry) => void) | undefined;

/** The console on the screen hears what is logged while it is there; it keeps no history. */
export function connectConsole(listener: (entry: LogEntry) => void) {
  tell = listener;
  return () => {
    tell = undefined;
  };
}

const log = (type: LogEntry['type']) => (text: string) =>
  tell?.({ log: text, type, time: Date.now() });

export const logInfo = log('info');
export const logError = log('error');
