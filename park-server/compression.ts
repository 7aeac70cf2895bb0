import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

export type Encoding = 'br' | 'gzip';

/** The best compression that the browser or phone accepts. */
export function acceptedEncoding({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = String(headers['accept-encoding'] ?? '');
  return (['br', 'gzip'] as const).find((encoding) => RegExp(`\\b${encoding}\\b`).test(accepted));
}

/** Level 5 of 11: nearly as small as the highest, and fast enough to compress each reply. */
const brotliOptions = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };

const compressors: Record<Encoding, (text: string) => Promise<Buffer>> = {
  br: (text) => promisify(brotliCompress)(text, brotliOptions),
  gzip: promisify<string, Buffer>(gzip),
};

/** Bytes in one network packet. Compressing a shorter text would not make it faster. */
const PACKET_BYTES = 1400;

/** Compresses texts. Pictures (bytes) are already compressed. */
export async function compressBody(body: string | Uint8Array, request: IncomingMessage) {
  const encoding = acceptedEncoding(request);
  if (typeof body !== 'string' || body.length < PACKET_BYTES || !encoding)
    return { body, headers: {} };
  return {
    body: await compressors[encoding](body),
    headers: { 'content-encoding': encoding, vary: 'accept-encoding' },
  };
}
