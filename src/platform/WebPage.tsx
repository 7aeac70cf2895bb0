import { useImperativeHandle, useRef } from 'react';
import type { WebView } from 'react-native-webview';

import { WebFrame } from './WebFrame';
import type { WebPageProps } from './WebPage.types';

/** A web page inside a screen. */
export function WebPage({ url, onNavigate, onOutside, renderError, ref }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));
  return (
    <WebFrame
      ref={view}
      url={url}
      accepts={(request) => /^(https?|about|blob|data):/i.test(request.url)}
      onOutside={onOutside}
      onNavigationStateChange={({ url: current, canGoBack, canGoForward }) =>
        onNavigate({ url: current, canGoBack, canGoForward })
      }
      renderError={renderError}
    />
  );
}
