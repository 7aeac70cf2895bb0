import type { CSSProperties, SyntheticEvent } from 'react';

import type { PaymentPageProps } from './PaymentPage.types';

const fill: CSSProperties = { position: 'relative', border: 0, flex: 1, width: '100%' };

/** A frame, which cannot lead the app itself away. Only pages of the app's own server tell where they are. */
export function PaymentPage({ url, accepts, onNavigate, onLoad, title }: PaymentPageProps) {
  const tell = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    onLoad();
    try {
      const address = currentTarget.contentWindow?.location.href;
      if (address) onNavigate(address);
    } catch {
      // Another site's page.
    }
  };
  return (
    <iframe
      src={accepts(url) ? url : undefined}
      sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
      style={fill}
      onLoad={tell}
      title={title}
    />
  );
}
