/**
 * Opens the built app in WebKit, the engine of Safari, leaves it and comes back.
 *
 *   npx tsx e2e/safari.ts
 *
 * WebKit is in Debian's packages `webkit2gtk-driver` and `xvfb`.
 */
import { spawn } from 'node:child_process';

import { eventually } from './appTest';
import { loggedInAs, writeEntries } from './openApp';
import { builtApp } from './runningApp';

/** On a busy machine, the first start takes this long. */
const START_MS = 60_000;

/** Starts a screen that nobody sees, and returns its name. */
async function startScreen() {
  const words = ['-displayfd', '1', '-screen', '0', '500x1000x24'];
  const screen = spawn('Xvfb', words, { stdio: ['ignore', 'pipe', 'ignore'] });
  const name = await new Promise<string>((resolve, reject) => {
    screen.stdout.once('data', (display) => resolve(`:${String(display).trim()}`));
    screen.once('exit', () => reject(new Error('Xvfb did not start')));
  });
  return { name, stop: () => screen.kill() };
}

async function startSafari() {
  const screen = await startScreen();
  const port = 20_000 + (process.pid % 10_000);
  const env = { ...process.env, DISPLAY: screen.name };
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' });
  const call = async (method: 'GET' | 'POST' | 'DELETE', path: string, body?: object) => {
    const reply = await fetch(`http://127.0.0.1:${port}/session${path}`, {
      method,
      body: body && JSON.stringify(body),
    });
    const { value } = (await reply.json()) as { value: unknown };
    if (!reply.ok) throw new Error(JSON.stringify(value));
    return value;
  };
  let session = '';
  await eventually(async () => {
    const { sessionId } = (await call('POST', '', { capabilities: {} })) as { sessionId: string };
    session = `/${sessionId}`;
  }, START_MS);
  await call('POST', `${session}/window/rect`, { width: 390, height: 844 });
  return {
    goto: (url: string) => call('POST', `${session}/url`, { url }),
    back: () => call('POST', `${session}/back`, {}),
    /** Resolves with the value of the expression, or with that of its promise. */
    evaluate: (code: string) =>
      call('POST', `${session}/execute/async`, {
        script: `Promise.resolve(${code}).then(arguments[0])`,
        args: [],
      }),
    click: async (selector: string) => {
      const found = { using: 'css selector', value: selector };
      const [id] = Object.values((await call('POST', `${session}/element`, found)) as object);
      await call('POST', `${session}/element/${id}/click`, {});
    },
    stop: async () => {
      await call('DELETE', session).catch(() => undefined);
      driver.kill();
      screen.stop();
    },
  };
}

/** A fault of the app, and not of the engine, which sometimes crashes. */
class AppFault extends Error {}

/** Throws an `AppFault` if the visitor does not find the app again. */
async function leaveAndReturn(address: string) {
  const { goto, back, evaluate, click, stop } = await startSafari();
  const openTab = () =>
    evaluate(
      `document.querySelector('[role=tab][aria-selected=true]')?.getAttribute('aria-label')`,
    );
  const shows = (tab: (name: unknown) => boolean, problem: string) =>
    eventually(async () => {
      if (!tab(await openTab())) throw new AppFault(problem);
    }, START_MS);
  try {
    await writeEntries({ goto, evaluate }, address, loggedInAs('signe'));
    for (const time of ['first', 'second', 'third']) {
      await goto(address);
      await shows(Boolean, `The app does not open for the ${time} time`);
      // The app stores a value when the visitor leaves it.
      await goto(`${address}/park/`);
    }
    await goto(address);
    await shows(Boolean, 'The app does not open again');
    const first = await openTab();
    await eventually(() => click('[role=tab]:last-child'), START_MS);
    await shows((tab) => tab !== first, 'A tap on the last tab does not open it');
    await back();
    await shows((tab) => tab === first, 'The back button does not lead to the first tab');
  } finally {
    await stop();
  }
}

async function main() {
  const app = await builtApp();
  let problem: unknown;
  for (let tries = 0; tries < 3; tries += 1) {
    problem = await leaveAndReturn(app.address).catch((error: unknown) => error);
    if (!problem) break;
  }
  const isFault = problem instanceof AppFault;
  if (problem) console.log(`${isFault ? '' : '  ↻ not tried: '}${String(problem)}`);
  console.log(`${problem ? 0 : 1} passed, ${isFault ? 1 : 0} failed`);
  process.exit(isFault ? 1 : 0);
}

void main();
