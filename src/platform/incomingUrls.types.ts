/** URLs with which other apps, emails and web pages open the app. */
export type IncomingUrls = {
  /** The URL that started the app. */
  getLaunchUrl: () => Promise<string | null>;
  /** Called with URLs that arrive while the app is running. */
  listen: (listener: (url: string) => void) => { remove: () => void };
};
