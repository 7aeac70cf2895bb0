/**
 * Draws the app's pictures: all of them, or only those whose file name contains one of the
 * arguments.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import sharp from 'sharp';

import type { Picture } from './picture';
import { pictures } from './pictures';

const project = `${__dirname}/..`;

const draw = async (file: string, { width, height, scale, drawing, quality }: Picture) => {
  const [pixelsWide, pixelsHigh] = [Math.round(width * scale), Math.round(height * scale)];
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${pixelsWide}" height="${pixelsHigh}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${drawing()}</svg>`;
  const path = `${project}/${file}`;
  mkdirSync(dirname(path), { recursive: true });
  if (file.endsWith('.svg')) return writeFileSync(path, `${svg}\n`);
  if (file.endsWith('.webp')) {
    await sharp(Buffer.from(svg)).flatten().webp({ quality: 80, effort: 6 }).toFile(path);
    return;
  }
  const image = sharp(Buffer.from(svg), { unlimited: true });
  const packed =
    quality === 'full'
      ? image.png({ compressionLevel: 9 })
      : file.endsWith('.jpg')
        ? image.flatten().jpeg({ quality, mozjpeg: true })
        : image.png({ palette: true, quality, effort: 10, dither: 0.5 });
  await packed.toFile(path);
};

const drawAll = async (words: string[]) => {
  for (const [file, picture] of Object.entries(pictures)) {
    if (words.length === 0 || words.some((word) => file.includes(word))) await draw(file, picture);
  }
};

sharp.concurrency(2);
void drawAll(process.argv.slice(2));
