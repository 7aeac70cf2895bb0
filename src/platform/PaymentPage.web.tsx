import type { CSSProperties, SyntheticEvent } from 'react';

import type { PaymentPageProps } from './PaymentPage.types';

const fill: CSSProperties = { position: 'relative', border: 0, flex: 1, width: '100%' };

/** An iframe. It can read the URL only of pages from the app's own server. */
export function PaymentPage({ url, accepts, onNavigate, onLoad, title }: PaymentPageProps) {
  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    onLoad();
    try {
      const address = currentTarget.contentWindow?.location.href;
      if (address) onNavigate(address);
    } catch {
      // A page from another site: its URL cannot be read.
    }
  };
  return (
    <iframe
      src={accepts(url) ? url : undefined}
      sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
      style={fill}
      onLoad={handleLoad}
      title={title}
    />
  );
}
