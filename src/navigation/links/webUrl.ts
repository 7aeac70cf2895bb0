/**
 * A web address that says plainly where it leads; nothing for any other text. With a user name in
 * front, "https://velora.dk@elsewhere.com" would pass for the park's.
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

export function isUnderHosts(text: string, hosts: readonly string[]): boolean {
  const host = parseWebUrl(text)?.hostname;
  return !!host && hosts.some((listed) => host === listed || host.endsWith(`.${listed}`));
}

/** The park's pages ask nothing about cookies when the app shows them. */
export function withoutCookieQuestion(url: string): string {
  if (!url) return url;
  const [page = '', ...fragment] = url.split('#');
  const asked = `${page}${page.includes('?') ? '&' : '?'}cookiesOff=true`;
  return [asked, ...fragment].join('#');
}
