type TimedRequest = RequestInit & { deadline?: number };

/** For requests without a timeout, including those of packages and to other servers. */
const DEFAULT_TIMEOUT_MS = 60_000;

export const TIMEOUT = 'Timeout';

/**
 * Gives up a request after the deadline, and aborts it, so that the phone does not send it when the
 * user has already tried again. The server may have received it before.
 */
export function withDeadline<Result>(
  request: (signal: AbortSignal) => Promise<Result>,
  milliseconds: number,
): Promise<Result> {
  const stopping = new AbortController();
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error(TIMEOUT));
      stopping.abort();
    }, milliseconds);
    request(stopping.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

/** Gives every request of the app a timeout, including those of packages. */
export function limitEveryRequest() {
  const send = globalThis.fetch as typeof fetch | undefined;
  if (!send) return;
  globalThis.fetch = (input, { deadline = DEFAULT_TIMEOUT_MS, ...init }: TimedRequest = {}) =>
    withDeadline((signal) => send(input, { ...init, signal: init.signal ?? signal }), deadline);
}
