import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { KeyboardRoom } from './KeyboardRoom';
import type { WebPageProps } from './WebPage.types';

/** A page of the web inside a screen. */
export function WebPage({ url, onNavigate, ref }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));
  return (
    <KeyboardRoom>
      <WebView
        ref={view}
        source={{ uri: url }}
        onNavigationStateChange={({ url: current, canGoBack, canGoForward }) =>
          onNavigate({ url: current, canGoBack, canGoForward })
        }
      />
    </KeyboardRoom>
  );
}
