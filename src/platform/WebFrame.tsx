import { useState, type ReactElement, type RefObject } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

import { AboveKeyboard } from './AboveKeyboard';
import { secureAddress } from './secureAddress';

type Props = Omit<
  WebViewProps,
  'source' | 'originWhitelist' | 'onShouldStartLoadWithRequest' | 'onLoadEnd' | 'renderError'
> & {
  url: string;
  /** Whether the page may open this address. */
  accepts: (request: { url: string; isTopFrame?: boolean }) => boolean;
  /** Called with all other addresses, for example of the bank's app. */
  onOutside: (url: string) => void;
  /** Called after each load, also a failed one. */
  onLoad?: () => void;
  renderError: (retry: () => void) => ReactElement;
  ref: RefObject<WebView | null>;
};

const everything = ['*'];

/**
 * The buttons that open the apps with which Danes and Swedes confirm a payment. They have the address
 * of a web page, which would replace the page that waits for the app.
 */
const opensIdApp = (url: string) =>
  /^https?:\/\/(appswitch\.mitid\.(dk|nets\.eu)|app\.bankid\.com)(?![\w.-])/i.test(url);

/**
 * A web page, whose text fields stay above the keyboard. Phones that need memory end the process of
 * a page, for example while the visitor uses another app. Such a page would stay white.
 */
export function WebFrame({ url, accepts, onOutside, onLoad, renderError, ref, ...others }: Props) {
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
          source={{ uri: secureAddress(url) }}
          // Otherwise the package opens links to other apps, but only those that the build lists.
          originWhitelist={everything}
          onShouldStartLoadWithRequest={(request) => {
            const isAccepted = !opensIdApp(request.url) && accepts(request);
            // Android waits 250 ms for the answer. Then it replaces the page with the address, which it
            // cannot load. So this answers before another app opens, which takes longer on slow phones.
            if (!isAccepted) queueMicrotask(() => onOutside(request.url));
            return isAccepted;
          }}
          // Otherwise Android opens links to a new window in the browser, or in a window nobody sees.
          setSupportMultipleWindows={false}
          // Otherwise Android gives every page the position that only the app may read.
          geolocationEnabled={false}
          // Otherwise pages on iPhones stop as soon as the finger lifts.
          decelerationRate={0.998}
          // Otherwise the keyboard of a page can give the clock an old colour on iPhones.
          autoManageStatusBarEnabled={false}
          onLoadEnd={onLoad}
          onRenderProcessGone={handleEnd}
          onContentProcessDidTerminate={handleEnd}
          renderError={() => renderError(() => ref.current?.reload())}
        />
      )}
    </AboveKeyboard>
  );
}
