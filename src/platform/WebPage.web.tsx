import { PageFrame } from './PageFrame.web';
import type { WebPageProps } from './WebPage.types';

/** A frame, which cannot go back or forward. */
export function WebPage({ url, onNavigate, renderError }: WebPageProps) {
  return (
    <PageFrame
      // A "javascript:" URL in a frame would run with the rights of the app.
      url={/^https?:/i.test(url) ? url : undefined}
      title={url}
      onLoad={(address) => {
        if (address) onNavigate({ url: address, canGoBack: false, canGoForward: false });
      }}
      renderError={renderError}
    />
  );
}
