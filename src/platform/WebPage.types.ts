import type { ReactElement, Ref } from 'react';

/** The state of the page after each navigation inside it. */
export type WebPageState = { url: string; canGoBack: boolean; canGoForward: boolean };

export type WebPageControls = { goBack: () => void; goForward: () => void };

export type WebPageProps = {
  url: string;
  onNavigate: (state: WebPageState) => void;
  /** Called with links that need another app, such as mail addresses. */
  onOutside: (url: string) => void;
  /** Covers a page that could not be loaded. `retry` loads it again. */
  renderError: (retry: () => void) => ReactElement;
  ref?: Ref<WebPageControls>;
};
