export type BitmapKind = 'jpg' | 'png';

/** Draws a picture as a bitmap, which every phone shows; `sharp` is one of the project's packages. */
export async function toBitmap(svg: string, kind: BitmapKind): Promise<Uint8Array> {
  const { default: sharp } = await import('sharp');
  const picture = sharp(Buffer.from(svg));
  return kind === 'png' ? picture.png().toBuffer() : picture.jpeg({ quality: 82 }).toBuffer();
}
