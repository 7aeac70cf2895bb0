import { spawn } from 'node:child_process';
import { resolve } from 'node:path';

import { serveApp } from '../scripts/serveApp';

const DEFAULT_ADDRESS = 'http://localhost:8081';

const answers = (address: string) =>
  fetch(address).then(
    (reply) => reply.ok,
    () => false,
  );

/** Whether the app there belongs to another clone of the project: the bundler names its folder. */
async function isOfOtherClone(address: string) {
  const { headers } = await fetch(`${address}/status`);
  const folder = headers.get('X-React-Native-Project-Root');
  return folder !== null && resolve(decodeURI(folder)) !== resolve(__dirname, '..');
}

/** Serves the built app. */
export async function builtApp() {
  const { address, close } = await serveApp(0);
  return { address, stop: close };
}

/** Uses an app that is already running, or starts one that ends with `stop`. */
export async function runningApp(wanted = process.env['VELORA_URL']) {
  const address = wanted ?? DEFAULT_ADDRESS;
  if ((await answers(address)) && (wanted || !(await isOfOtherClone(address)))) {
    return { address, stop: () => {} };
  }
  if (wanted) throw new Error(`Nothing answers at ${wanted}`);

  console.log('No app runs; starting one …');
  const started = spawn(process.execPath, ['scripts/start.mjs'], {
    env: { ...process.env, CI: '1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const own = await new Promise<string>((tell, reject) => {
    let printed = '';
    started.stdout.on('data', (text) => {
      printed += String(text);
      const found = /Velora: (http:\S+)/.exec(printed)?.[1];
      if (found) tell(found);
    });
    started.on('exit', () => reject(new Error(`The app did not start:\n${printed}`)));
  });
  return { address: own, stop: () => void started.kill('SIGTERM') };
}
