import { Linking } from 'react-native';

import type { PaymentApp } from './paymentApp.types';

/** The payment app has different names in different countries. */
const addresses = ['mobilepay://', 'vipps://'];

export const paymentApp: PaymentApp = {
  isInstalled: async () =>
    (await Promise.all(addresses.map((address) => Linking.canOpenURL(address)))).some(Boolean),
  open: async (url) => void (await Linking.openURL(url)),
};
