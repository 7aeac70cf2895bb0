/** URLs with which other apps, emails and web pages open the app. */
export type IncomingUrls = {
  /** The URL that started the app. */
  getLaunchUrl: () => Promise<string | null>;
  /**
   * Call this when that URL has done its work. In a browser it is the address of the page, and every
   * reload would open it again.
   */
  forgetLaunchUrl: () => void;
  /** Called with URLs that arrive while the app is running. */
  listen: (listener: (url: string) => void) => { remove: () => void };
};
