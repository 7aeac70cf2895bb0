/** Addresses with which other apps, mails and web pages call the app. */
export type IncomingUrls = {
  /** The one that started the app. */
  getLaunchUrl: () => Promise<string | null>;
  /** Those that arrive while it runs. */
  listen: (listener: (url: string) => void) => { remove: () => void };
};
