/** Opens a URL in the phone's app for it. */
export type UrlOpener = {
  canOpen: (url: string) => Promise<boolean>;
  open: (url: string) => Promise<void>;
  /** Opens a web page in a browser, even if an app claims it. */
  openInBrowser: (url: string) => Promise<void>;
};
