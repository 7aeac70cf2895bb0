/** Safari cannot tell when it is idle. */
const PAUSE_MS = 50;

/** Resolves when the app has nothing else to do. */
export const idle = () =>
  new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, PAUSE_MS);
  });
