import { useRef } from 'react';
import type { WebView } from 'react-native-webview';

import type { PaymentPageProps } from './PaymentPage.types';
import { WebFrame } from './WebFrame';

const clear = { backgroundColor: 'transparent' };

/** A bank's payment page. The app cannot read what the buyer types there. */
export function PaymentPage({
  url,
  accepts,
  onNavigate,
  onOutside,
  onLoad,
  renderError,
}: PaymentPageProps) {
  const view = useRef<WebView>(null);
  return (
    <WebFrame
      ref={view}
      url={url}
      // Only iPhones also ask about frames, and only they set `isTopFrame`. Frames may show any web page,
      // but their links to the bank's app must leave the page as well.
      accepts={(request) =>
        (request.isTopFrame === false && /^https?:/i.test(request.url)) || accepts(request.url)
      }
      onOutside={onOutside}
      // Otherwise links to a new window replace the bank's page on iPhones. Android ignores this, because
      // a form that opens a new window would get one that nobody sees.
      onOpenWindow={({ nativeEvent }) => onOutside(nativeEvent.targetUrl)}
      onNavigationStateChange={(state) => onNavigate(state.url)}
      onLoad={onLoad}
      renderError={renderError}
      bounces={false}
      style={clear}
    />
  );
}
