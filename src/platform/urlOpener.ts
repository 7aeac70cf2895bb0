import { Linking, Platform } from 'react-native';

import type { UrlOpener } from './urlOpener.types';

const open = async (url: string) => void (await Linking.openURL(url));

/** Android would return some pages of the park's site to this app. An iPhone never does that. */
async function openInBrowser(url: string) {
  if (Platform.OS !== 'android') return open(url);
  const browsers = await import('expo-web-browser');
  const { preferredBrowserPackage } = await browsers.getCustomTabsSupportingBrowsersAsync();
  if (!preferredBrowserPackage) return open(url);
  await browsers.openBrowserAsync(url, {
    browserPackage: preferredBrowserPackage,
    // Otherwise the browser may come back with the page that was opened before.
    useProxyActivity: false,
    showInRecents: true,
  });
}

export const urlOpener: UrlOpener = {
  canOpen: (url) => Linking.canOpenURL(url),
  open,
  openInBrowser,
};
