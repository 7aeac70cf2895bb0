import { WebView } from 'react-native-webview';

import { KeyboardRoom } from './KeyboardRoom';
import type { PaymentPageProps } from './PaymentPage.types';

const everything = ['*'];
const clear = { backgroundColor: 'transparent' };

/** A page of a bank, on which the buyer pays. Nothing of what is typed there reaches the app. */
export function PaymentPage({ url, accepts, onNavigate, onOutside, onLoad }: PaymentPageProps) {
  return (
    <KeyboardRoom>
      <WebView
        source={{ uri: url }}
        // Asked below, where the refusal is noticed.
        originWhitelist={everything}
        onShouldStartLoadWithRequest={(request) => {
          // A bank's frames within the page are its own matter.
          if (request.isTopFrame === false || accepts(request.url)) return true;
          onOutside(request.url);
          return false;
        }}
        onNavigationStateChange={(state) => onNavigate(state.url)}
        onLoadEnd={onLoad}
        bounces={false}
        style={clear}
      />
    </KeyboardRoom>
  );
}
