import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';

import { openApp, questionsAnswered } from '../../e2e/openApp';
import { serveApp } from '../serveApp';

const phone = { viewport: { width: 390, height: 844 }, locale: 'da-DK' };

/** A middling phone on a bad day in the park. */
async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await devTools.send('Network.enable');
  await devTools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: (1.6 * 1024 * 1024) / 8,
    uploadThroughput: (0.75 * 1024 * 1024) / 8,
  });
}

const firstPaint = `new Promise((resolve) => {
  const read = () => {
    const paint = performance.getEntriesByName('first-contentful-paint')[0];
    if (paint) resolve(paint.startTime);
    else setTimeout(read, 20);
  };
  read();
})`;

async function measurePaint(browser: Browser, address: string, slow: boolean) {
  const times: number[] = [];
  for (let round = 0; round < 3; round++) {
    const context = await browser.newContext(phone);
    const page = await context.newPage();
    if (slow) await slowDown(page);
    await page.goto(address, { waitUntil: 'commit' });
    times.push(await page.evaluate<number>(firstPaint));
    await context.close();
  }
  return times.sort((a, b) => a - b)[1] ?? 0;
}

/** Every script that the page waits for before it can show anything. */
function firstScriptKilobytes(folder: string) {
  const html = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path ?? '');
  const bytes = scripts.map((path) => gzipSync(readFileSync(join(folder, path))).length);
  return bytes.reduce((sum, size) => sum + size, 0) / 1000;
}

function bytecodeMegabytes(folder: string) {
  const code = join(folder, '_expo/static/js/android');
  return readdirSync(code).reduce((sum, name) => sum + statSync(join(code, name)).size, 0) / 1e6;
}

type StartFigures = { script: number; fast: number; slow: number; bytecode: number };

/** The figures of one built app: its browser version and its Android version. */
export async function measureStart(
  browser: Browser,
  web: string,
  android: string,
): Promise<StartFigures> {
  const { address, close } = await serveApp(0, web);
  try {
    return {
      script: firstScriptKilobytes(web),
      fast: await measurePaint(browser, address, false),
      slow: await measurePaint(browser, address, true),
      bytecode: bytecodeMegabytes(android),
    };
  } finally {
    close();
  }
}

/** Milliseconds from the page's start until a tab can be used, on a phone that holds the data. */
export async function measureUsable(browser: Browser, web: string) {
  const { address, close } = await serveApp(0, web);
  const { page, context } = await openApp(browser, { address, stored: questionsAnswered });
  const tabIsUsable = () =>
    page.waitForFunction(`(() => {
      const tab = document.querySelector('[role="tab"], [role="button"][aria-selected]');
      if (!tab) return false;
      const { left, top, width, height } = tab.getBoundingClientRect();
      return tab.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    })()`);
  try {
    await tabIsUsable();
    await page.reload({ waitUntil: 'commit' });
    await tabIsUsable();
    return await page.evaluate<number>('performance.now()');
  } finally {
    await context.close();
    close();
  }
}
