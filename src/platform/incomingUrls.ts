import { Linking } from 'react-native';

import type { IncomingUrls } from './incomingUrls.types';

export const incomingUrls: IncomingUrls = {
  getLaunchUrl: () => Linking.getInitialURL(),
  forgetLaunchUrl: () => {},
  listen: (listener) => Linking.addEventListener('url', ({ url }) => listener(url)),
};
