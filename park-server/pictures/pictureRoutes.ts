/*
 * Answers requests under `/media/`: barcode addresses go to `answerBarcode`, accepted file names
 * are read from the media folder, and the rest get 404.
 */
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';

import type { ParkAnswer } from '../parkTypes';
import type { Route } from '../routes';

import { answerBarcode } from './barcode';

const folder = join(__dirname, '..', 'media');

const contentTypes: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.pdf': 'application/pdf',
};

async function readMedia(file: string): Promise<ParkAnswer> {
  try {
    const body = await readFile(join(folder, file));
    const type = contentTypes[extname(file)] ?? '';
    const headers = { 'cache-control': 'public, max-age=86400', 'content-type': type };
    return { status: 200, headers, body };
  } catch {
    // Every failed read ends here, so a file that exists but can't be opened is also answered with
    // 404.
    return { status: 404, headers: {}, body: '' };
  }
}

/** `/media/x.jpg` is the file `media/x.jpg`; `/media/barcodes/123.png` is the code for 123. */
export const pictureRoutes: Record<string, Route> = {
  'GET /media/': ({ path, park }) => {
    const [, code] = /^\/media\/barcodes\/([\w-]+)\.png$/.exec(path) ?? [];
    if (code) return answerBarcode(code, park);
    // The whole path must match: `icons/` is the one subfolder allowed, and a name has no dot
    // before its extension, so `..` is refused.
    const [, file] = /^\/media\/((?:icons\/)?[\w-]+\.(?:jpg|png|pdf))$/.exec(path) ?? [];
    return file ? readMedia(file) : { status: 404, headers: {}, body: '' };
  },
};
