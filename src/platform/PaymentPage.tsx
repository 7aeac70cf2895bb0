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
          // Frames inside the bank's page are not checked.
          if (request.isTopFrame === false || accepts(request.url)) return true;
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
