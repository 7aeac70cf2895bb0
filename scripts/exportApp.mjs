import { spawn } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { root } from './install.mjs';

/** Bundles the app in `folder` for one platform. Resolves, or rejects, with the output of the bundler. */
export function exportApp({ folder = root, platform, output, cacheName = platform }) {
  // Each platform has its own cache, because bundlers that run at the same time disturb each other.
  const cache = join(root, '.cache', `metro-${cacheName}`);
  mkdirSync(cache, { recursive: true });
  rmSync(output, { recursive: true, force: true });
  const words = ['export', '--platform', platform, '--output-dir', output];
  // As in the builds for the stores. Without it the bytecode contains names and lines of the source.
  if (platform !== 'web') words.push('--source-maps');

  return new Promise((resolve, reject) => {
    let printed = '';
    const expo = spawn(process.execPath, [join(root, 'node_modules/expo/bin/cli'), ...words], {
      cwd: folder,
      env: {
        ...process.env,
        CI: '1',
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        TMPDIR: cache,
        // The same for Windows
        TEMP: cache,
      },
    });
    for (const stream of [expo.stdout, expo.stderr]) stream.on('data', (text) => (printed += text));
    expo.on('close', (code) => (code === 0 ? resolve(printed) : reject(new Error(printed.trim()))));
  });
}
