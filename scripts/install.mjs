import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const packagesOf = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** Whether node_modules holds what the lock file names; npm keeps a list of its own beside it. */
function isInstalled() {
  if (!existsSync(join(root, 'node_modules', '.package-lock.json'))) return false;
  const there = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    // Optional packages are for other machines.
    ([path, { version, optional }]) => !path || optional || there[path]?.version === version,
  );
}

/** Installs the packages when some are missing or of another version than in the lock file. */
export function installMissing() {
  if (isInstalled()) return;
  console.log('Installing packages …');
  // `npm ci` begins by deleting all packages: only where there are none, as others may be running.
  const how = existsSync(join(root, 'node_modules')) ? ['install', '--no-save'] : ['ci'];
  const { status } = spawnSync('npm', [...how, '--no-audit', '--no-fund', '--no-progress'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error(`npm ${how.join(' ')} failed: see its messages above.`);
    process.exit(1);
  }
}
