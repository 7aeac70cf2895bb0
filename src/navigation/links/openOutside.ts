import { crashReporting } from '@/platform/crashReporting';
import { urlOpener } from '@/platform/urlOpener';

/** Opens an address in any app that can handle it. If there is none, that is only logged. */
export async function openOutside(url: string): Promise<void> {
  try {
    if (await urlOpener.canOpen(url)) await urlOpener.open(url);
    else console.log("Don't know how to open URI:", url);
  } catch (error) {
    crashReporting.recordError(error, 'LINK SAGAS ERROR-OPENURL');
  }
}

/**
 * Opens an address without asking the phone first, because phones answer only for the kinds of URL
 * that the build lists. Nothing happens if no app can open it.
 */
export const openDirectly = (url: string): Promise<void> => urlOpener.open(url).catch(() => {});

/** For visitors who want to see a web page outside of the app. */
export const openInBrowser = (url: string): Promise<void> =>
  urlOpener.openInBrowser(url).catch(() => openDirectly(url));

/**
 * Opens a link of a web page that needs another app, such as a mail address or the app of a bank. A
 * page cannot open the phone's files.
 */
export function openFromPage(url: string) {
  // Only Android's browser understands "intent://pay#Intent;scheme=bankid;end", for bankid://pay.
  const [, path, scheme] = /^intent:\/\/(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(url) ?? [];
  const address = scheme ? `${scheme}://${path}` : url;
  if (!/^(file|content|javascript):/i.test(address)) void openDirectly(address);
}
