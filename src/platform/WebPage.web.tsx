import type { CSSProperties, SyntheticEvent } from 'react';

import type { WebPageProps } from './WebPage.types';

const fill: CSSProperties = { position: 'relative', border: 0, flex: 1, width: '100%' };

/**
 * An iframe. It cannot go back or forward, and it can read the URL only of pages from the app's own
 * server.
 */
export function WebPage({ url, onNavigate }: WebPageProps) {
  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    const address = readAddress(currentTarget);
    if (address) onNavigate({ url: address, canGoBack: false, canGoForward: false });
  };
  // A "javascript:" URL in a frame would run with the rights of the app.
  const source = /^https?:/i.test(url) ? url : undefined;
  return <iframe src={source} style={fill} onLoad={handleLoad} title={url} />;
}

function readAddress(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
