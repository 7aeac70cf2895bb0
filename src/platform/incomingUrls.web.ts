import type { IncomingUrls } from './incomingUrls.types';

export const incomingUrls: IncomingUrls = {
  getLaunchUrl: async () => globalThis.location.href,
  /** No other program calls a page that is open already. */
  listen: () => ({ remove: () => {} }),
};
