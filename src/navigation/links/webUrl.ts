/**
 * Parses a web address and returns undefined for any other text. Addresses with a user name are
 * refused, because "https://velora.dk@elsewhere.com" looks like the park's.
 */
export function parseWebUrl(text: string): URL | undefined {
  try {
    const url = new URL(text);
    const isPlain = /^https?:$/.test(url.protocol) && !url.username && !url.password;
    return isPlain ? url : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Adds "https://" to an address such as " www.velora.dk/menu", because the park's editors often leave
 * it out. Any other address is only trimmed.
 */
export function completeWebUrl(address: string) {
  const trimmed = address.trim();
  return /^[^\s:/?#@]+\.[^\s:/?#@]+([/?#]|$)/.test(trimmed) ? `https://${trimmed}` : trimmed;
}

/** The web page that an editor has entered, or undefined if the text is no web address. */
export const findWebPage = (address = '') => parseWebUrl(completeWebUrl(address))?.href;

export function isUnderHosts(text: string, hosts: readonly string[]): boolean {
  const host = parseWebUrl(text)?.hostname;
  return !!host && hosts.some((listed) => host === listed || host.endsWith(`.${listed}`));
}

/** Whether this is a PDF, which other apps open: a web page inside an Android app cannot show one. */
export const isDocument = (url: string): boolean =>
  /-\/media\/files\/pdf\/|\.pdf(?:[?#]|$)/i.test(url);

/** Turns off the cookie banner on the park's pages when the app shows them. */
export function withoutCookieQuestion(url: string): string {
  if (!url) return url;
  const [page = '', ...fragment] = url.split('#');
  const withParameter = `${page}${page.includes('?') ? '&' : '?'}cookiesOff=true`;
  return [withParameter, ...fragment].join('#');
}
