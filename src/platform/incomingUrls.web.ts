import type { IncomingUrls } from './incomingUrls.types';

export const incomingUrls: IncomingUrls = {
  getLaunchUrl: async () => globalThis.location.href,
  /** No other program calls a page that is open already; pages of its own server can. */
  listen: (listener) => {
    const hear = ({ origin, data }: MessageEvent<unknown>) => {
      const isCall = typeof data === 'string' && data.startsWith('vuruzaziv:');
      if (isCall && origin === globalThis.location.origin) listener(data);
    };
    globalThis.addEventListener('message', hear);
    return { remove: () => globalThis.removeEventListener('message', hear) };
  },
};
