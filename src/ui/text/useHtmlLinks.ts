import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { openDirectly } from '@/navigation/links/openOutside';
import { isDocument } from '@/navigation/links/webUrl';

import { toAddress } from './htmlAddress';

export type HtmlLinkOptions = {
  /** Called with the full address. Returns true when it has handled the link. */
  interceptLink?: (address: string) => boolean;
  /** Called with the link as written in the text. */
  onLinkPress?: (href: string) => void;
};

/**
 * Opens a document outside the app. Only web addresses: a text must not be able to start other
 * apps.
 */
const openDocument = (address: string) => {
  if (/^https?:\/\//i.test(address)) void openDirectly(address);
};

/** Decides what happens when a link in an HTML text is tapped. */
export function useHtmlLinks({ interceptLink, onLinkPress }: HtmlLinkOptions) {
  const dispatch = useAppDispatch();
  return (href: string) => {
    if (href === 'about:blank' || href.startsWith('file://')) return;
    const address = toAddress(href);
    if (isDocument(address)) return openDocument(address);
    if (!interceptLink?.(address)) dispatch(rawLinkRequest(address));
    onLinkPress?.(href);
  };
}
