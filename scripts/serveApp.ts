import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, sep } from 'node:path';

import { acceptedEncoding, type Encoding } from '../park-server/compression';
import { parkMiddleware } from '../park-server/parkMiddleware';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

type ServedFile = { plain: Buffer; headers: Record<string, string> } & {
  [Kind in Encoding]: Buffer | undefined;
};

/** The build writes compressed copies next to the files. */
const readCopy = (path: string) => (existsSync(path) ? readFileSync(path) : undefined);
const isCopy = (name: string) => /\.(br|gz)$/.test(name);

function readFile(path: string, address: string): ServedFile {
  const plain = readFileSync(path);
  const kind = extname(path);
  // The bundler writes a hash into these names, so their content never changes.
  const isNamedByContent = /^\/(_expo\/static|assets)\//.test(address);
  return {
    plain,
    br: readCopy(`${path}.br`),
    gzip: readCopy(`${path}.gz`),
    headers: {
      'content-type': types[kind] ?? 'application/octet-stream',
      'cache-control': isNamedByContent ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: `"${createHash('sha256').update(plain).digest('hex').slice(0, 20)}"`,
      vary: 'accept-encoding',
      'x-content-type-options': 'nosniff',
    },
  };
}

/** Reads all files at the start. Other files are never served, so a path cannot leave the folder. */
function readFolder(folder: string) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return new Map(
    names
      .filter((name) => !isCopy(name) && statSync(join(folder, name)).isFile())
      .map((name) => {
        const address = `/${name.split(sep).join('/')}`;
        return [address, readFile(join(folder, name), address)];
      }),
  );
}

function pathOf(request: IncomingMessage) {
  try {
    return decodeURIComponent(new URL(request.url ?? '/', 'http://app').pathname);
  } catch {
    return undefined;
  }
}

function send(file: ServedFile, request: IncomingMessage, response: ServerResponse) {
  if (request.headers['if-none-match'] === file.headers['etag']) {
    response.writeHead(304, file.headers).end();
    return;
  }
  // Safari plays a film only if it can ask for a part of the file.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (from !== undefined && Number(from) < file.plain.length) {
    const part = file.plain.subarray(Number(from), to ? Number(to) + 1 : undefined);
    const range = `bytes ${from}-${Number(from) + part.length - 1}/${file.plain.length}`;
    response.writeHead(206, {
      ...file.headers,
      'content-length': part.length,
      'content-range': range,
    });
    response.end(part);
    return;
  }
  const encoding = acceptedEncoding(request);
  const compressed = encoding && file[encoding];
  const body = compressed ?? file.plain;
  response.writeHead(200, {
    ...file.headers,
    'content-length': body.length,
    ...(compressed && { 'content-encoding': encoding }),
  });
  response.end(request.method === 'HEAD' ? undefined : body);
}

/** Serves the built app and a park server. Port 0 means any free port. */
export async function serveApp(port: number, folder = join(__dirname, '../.cache/built/web')) {
  const files = readFolder(folder);
  const start = files.get('/index.html');
  if (!start) throw new Error(`There is no built app in ${folder}`);
  const park = parkMiddleware();

  const server = createServer((request, response) => {
    park(request, response, () => {
      const path = pathOf(request);
      const file = path === undefined ? undefined : files.get(path);
      // Every other page is a screen of the app, which reads the URL itself.
      const isPage = String(request.headers.accept ?? '').includes('text/html');
      if (request.method !== 'GET' && request.method !== 'HEAD') response.writeHead(405).end();
      else if (file) send(file, request, response);
      else if (path === '/' || (path !== undefined && isPage)) send(start, request, response);
      else response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  const { port: taken } = server.address() as AddressInfo;
  return { address: `http://localhost:${taken}`, close: () => void server.close() };
}
