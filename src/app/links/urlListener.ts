import { acceptedOrigins } from '@/navigation/links/linkConfig';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { incomingUrls } from '@/platform/incomingUrls';
import { perRun } from '@/platform/perRun';

type OnLink = (url: string, relUrl: string) => void;

const APP_SCHEME = 'vuruzaziv:/';

let handle: (url: string) => boolean = () => false;
const thisRun = perRun(() => ({ launchUrl: '' }));

/** The part of an address after its host; undefined if the app does not accept the address. */
function getRelativeUrl(url: string): string | undefined {
  if (url.startsWith(APP_SCHEME)) return url.slice(APP_SCHEME.length);
  const page = parseWebUrl(url);
  if (!page || !acceptedOrigins.includes(page.origin)) return undefined;
  return page.pathname + page.search + page.hash;
}

/** The address that started the app. Returns it only once, and then an empty text. */
export async function getInitialUrl(): Promise<string> {
  try {
    const url = await incomingUrls.getLaunchUrl();
    if (!url || url === thisRun().launchUrl) return '';
    thisRun().launchUrl = url;
    return url;
  } catch (error) {
    console.log('An error occurred', error);
    return '';
  }
}

/** Passes an address to the listener. Returns true if the app follows it. */
export const handleInitialUrl = async (url: string): Promise<boolean> => handle(url);

/**
 * Listens for addresses that open the app, until `remove` is called. `readLaunchUrl` also follows
 * the address that started the app, for listeners that are added after the first load.
 */
export function addUrlListener(onLink: OnLink, readLaunchUrl: boolean): { remove: () => void } {
  const followIfAccepted = (url: string) => {
    const relUrl = getRelativeUrl(url);
    if (relUrl === undefined) return false;
    onLink(url, relUrl);
    return true;
  };
  handle = followIfAccepted;
  const subscription = incomingUrls.listen(followIfAccepted);
  if (readLaunchUrl) void getInitialUrl().then((url) => url && handle(url));
  return {
    remove: () => {
      subscription.remove();
      if (handle === followIfAccepted) handle = () => false;
    },
  };
}
