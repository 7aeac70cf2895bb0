import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { serveApp } from './serveApp';

const folder = join(mkdtempSync(join(tmpdir(), 'velora-')), 'web');
mkdirSync(join(folder, '_expo', 'static'), { recursive: true });
writeFileSync(join(folder, 'index.html'), '<title>Velora</title>');
writeFileSync(join(folder, '_expo', 'static', 'app-1a2b.js'), 'start();');
writeFileSync(join(folder, '..', 'secret.txt'), 'secret');

let served: Awaited<ReturnType<typeof serveApp>>;
beforeAll(async () => {
  served = await serveApp(0, folder);
});
afterAll(() => served.close());

// Not `fetch`, which tidies the path before it is sent.
const ask = (path: string, accept: string) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const { port } = new URL(served.address);
    const headers = { accept, 'accept-encoding': 'gzip', connection: 'close' };
    get({ port, path, headers }, resolve).on('error', reject);
  });

const page = 'text/html';
const asset = '*/*';

test.each([
  ['the start page is asked for anew each time', '/', page, 200, 'no-cache'],
  [
    'any other page is a place in the app',
    '/mit.velora/reset.password?token=1',
    page,
    200,
    'no-cache',
  ],
  [
    'what is named by its content is kept',
    '/_expo/static/app-1a2b.js',
    asset,
    200,
    'public, max-age=31536000, immutable',
  ],
  ['a missing file is not the start page', '/_expo/static/old.js', asset, 404, undefined],
  ['no path leads out of the folder', '/../secret.txt', asset, 404, undefined],
  ['not even a disguised one', '/%2e%2e%2fsecret.txt', asset, 404, undefined],
  ['a broken path breaks nothing', '/%E0%A4%A', asset, 404, undefined],
])('%s', async (_, path, accept, status, caching) => {
  const reply = await ask(path, accept);
  reply.resume();
  expect([reply.statusCode, reply.headers['cache-control']]).toEqual([status, caching]);
  expect(reply.headers['content-encoding']).toBe(status === 200 ? 'gzip' : undefined);
});
