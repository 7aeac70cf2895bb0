import { getServerUrl } from '@/server/requests/serverApi';

/**
 * In a browser, a build without a server address uses the server that the page was loaded from.
 */
const getBase = () => getServerUrl() || globalThis.location?.origin || '';

/**
 * The full address of a link or picture in the park's HTML, which usually leaves out the server.
 */
export function toAddress(href: string): string {
  const path = href.trim().replace(/^about:\/\/(?!blank)/i, '');
  if (/^[a-z][a-z0-9+.-]*:/i.test(path)) return path;
  if (path.startsWith('//')) return `https:${path}`;
  if (/^www\./i.test(path)) return `https://${path}`;
  return `${getBase()}/${path.replace(/^\/+/, '')}`;
}
