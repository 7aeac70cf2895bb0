import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { AboveKeyboard } from './AboveKeyboard';
import type { WebPageProps } from './WebPage.types';

const everything = ['*'];

/** A web page inside a screen. */
export function WebPage({ url, onNavigate, onOutside, renderError, ref }: WebPageProps) {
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
        // Otherwise the package opens links to other apps, but only those that the build lists.
        originWhitelist={everything}
        onShouldStartLoadWithRequest={(request) => {
          const isPage = /^(https?|about|blob|data):/i.test(request.url);
          if (!isPage) onOutside(request.url);
          return isPage;
        }}
        renderError={() => renderError(() => view.current?.reload())}
        onNavigationStateChange={({ url: current, canGoBack, canGoForward }) =>
          onNavigate({ url: current, canGoBack, canGoForward })
        }
      />
    </AboveKeyboard>
  );
}
