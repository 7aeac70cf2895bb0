import { Platform } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { WebView } from 'react-native-webview';

import type { PaymentPageProps } from './PaymentPage.types';

const everything = ['*'];
const clear = { backgroundColor: 'transparent' };
const fill = { flex: 1 };
/** An iPhone's page makes room for the keyboard itself. */
const needsRoom = Platform.OS === 'android';

/** A page of a bank, on which the buyer pays. Nothing of what is typed there reaches the app. */
export function PaymentPage({ url, accepts, onNavigate, onOutside, onLoad }: PaymentPageProps) {
  return (
    <KeyboardAvoidingView behavior="padding" enabled={needsRoom} style={fill}>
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
    </KeyboardAvoidingView>
  );
}
