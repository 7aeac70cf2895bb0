import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

/** Gives the page a camera that shows a QR code. Another call replaces the code. */
export async function holdBeforeCamera(page: Page, text: string) {
  const file = require.resolve('zxing-wasm/writer/zxing_writer.wasm');
  prepareZXingModule({ overrides: { wasmBinary: readFileSync(file).buffer as ArrayBuffer } });
  const { svg } = await writeBarcode(text, { format: 'QRCode', scale: 8 });
  const picture = `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
  await page.evaluate(`(async () => {
    const code = new Image();
    code.src = ${JSON.stringify(picture)};
    await code.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
    const view = canvas.getContext('2d');
    clearInterval(globalThis.cameraOfTest);
    globalThis.cameraOfTest = setInterval(() => {
      view.fillStyle = 'white';
      view.fillRect(0, 0, 640, 480);
      view.drawImage(code, 170, 90, 300, 300);
    }, 50);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(20);
    navigator.mediaDevices.enumerateDevices = async () => [{ kind: 'videoinput' }];
    navigator.permissions.query = async () => ({ state: 'granted' });
  })()`);
}
