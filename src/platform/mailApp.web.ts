import { urlOpener } from './urlOpener';

/** Opens the list of the park server's mails, because none of them reaches a real mailbox. */
export const openMailApp = () =>
  urlOpener.open(new URL('/park/#mails', globalThis.location.href).href);
