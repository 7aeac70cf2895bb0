/** Draws a code as a bitmap, which every phone shows; `sharp` is one of the project's packages. */
export async function toBitmap(svg: string): Promise<Uint8Array> {
  const { default: sharp } = await import('sharp');
  return sharp(Buffer.from(svg)).png().toBuffer();
}
