import { crashReporting } from '@/platform/crashReporting';
import { urlOpener } from '@/platform/urlOpener';

/** Opens an address in whichever app takes it; one that none takes is only logged. */
export async function openOutside(url: string): Promise<void> {
  try {
    if (await urlOpener.canOpen(url)) await urlOpener.open(url);
    else console.log("Don't know how to open URI:", url);
  } catch (error) {
    const known = error instanceof Error ? error : new Error(String(error));
    crashReporting.recordError(known, 'LINK SAGAS ERROR-OPENURL');
  }
}

/** Web pages and mails need no question first, and a phone without a browser gets no message. */
export const openDirectly = (url: string): Promise<void> => urlOpener.open(url).catch(() => {});
