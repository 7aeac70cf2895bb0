import { dispatchToStore } from '@/core/store/storeAccess';
import { urlSchemeLinkRequest } from '@/navigation/links/linkActions';
import { acceptedOrigins } from '@/navigation/links/linkConfig';
import { findSitePage } from '@/navigation/links/sitePages';
import { getPath } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { deviceFacts } from '@/platform/deviceFacts';
import { incomingUrls } from '@/platform/incomingUrls';
import { perRun } from '@/platform/perRun';

const APP_SCHEME = 'vuruzaziv:/';

const thisRun = perRun(() => ({ launchUrl: '' }));

/** The part of an address after its host; undefined if the app does not accept the address. */
function getRelativeUrl(url: string): string | undefined {
  if (url.startsWith(APP_SCHEME)) return url.slice(APP_SCHEME.length);
  const page = parseWebUrl(url);
  if (!page || !acceptedOrigins.includes(page.origin)) return undefined;
  return page.pathname + page.search + page.hash;
}

/** In a browser the app has an address even if no link started it. */
const isAppItself = (url: string) =>
  parseWebUrl(url)?.origin === deviceFacts.ownAddress && !findSitePage(getPath(url));

/** The address that started the app. Returns it only once, and then an empty text. */
async function getInitialUrl(): Promise<string> {
  try {
    const url = await incomingUrls.getLaunchUrl();
    if (!url || url === thisRun().launchUrl || isAppItself(url)) return '';
    thisRun().launchUrl = url;
    return url;
  } catch (error) {
    console.log('An error occurred', error);
    return '';
  }
}

/** Follows an address from outside, once the app is open. Returns false if it is not accepted. */
export function handleInitialUrl(url: string): boolean {
  const relUrl = getRelativeUrl(url);
  if (relUrl === undefined) return false;
  dispatchToStore(urlSchemeLinkRequest(url, relUrl));
  return true;
}

/** Follows the address that started the app, and later ones until `remove` is called. */
export function addUrlListener(): { remove: () => void } {
  void getInitialUrl().then((url) => url && handleInitialUrl(url));
  return incomingUrls.listen(handleInitialUrl);
}
