import type { CSSProperties, SyntheticEvent } from 'react';

import type { WebPageProps } from './WebPage.types';

const fill: CSSProperties = { position: 'relative', border: 0, flex: 1, width: '100%' };

/**
 * A frame. It has no history of its own to step through, and tells its address only for pages of
 * the app's own server.
 */
export function WebPage({ url, onNavigate }: WebPageProps) {
  const tell = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    const address = readAddress(currentTarget);
    if (address) onNavigate({ url: address, canGoBack: false, canGoForward: false });
  };
  // "javascript:" in a frame would run as the app itself.
  const source = /^https?:/i.test(url) ? url : undefined;
  return <iframe src={source} style={fill} onLoad={tell} title={url} />;
}

function readAddress(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
