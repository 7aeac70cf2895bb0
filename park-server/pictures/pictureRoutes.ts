import type { ParkCall } from '../createPark';
import type { ParkAnswer } from '../parkTypes';
import type { Route } from '../routes';

import { drawBarcode } from './barcode';
import { drawIcon } from './icons';
import { pictures } from './pictures';
import type { BitmapKind } from './toBitmap';

/** Drawn once for all parks of the process: a picture never changes. */
const drawn = new Map<string, Promise<ParkAnswer>>();

async function paint(svg: string, kind: BitmapKind, { toBitmap }: ParkCall['park']) {
  const headers = { 'cache-control': 'public, max-age=86400' };
  if (!toBitmap) {
    return { status: 200, headers: { ...headers, 'content-type': 'image/svg+xml' }, body: svg };
  }
  const type = kind === 'png' ? 'image/png' : 'image/jpeg';
  return {
    status: 200,
    headers: { ...headers, 'content-type': type },
    body: await toBitmap(svg, kind),
  };
}

const folders: Partial<Record<string, (name: string) => string | undefined>> = {
  'icons/': drawIcon,
  'barcodes/': drawBarcode,
};

/**
 * `/media/carousel.jpg` is a picture of the park, `/media/icons/map.png` one of its signs, and
 * `/media/barcodes/123.png` the code for the number 123.
 */
export const pictureRoutes: Record<string, Route> = {
  'GET /media/': ({ path, park }) => {
    const [, folder, name = '', kind] = /^\/media\/(\w+\/)?([\w-]+)\.(jpg|png)$/i.exec(path) ?? [];
    const svg = folder ? folders[folder]?.(name) : pictures[name]?.();
    if (!svg) return { status: 404, headers: {}, body: '' };
    const key = `${path} ${Boolean(park.toBitmap)}`;
    const picture = drawn.get(key) ?? paint(svg, kind === 'png' ? 'png' : 'jpg', park);
    drawn.set(key, picture);
    return picture;
  },
};
