import { Linking } from 'react-native';

import type { PaymentApp } from './paymentApp.types';

/** The app has another name in each country. */
const addresses = ['mobilepay://', 'vipps://'];

export const paymentApp: PaymentApp = {
  isInstalled: async () => (await Promise.all(addresses.map(Linking.canOpenURL))).some(Boolean),
  open: async (url) => void (await Linking.openURL(url)),
};
