// npm run bench: builds the app if necessary, then prints the measurements.
import { spawnSync } from 'node:child_process';

import { buildBlankApp } from './bench/blankApp.mjs';
import { build, isBuilt } from './build.mjs';
import './ignoreSettings.cjs';
import { installMissing, root } from './install.mjs';

installMissing();
console.log('Building the app and a blank one …');
for (const platform of ['web', 'android']) if (!isBuilt(platform)) await build(platform);
await buildBlankApp();
console.log('Measuring …\n');
const { status } = spawnSync(
  process.execPath,
  ['node_modules/tsx/dist/cli.mjs', 'scripts/bench/bench.ts'],
  { cwd: root, stdio: 'inherit' },
);
process.exit(status ?? 1);
