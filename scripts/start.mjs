// npm start: runs the app for browsers and the park server at one address.
import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';

import './ignoreSettings.cjs';
import { installMissing, root } from './install.mjs';
import { choosePort } from './ports.mjs';

installMissing();
const port = await choosePort(8081);
console.log(
  'Building the app: about a minute the first time, later 15 seconds. Then its address follows, after "Velora:".\n',
);

const expo = spawn(
  process.execPath,
  ['node_modules/expo/bin/cli', 'start', '--port', String(port), ...process.argv.slice(2)],
  {
    cwd: root,
    stdio: 'inherit',
    // Expo's online services are not needed. The app is built as a whole: otherwise each screen would
    // be built when somebody first opens it, which takes seconds.
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_METRO_LAZY: '1', ...process.env },
  },
);
expo.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill(signal));

const answers = async () => {
  const reply = await fetch(`http://localhost:${port}/status`).catch(() => undefined);
  return reply?.ok ?? false;
};
while (!(await answers())) await new Promise((resolve) => setTimeout(resolve, 300));

/** Builds the app before its address is printed, so that it opens at once. */
async function buildFirst() {
  const address = `http://localhost:${port}`;
  const page = await (await fetch(address)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1].replaceAll('&amp;', '&');
  if (script) await (await fetch(new URL(script, address))).text();
}
// If it fails, the browser shows why.
await buildFirst().catch(() => {});

const here = Object.values(networkInterfaces())
  .flat()
  .find((address) => address.family === 'IPv4' && !address.internal)?.address;
console.log(`\nVelora: http://localhost:${port}   (the app and the park server)`);
if (here) console.log(`On a phone in the same network: http://${here}:${port}`);
console.log(
  `Test accounts, mails and how to make something fail: http://localhost:${port}/park/\n`,
);
