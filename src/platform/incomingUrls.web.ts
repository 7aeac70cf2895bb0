import type { IncomingUrls } from './incomingUrls.types';

const resetAddress = () => {
  globalThis.history.replaceState(globalThis.history.state, '', '/');
  // On a computer, the app runs in a frame of a page with the same address.
  if (globalThis.frameElement) globalThis.parent.history.replaceState(null, '', '/');
};

export const incomingUrls: IncomingUrls = {
  getLaunchUrl: async () => globalThis.location.href,
  forgetLaunchUrl: () => {
    resetAddress();
    // The back button returns to the old address.
    globalThis.addEventListener('popstate', resetAddress);
  },
  /** Only pages from the app's own server can send a URL to an open page. */
  listen: (listener) => {
    const handleMessage = ({ origin, data }: MessageEvent<unknown>) => {
      const isCall = typeof data === 'string' && data.startsWith('vuruzaziv:');
      if (isCall && origin === globalThis.location.origin) listener(data);
    };
    globalThis.addEventListener('message', handleMessage);
    return { remove: () => globalThis.removeEventListener('message', handleMessage) };
  },
};
