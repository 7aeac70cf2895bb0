import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync, brotliDecompressSync, gunzipSync } from 'node:zlib';

import { serveApp } from './serveApp';

const folder = join(mkdtempSync(join(tmpdir(), 'velora-')), 'web');
mkdirSync(join(folder, '_expo', 'static'), { recursive: true });
writeFileSync(join(folder, 'index.html'), '<title>Velora</title>');
const script = join(folder, '_expo', 'static', 'app-1a2b.js');
writeFileSync(script, 'start();');
writeFileSync(`${script}.br`, brotliCompressSync('start();'));
writeFileSync(join(folder, '..', 'secret.txt'), 'secret');

let served: Awaited<ReturnType<typeof serveApp>>;
beforeAll(async () => {
  served = await serveApp(0, folder);
});
afterAll(() => served.close());

// Not `fetch`, because it normalizes the path before sending it.
const ask = (path: string, accept: string, encoding = 'gzip, br', range = '') =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const { port } = new URL(served.address);
    const headers = {
      accept,
      'accept-encoding': encoding,
      connection: 'close',
      ...(range && { range }),
    };
    get({ port, path, headers }, resolve).on('error', reject);
  });

const page = 'text/html';
const asset = '*/*';

test.each([
  ['the start page is requested each time', '/', page, 200, 'no-cache'],
  [
    'any other page is a screen of the app',
    '/mit.velora/reset.password?token=1',
    page,
    200,
    'no-cache',
  ],
  [
    'a file with a hash in its name is cached',
    '/_expo/static/app-1a2b.js',
    asset,
    200,
    'public, max-age=31536000, immutable',
  ],
  ['a missing file is not the start page', '/_expo/static/old.js', asset, 404, undefined],
  ['a path cannot leave the folder', '/../secret.txt', asset, 404, undefined],
  ['an encoded path cannot leave it either', '/%2e%2e%2fsecret.txt', asset, 404, undefined],
  ['an invalid path is not found', '/%E0%A4%A', asset, 404, undefined],
])('%s', async (_, path, accept, status, caching) => {
  const reply = await ask(path, accept);
  reply.resume();
  expect([reply.statusCode, reply.headers['cache-control']]).toEqual([status, caching]);
});

const unpack = { br: brotliDecompressSync, gzip: gunzipSync, identity: (body: Buffer) => body };

test.each([
  ['a script', '/_expo/static/app-1a2b.js', 'gzip, deflate, br', 'br'],
  ['a script without a copy in that format', '/_expo/static/app-1a2b.js', 'gzip', 'identity'],
  ['the data', '/AppShop/AppData/GetData', 'gzip, deflate, br', 'br'],
  ['the data', '/AppShop/AppData/GetData', 'gzip', 'gzip'],
  ['the data', '/AppShop/AppData/GetData', 'identity', 'identity'],
  ['a picture', '/media/home.jpg', 'gzip, br', 'identity'],
] as const)(
  '%s (%s) for a browser that accepts "%s" is sent as %s',
  async (_, path, takes, sent) => {
    const reply = await ask(path, asset, takes);
    const pieces: Buffer[] = [];
    for await (const piece of reply) pieces.push(piece as Buffer);
    expect(reply.headers['content-encoding'] ?? 'identity').toBe(sent);
    const body = unpack[sent](Buffer.concat(pieces));
    if (path.endsWith('.js')) expect(String(body)).toBe('start();');
    if (path.endsWith('GetData')) expect(JSON.parse(String(body))).toHaveProperty('rides');
  },
);

// Without this, Safari plays no film.
test.each([
  ['bytes=0-1', 'bytes 0-1/8', 'st'],
  ['bytes=5-', 'bytes 5-7/8', '();'],
])('a browser can ask for a part of a file (%s)', async (range, sent, text) => {
  const reply = await ask('/_expo/static/app-1a2b.js', asset, 'br', range);
  expect([reply.statusCode, reply.headers['content-range']]).toEqual([206, sent]);
  expect(String((await reply.toArray())[0])).toBe(text);
});
