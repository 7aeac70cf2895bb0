import { crashReporting } from '@/platform/crashReporting';
import { urlOpener } from '@/platform/urlOpener';

/** Opens an address in any app that can handle it. If there is none, that is only logged. */
export async function openOutside(url: string): Promise<void> {
  try {
    if (await urlOpener.canOpen(url)) await urlOpener.open(url);
    else console.log("Don't know how to open URI:", url);
  } catch (error) {
    const known = error instanceof Error ? error : new Error(String(error));
    crashReporting.recordError(known, 'LINK SAGAS ERROR-OPENURL');
  }
}

/**
 * Opens web pages and mails without asking first; on a phone without a browser nothing happens.
 */
export const openDirectly = (url: string): Promise<void> => urlOpener.open(url).catch(() => {});

/** For visitors who want to see a web page outside of the app. */
export const openInBrowser = (url: string): Promise<void> =>
  urlOpener.openInBrowser(url).catch(() => openDirectly(url));
