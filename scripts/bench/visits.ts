// npx tsx scripts/bench/visits.ts: the files that a slow phone loads on its first and second visit.
import { join } from 'node:path';
import type { Browser, BrowserContext, CDPSession } from 'playwright-core';

import { startBrowser } from '../../e2e/browser';
import { questionsAnswered, writeEntries } from '../../e2e/openApp';
import { serveApp } from '../serveApp';

/** An average phone on a slow network. */
const CPU_SLOWDOWN = 4;
const network = {
  offline: false,
  latency: 150,
  downloadThroughput: (1.6 * 1024 * 1024) / 8,
  uploadThroughput: (0.75 * 1024 * 1024) / 8,
};
const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, locale: 'da-DK' };

/** JavaScript that is true when the home tab shows the programme and the tabs can be tapped. */
export const tabsAreUsable = `(() => {
  const tab = document.querySelector('[role="tab"]');
  if (!tab || !document.body.textContent.includes('DAGENS PROGRAM')) return false;
  const { left, top, width, height } = tab.getBoundingClientRect();
  return tab.contains(document.elementFromPoint(left + width / 2, top + height / 2));
})()`;

/** `from` and `to` are milliseconds since the page was requested. */
type FetchedFile = { path: string; from: number; to?: number; kilobytes: number };

type Visit = {
  /** Time until the page is ready. */
  seconds: number;
  /** The files loaded until then, in the order of the requests. */
  files: FetchedFile[];
};

async function recordFiles(devTools: CDPSession) {
  const files = new Map<string, FetchedFile>();
  let begin = 0;
  const since = (timestamp: number) => (timestamp - begin) * 1000;
  devTools.on('Network.requestWillBeSent', ({ requestId, request, timestamp }) => {
    begin ||= timestamp;
    const { pathname } = new URL(request.url);
    files.set(requestId, { path: pathname, from: since(timestamp), kilobytes: 0 });
  });
  devTools.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    const file = files.get(requestId);
    if (file) file.kilobytes += encodedDataLength / 1000;
  });
  devTools.on('Network.loadingFinished', ({ requestId, timestamp }) => {
    const file = files.get(requestId);
    if (file) file.to = since(timestamp);
  });
  await devTools.send('Network.enable');
  return files;
}

/**
 * The time from the request of the page until `isReady` is true. Asks the browser directly, because
 * the browser library would first compile thousands of lines of its own in the page.
 */
async function secondsUntil(devTools: CDPSession, isReady: string) {
  const { result, exceptionDetails } = await devTools.send('Runtime.evaluate', {
    expression: `new Promise((resolve, reject) => {
      const check = () => {
        if (${isReady}) resolve(performance.now() / 1000);
        else if (performance.now() > 120_000) reject(new Error('The page was not ready in time'));
        else setTimeout(check, 30);
      };
      check();
    })`,
    awaitPromise: true,
    returnByValue: true,
  });
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
  return Number(result.value);
}

async function visit(context: BrowserContext, address: string, isReady: string): Promise<Visit> {
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  const files = await recordFiles(devTools);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await devTools.send('Network.emulateNetworkConditions', network);
  await page.goto(address, { waitUntil: 'commit' });
  const seconds = await secondsUntil(devTools, isReady);
  const result = {
    seconds,
    files: [...files.values()].map((file) => ({ ...file })),
  };
  // Waits until the remaining files are loaded and cached for the next visit.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.waitForTimeout(5000);
  await page.close();
  return result;
}

/** Measures the first visit with an empty browser cache, and the second visit. */
export async function measureVisits(browser: Browser, web: string, isReady: string) {
  const { address, close } = await serveApp(0, web);
  const context = await browser.newContext(phone);
  try {
    const page = await context.newPage();
    await writeEntries(page, address, questionsAnswered);
    await page.close();
    const first = await visit(context, address, isReady);
    return { first, second: await visit(context, address, isReady) };
  } finally {
    await context.close();
    close();
  }
}

async function print() {
  const browser = await startBrowser();
  const visits = await measureVisits(
    browser,
    join(__dirname, '../../.cache/built/web'),
    tabsAreUsable,
  );
  for (const [name, { seconds, files }] of Object.entries(visits)) {
    console.log(`\n${name} visit: ${seconds.toFixed(1)} s\n    from      to      kB`);
    for (const { path, from, to, kilobytes } of files) {
      const cells = [from.toFixed(0), to?.toFixed(0) ?? '…', kilobytes.toFixed(1)];
      console.log(`${cells.map((cell) => cell.padStart(8)).join('')}  ${path}`);
    }
  }
  await browser.close();
}

if (require.main === module) void print();
