import { dynamicLinkResolver } from '@/navigation/links/linkConfig';
import { callServer } from '@/server/requests/serverApi';

/** Resolves a short link to the long one. */
export async function resolveDynamicLink(url: string): Promise<string> {
  const resolver = dynamicLinkResolver || '/links/resolve';
  const reply = await callServer<{ url: string }>(resolver, 'get', { query: { url } });
  return reply.url;
}
