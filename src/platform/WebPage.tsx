import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { AboveKeyboard } from './AboveKeyboard';
import type { WebPageProps } from './WebPage.types';

/** A web page inside a screen. */
export function WebPage({ url, onNavigate, renderError, ref }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));
  return (
    <AboveKeyboard>
      <WebView
        ref={view}
        source={{ uri: url }}
        renderError={() => renderError(() => view.current?.reload())}
        onNavigationStateChange={({ url: current, canGoBack, canGoForward }) =>
          onNavigate({ url: current, canGoBack, canGoForward })
        }
      />
    </AboveKeyboard>
  );
}
