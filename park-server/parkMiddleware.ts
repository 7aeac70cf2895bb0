import type { IncomingMessage, ServerResponse } from 'node:http';

import { compressBody } from './compression';
import { createPark, type ParkOptions, type RunningPark } from './createPark';
import { toBitmap } from './pictures/toBitmap';

type Next = (error?: unknown) => void;

const parkPaths = /^\/(appshop|webshop|mitvelora|layouts|media|pages|links|tables|park)\//i;

const BODY_LIMIT = 10_000_000;

export const isParkPath = (url = '') => parkPaths.test(url);

async function readBody(request: IncomingMessage) {
  const pieces: Buffer[] = [];
  let size = 0;
  for await (const piece of request as AsyncIterable<Buffer>) {
    size += piece.length;
    if (size > BODY_LIMIT) throw new Error('The body is too large');
    pieces.push(piece);
  }
  return Buffer.concat(pieces).toString('utf8');
}

const one = (value: string | string[] | undefined) => (Array.isArray(value) ? value[0] : value);

/** Lets a park answer over HTTP. */
async function answerOverHttp(
  park: Pick<RunningPark, 'handle'>,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const answer = await park.handle({
    method: request.method ?? 'GET',
    url: request.url ?? '/',
    headers: Object.fromEntries(
      Object.entries(request.headers).map(([name, value]) => [name, one(value)]),
    ),
    body: await readBody(request),
  });
  if (answer.dropped) {
    request.socket.destroy();
    return;
  }
  const { body, headers } = await compressBody(answer.body, request);
  // The development server sets it for all answers, and the browser would not keep the barcodes.
  response.removeHeader('pragma');
  response.writeHead(answer.status, { ...answer.headers, ...headers });
  response.end(body);
}

/** Adds a park to another server. Other requests are passed to `next`. */
export function parkMiddleware(options: ParkOptions = {}) {
  const park = createPark({ toBitmap, ...options });
  return (request: IncomingMessage, response: ServerResponse, next: Next) => {
    if (!isParkPath(request.url)) return next();
    answerOverHttp(park, request, response).catch(next);
  };
}
