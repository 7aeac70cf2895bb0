import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

export type Encoding = 'br' | 'gzip';

/** The best compression that the browser or phone understands. */
export function acceptedEncoding({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = String(headers['accept-encoding'] ?? '');
  return (['br', 'gzip'] as const).find((encoding) => RegExp(`\\b${encoding}\\b`).test(accepted));
}

/** Level 5 of 11: nearly as small as the highest, and quick enough for a reply that is made now. */
const brotliOptions = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };

const compressors: Record<Encoding, (text: string) => Promise<Buffer>> = {
  br: (text) => promisify(brotliCompress)(text, brotliOptions),
  gzip: promisify<string, Buffer>(gzip),
};

/** One packet on the network holds this many bytes: a shorter text would not arrive sooner. */
const PACKET = 1400;

/** Compresses a text; pictures come as bytes and are compressed already. */
export async function compressBody(body: string | Uint8Array, request: IncomingMessage) {
  const encoding = acceptedEncoding(request);
  if (typeof body !== 'string' || body.length < PACKET || !encoding) return { body, headers: {} };
  return {
    body: await compressors[encoding](body),
    headers: { 'content-encoding': encoding, vary: 'accept-encoding' },
  };
}
