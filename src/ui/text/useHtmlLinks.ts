import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { openDirectly } from '@/navigation/links/openOutside';

import { toAddress } from './htmlAddress';

export type HtmlLinkOptions = {
  /** Gets the whole address and returns true when it has dealt with the link. */
  interceptLink?: (address: string) => boolean;
  /** Gets the link as it stands in the text. */
  onLinkPress?: (href: string) => void;
};

const DOCUMENT = /-\/media\/files\/pdf\/|\.pdf(?:[?#]|$)/i;

/** Documents open outside the app, and only from the web: a text of the park starts no program. */
const openDocument = (address: string) => {
  if (/^https?:\/\//i.test(address)) void openDirectly(address);
};

/** What a tapped link of an HTML text does. */
export function useHtmlLinks({ interceptLink, onLinkPress }: HtmlLinkOptions) {
  const dispatch = useAppDispatch();
  return (href: string) => {
    if (href === 'about:blank' || href.startsWith('file://')) return;
    const address = toAddress(href);
    if (DOCUMENT.test(address)) return openDocument(address);
    if (!interceptLink?.(address)) dispatch(rawLinkRequest(address));
    onLinkPress?.(href);
  };
}
