import { recordCall } from './recordedCalls';
import type { UrlOpener } from './urlOpener.types';

const isWebPage = (url: string) => /^https?:/i.test(url);
const isContact = (url: string) => /^(mailto|tel):/i.test(url);

/** Opens only known kinds of URL, because a "javascript:" URL would run in this page. */
async function open(url: string) {
  recordCall('urlOpener.open', url);
  if (isWebPage(url)) globalThis.open(url, '_blank', 'noopener');
  if (isContact(url)) globalThis.location.assign(url);
}

export const urlOpener: UrlOpener = {
  canOpen: async (url) => isWebPage(url) || isContact(url),
  open,
  openInBrowser: open,
};
