import type { IncomingUrls } from './incomingUrls.types';

/** On a computer the app runs in a frame, and the page around it shows the same address. */
const resetAddress = () => {
  for (const page of [globalThis, globalThis.frameElement?.ownerDocument.defaultView])
    page?.history.replaceState(page.history.state, '', '/');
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
