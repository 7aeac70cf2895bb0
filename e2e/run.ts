/**
 * Runs the browser tests, several at a time in one browser.
 *
 *   npx tsx e2e/run.ts            all, against the app at port 8081 or VELORA_URL
 *   npx tsx e2e/run.ts start      only files with "start" in their names
 *   npx tsx e2e/run.ts --built    against the built app in .cache/built/web
 *
 * For each failed test, a screenshot is saved in .cache/e2e.
 */
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser } from 'playwright-core';

import { appTests, type AppTest } from './appTest';
import { startBrowser } from './browser';
import { openApp, questionsAnswered, type OpenedApp } from './openApp';
import { builtApp, runningApp } from './runningApp';

const TESTS_AT_ONCE = Math.min(4, availableParallelism());
const TEST_TIMEOUT_MS = 180_000;
/** More failures than this are not caused by a busy machine. */
const MAX_REPEATED = 5;
const pictures = join(__dirname, '..', '.cache', 'e2e');

const timeout = (milliseconds: number) =>
  new Promise<never>((_, reject) => {
    const error = new Error(`Not done after ${milliseconds / 1000} seconds`);
    setTimeout(() => reject(error), milliseconds).unref();
  });

async function picture({ page, errors }: OpenedApp, name: string) {
  const path = join(pictures, `${name.replace(/\W+/g, '-')}.png`);
  await page.screenshot({ path }).catch(() => undefined);
  return [`    on the screen: ${path}`, ...errors.map((error) => `    in the console: ${error}`)];
}

async function runTest(browser: Browser, address: string, { name, run }: AppTest) {
  const opened: OpenedApp[] = [];
  const open: Parameters<AppTest['run']>[0]['open'] = async (options = {}) => {
    const app = await openApp(browser, { address, stored: questionsAnswered, ...options });
    opened.push(app);
    return app;
  };
  const start = Date.now();
  try {
    await Promise.race([run({ open }), timeout(TEST_TIMEOUT_MS)]);
    console.log(`  ✓ ${name} (${Date.now() - start} ms)`);
    return true;
  } catch (error) {
    const about = await Promise.all(opened.map((app) => picture(app, name)));
    const reason = error instanceof Error ? (error.stack ?? error.message) : String(error);
    console.log([`  ✗ ${name}`, reason.replace(/^/gm, '    '), ...about.flat()].join('\n'));
    return false;
  } finally {
    await Promise.all(opened.map(({ context }) => context.close().catch(() => undefined)));
  }
}

async function main() {
  const wanted = process.argv.slice(2).filter((word) => !word.startsWith('--'));
  const files = readdirSync(__dirname)
    .filter((file) => file.endsWith('.test.ts'))
    .filter((file) => wanted.length === 0 || wanted.some((part) => file.includes(part)));
  for (const file of files) await import(pathToFileURL(join(__dirname, file)).href);

  rmSync(pictures, { recursive: true, force: true });
  mkdirSync(pictures, { recursive: true });
  const app = await (process.argv.includes('--built') ? builtApp() : runningApp());
  const browser = await startBrowser();
  const waiting = [...appTests];
  const failed: AppTest[] = [];
  const worker = async () => {
    for (let test = waiting.shift(); test; test = waiting.shift()) {
      if (!(await runTest(browser, app.address, test))) failed.push(test);
    }
  };
  await Promise.all(Array.from({ length: TESTS_AT_ONCE }, worker));

  // On a busy machine a test can run out of time. It has to pass when it runs alone.
  let failures = failed.length;
  for (const test of failures > MAX_REPEATED ? [] : failed) {
    if (!(await runTest(browser, app.address, test))) continue;
    console.log(`  ↻ ${test.name}: failed at first, passed alone`);
    failures -= 1;
  }
  await browser.close();
  app.stop();

  const passed = appTests.length - failures;
  console.log(`${passed} passed, ${failures} failed`);
  process.exit(failures === 0 && passed > 0 ? 0 : 1);
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
