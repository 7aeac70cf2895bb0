type TimedRequest = RequestInit & { deadline?: number };

/** For requests without a timeout, including those of packages and to other servers. */
const DEFAULT_TIMEOUT_MS = 60_000;

export const TIMEOUT = 'Timeout';

/**
 * Stops waiting after the deadline. The request is not cancelled, so the server may still process
 * it.
 */
export function withDeadline<Result>(work: Promise<Result>, milliseconds: number): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(TIMEOUT)), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Gives every request of the app a timeout, including those of packages. */
export function limitEveryRequest() {
  const send = globalThis.fetch as typeof fetch | undefined;
  if (!send) return;
  globalThis.fetch = (input, { deadline = DEFAULT_TIMEOUT_MS, ...init }: TimedRequest = {}) =>
    withDeadline(send(input, init), deadline);
}
