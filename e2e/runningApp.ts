import { spawn } from 'node:child_process';

import { serveApp } from '../scripts/serveApp';

const USUAL_ADDRESS = 'http://localhost:8081';

const answers = (address: string) =>
  fetch(address).then(
    (reply) => reply.ok,
    () => false,
  );

/** The built app, served for whoever asked. */
export async function builtApp() {
  const { address, close } = await serveApp(0);
  return { address, stop: close };
}

/** The app that runs already, or one that is started for the caller and ends with `stop`. */
export async function runningApp(wanted = process.env['VELORA_URL']) {
  const address = wanted ?? USUAL_ADDRESS;
  if (await answers(address)) return { address, stop: () => {} };
  if (wanted) throw new Error(`Nothing answers at ${wanted}`);

  console.log('No app runs; starting one for this look …');
  const started = spawn(process.execPath, ['scripts/start.mjs'], {
    env: { ...process.env, CI: '1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const own = await new Promise<string>((resolve, reject) => {
    let printed = '';
    started.stdout.on('data', (text) => {
      printed += String(text);
      const found = /Velora: (http:\S+)/.exec(printed)?.[1];
      if (found) resolve(found);
    });
    started.on('exit', () => reject(new Error(`The app did not start:\n${printed}`)));
  });
  return { address: own, stop: () => void started.kill('SIGTERM') };
}
