import type { PaymentApp } from './paymentApp.types';
import { recordCall } from './recordedCalls';

const isWebPage = (url: string) => /^https?:/i.test(url);

/** A page of the park's server plays the app, and calls back like it. */
export const paymentApp: PaymentApp = {
  isInstalled: async () => true,
  open: async (url) => {
    recordCall('paymentApp.open', url);
    if (!isWebPage(url)) throw new Error('Only a web page can play the payment app');
    // Where no second window may open, this one goes there and comes back.
    if (!globalThis.open(url, '_blank')) globalThis.location.assign(url);
  },
};
