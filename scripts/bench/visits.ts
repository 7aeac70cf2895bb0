import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';

import { questionsAnswered, writeEntries } from '../../e2e/openApp';
import { serveApp } from '../serveApp';

/** A middling phone on a bad day in the park. */
const SLOWER = 4;
const network = {
  offline: false,
  latency: 150,
  downloadThroughput: (1.6 * 1024 * 1024) / 8,
  uploadThroughput: (0.75 * 1024 * 1024) / 8,
};

const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, locale: 'da-DK' };

/** True in the page once a finger on one of the tabs would reach it. */
export const tabIsUsable = `(() => {
  const tab = document.querySelector('[role="tab"]');
  if (!tab) return false;
  const { left, top, width, height } = tab.getBoundingClientRect();
  return tab.contains(document.elementFromPoint(left + width / 2, top + height / 2));
})()`;

type Visit = {
  /** Seconds until the page is ready. */
  seconds: number;
  /** What the network has carried until then. */
  kilobytes: number;
  /** In the order in which they were asked for, with the times in ms when each began and ended. */
  requests: { url: string; from: number; to: number; kilobytes: number }[];
};

async function recordRequests(devTools: CDPSession) {
  const requests = new Map<string, Visit['requests'][number]>();
  let begin: number | undefined;
  await devTools.send('Network.enable');
  devTools.on('Network.requestWillBeSent', ({ requestId, request, timestamp }) => {
    begin ??= timestamp;
    const from = (timestamp - begin) * 1000;
    requests.set(requestId, { url: request.url, from, to: Infinity, kilobytes: 0 });
  });
  devTools.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    const request = requests.get(requestId);
    if (request) request.kilobytes += encodedDataLength / 1000;
  });
  devTools.on('Network.loadingFinished', ({ requestId, timestamp }) => {
    const request = requests.get(requestId);
    if (request && begin) request.to = (timestamp - begin) * 1000;
  });
  return requests;
}

async function visit(context: BrowserContext, address: string, isReady: string): Promise<Visit> {
  const page: Page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  const recorded = await recordRequests(devTools);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await devTools.send('Network.emulateNetworkConditions', network);
  await page.goto(address, { waitUntil: 'commit' });
  const ready = await page.waitForFunction(`${isReady} && performance.now()`, undefined, {
    polling: 30,
    timeout: 60_000,
  });
  const time = (await ready.jsonValue()) as number;
  const requests = [...recorded.values()];
  const kilobytes = requests.reduce((sum, request) => sum + request.kilobytes, 0);
  // What is kept for the next visit arrives a little later.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.waitForTimeout(2000);
  await page.close();
  return { seconds: time / 1000, kilobytes, requests };
}

/** A visitor's first visit with an empty browser, and the next one. */
export async function measureVisits(browser: Browser, folder: string, isReady: string) {
  const { address, close } = await serveApp(0, folder);
  const context = await browser.newContext(phone);
  try {
    const page = await context.newPage();
    await writeEntries(page, address, questionsAnswered);
    await page.close();
    return {
      first: await visit(context, address, isReady),
      second: await visit(context, address, isReady),
    };
  } finally {
    await context.close();
    close();
  }
}
