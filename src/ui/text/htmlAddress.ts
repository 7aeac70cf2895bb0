import { getServerUrl } from '@/server/requests/serverApi';

/** In a browser a build without a server address asks the place that it was loaded from. */
const getBase = () => getServerUrl() || globalThis.location?.origin || '';

/** The whole address of a link or picture in the park's HTML; most of them leave out the server. */
export function toAddress(href: string): string {
  const path = href.trim().replace(/^about:\/\/(?!blank)/i, '');
  if (/^[a-z][a-z0-9+.-]*:/i.test(path)) return path;
  if (path.startsWith('//')) return `https:${path}`;
  return `${getBase()}/${path.replace(/^\/+/, '')}`;
}
