import { useRef } from 'react';
import { WebView } from 'react-native-webview';

import { AboveKeyboard } from './AboveKeyboard';
import type { PaymentPageProps } from './PaymentPage.types';

const everything = ['*'];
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
    <AboveKeyboard>
      <WebView
        ref={view}
        source={{ uri: url }}
        // All origins are allowed here, because `accepts` checks them below.
        originWhitelist={everything}
        onShouldStartLoadWithRequest={(request) => {
          // iPhones also ask about frames. These may show any web page, but their links to the
          // bank's app must leave the page as well.
          const isFramedPage = !request.isTopFrame && /^https?:/i.test(request.url);
          if (isFramedPage || accepts(request.url)) return true;
          onOutside(request.url);
          return false;
        }}
        onNavigationStateChange={(state) => onNavigate(state.url)}
        onLoadEnd={onLoad}
        renderError={() => renderError(() => view.current?.reload())}
        bounces={false}
        style={clear}
      />
    </AboveKeyboard>
  );
}
