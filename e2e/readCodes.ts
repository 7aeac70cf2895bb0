import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

/** Reads the codes on the screen as a scanner does. */
export async function readCodes(page: Page, format: 'Code128' | 'QRCode') {
  const file = require.resolve('zxing-wasm/reader/zxing_reader.wasm');
  prepareZXingModule({ overrides: { wasmBinary: readFileSync(file).buffer as ArrayBuffer } });
  const codes = await readBarcodes(await page.screenshot(), { formats: [format] });
  return codes.map(({ text }) => text);
}
