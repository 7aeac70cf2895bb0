import type { ParkAnswer, ParkRequest } from './parkTypes';

/** A replacement for `fetch` in unit tests. It calls the park directly, without a network. */
export function createFetch(handle: (request: ParkRequest) => Promise<ParkAnswer>) {
  return async (input: string | { toString(): string }, init: RequestInit = {}) => {
    const address = new URL(String(input), 'http://park');
    const headers = Object.fromEntries(
      Object.entries((init.headers ?? {}) as Record<string, string>).map(([name, value]) => [
        name.toLowerCase(),
        value,
      ]),
    );
    const reply = await handle({
      method: init.method ?? 'GET',
      url: address.pathname + address.search,
      headers,
      body: typeof init.body === 'string' ? init.body : undefined,
    });
    if (reply.dropped) throw new TypeError('Failed to fetch');
    const text = () => Promise.resolve(String(reply.body));
    return {
      ok: reply.status >= 200 && reply.status < 300,
      status: reply.status,
      statusText: reply.status === 200 ? 'OK' : `Status ${reply.status}`,
      headers: { get: (name: string) => reply.headers[name.toLowerCase()] ?? null },
      text,
      json: async () => JSON.parse(await text()) as unknown,
      blob: async () => new Blob([await text()]),
    };
  };
}
