type TimedRequest = RequestInit & { deadline?: number };

/** Requests that ask for nothing else, also those of packages and to outside services. */
const MINUTE = 60_000;

export const TIMEOUT = 'Timeout';

/** Gives up waiting, not the work: the server may still do what it was asked. */
export function withDeadline<Result>(work: Promise<Result>, milliseconds: number): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(TIMEOUT)), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** From now on no request of the app waits for ever, whoever sends it. */
export function limitEveryRequest() {
  const send = globalThis.fetch as typeof fetch | undefined;
  if (!send) return;
  globalThis.fetch = (input, { deadline = MINUTE, ...init }: TimedRequest = {}) =>
    withDeadline(send(input, init), deadline);
}
