import { useState, type ReactElement, type RefObject } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

import { AboveKeyboard } from './AboveKeyboard';

type Props = Omit<WebViewProps, 'source' | 'originWhitelist' | 'onLoadEnd' | 'renderError'> & {
  url: string;
  /** Called after each load, also a failed one. */
  onLoad?: () => void;
  renderError: (retry: () => void) => ReactElement;
  ref: RefObject<WebView | null>;
};

const everything = ['*'];

/**
 * A web page, whose text fields stay above the keyboard. Phones that need memory end the process of
 * a page, for example while the visitor uses another app. Such a page would stay white.
 */
export function WebFrame({ url, onLoad, renderError, ref, ...others }: Props) {
  const [isGone, setIsGone] = useState(false);
  const handleEnd = () => {
    setIsGone(true);
    onLoad?.();
  };
  return (
    <AboveKeyboard>
      {isGone ? (
        renderError(() => setIsGone(false))
      ) : (
        <WebView
          {...others}
          ref={ref}
          source={{ uri: url }}
          // Otherwise the package opens links to other apps, but only those that the build lists.
          originWhitelist={everything}
          // Otherwise Android gives every page the position that only the app may read.
          geolocationEnabled={false}
          onLoadEnd={onLoad}
          onRenderProcessGone={handleEnd}
          onContentProcessDidTerminate={handleEnd}
          renderError={() => renderError(() => ref.current?.reload())}
        />
      )}
    </AboveKeyboard>
  );
}
