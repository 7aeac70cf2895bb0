import type { ReactElement } from 'react';

export type PaymentPageProps = {
  url: string;
  /** Whether the page may open this URL. Other URLs are passed to `onOutside`. */
  accepts: (url: string) => boolean;
  /** Called with every URL that the page opens. */
  onNavigate: (url: string) => void;
  onOutside: (url: string) => void;
  onLoad: () => void;
  title: string;
  /** Covers a page that could not be loaded. `retry` loads it again. */
  renderError: (retry: () => void) => ReactElement;
};
