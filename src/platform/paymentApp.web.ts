import type { PaymentApp } from './paymentApp.types';
import { recordCall } from './recordedCalls';

const isWebPage = (url: string) => /^https?:/i.test(url);

/** In a browser, a page of the park's server replaces the payment app. */
export const paymentApp: PaymentApp = {
  isInstalled: async () => true,
  open: async (url) => {
    recordCall('paymentApp.open', url);
    if (!isWebPage(url)) throw new Error('In a browser the payment app must be a web page');
    // Tells the page that it leads back to a web page, also on a phone.
    const page = new URL(url, globalThis.location.href);
    page.searchParams.set('browser', '1');
    // If the browser blocks a new window, the page opens in this one.
    if (!globalThis.open(page, '_blank')) globalThis.location.assign(page);
  },
};
