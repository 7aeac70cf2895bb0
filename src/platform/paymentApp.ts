import { Linking } from 'react-native';

import { crashReporting } from './crashReporting';
import type { PaymentApp } from './paymentApp.types';

/** The payment app has different names in different countries. */
const addresses = ['mobilepay://', 'vipps://'];

const canOpen = (address: string) =>
  Linking.canOpenURL(address).catch((error: Error) => {
    console.log('No answer about', address, error.message);
    crashReporting.recordError(error, 'Payment app');
    return false;
  });

export const paymentApp: PaymentApp = {
  isInstalled: async () => (await Promise.all(addresses.map(canOpen))).some(Boolean),
  open: async (url) => void (await Linking.openURL(url)),
};
