import { withBraces } from '@/navigation/links/urlQuery';

type RawLink =
  | { type: 'app'; pageType: number; arg: string }
  | { type: 'external' | 'market' | 'mailto' | 'tel'; url: string };

const kinds = [
  ['external', /^https?:/i],
  ['market', /^market:/i],
  ['mailto', /^mailto:/i],
  ['tel', /^tel:/i],
] as const;

/**
 * "app:" followed by a page type and, after "|", its argument. Some senders add a scheme in front.
 */
const APP_LINK = /^(?:vuruzaziv:\/\/|https?:\/\/)?app:(.*)$/is;

function parseAppLink(link: string): RawLink | undefined {
  const [pageType = '', first] = link.split('|');
  if (!pageType) return undefined;
  const arg = first ? link.slice(pageType.length + 1) : '';
  return {
    type: 'app',
    pageType: parseInt(pageType, 10),
    arg: withBraces(arg),
  };
}

/**
 * Parses a link from the park's content. Returns undefined for links that the app does not support.
 */
export function parseRawLink(url: string): RawLink | undefined {
  const appLink = APP_LINK.exec(url)?.[1];
  if (appLink !== undefined) return parseAppLink(appLink);
  const kind = kinds.find(([, form]) => form.test(url));
  // Android finds no app for "Tel:", as word processors write it.
  return kind && { type: kind[0], url: url.replace(/^\w+/, (scheme) => scheme.toLowerCase()) };
}
