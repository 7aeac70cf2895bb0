/** Hands an address to whichever app of the phone opens its kind. */
export type UrlOpener = {
  canOpen: (url: string) => Promise<boolean>;
  open: (url: string) => Promise<void>;
};
