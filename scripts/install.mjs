import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const packagesOf = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** Compares the lock file with npm's list of the installed packages. */
function isInstalled() {
  if (!existsSync(join(root, 'node_modules', '.package-lock.json'))) return false;
  const installed = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    // Optional packages may be for other systems.
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

/** Runs npm if packages are missing or have another version than in the lock file. */
export function installMissing() {
  if (isInstalled()) {
    // The last installation may have failed when npm was done.
    const patch = spawnSync(process.execPath, ['scripts/patchPackages.mjs'], {
      cwd: root,
      stdio: 'inherit',
    });
    if (patch.status !== 0) process.exit(1);
    return;
  }
  console.log('Installing packages …');
  // `npm ci` first deletes all packages, which would break programs that are running.
  const command = existsSync(join(root, 'node_modules')) ? 'npm install --no-save' : 'npm ci';
  // Windows finds npm only with a shell.
  const { status } = spawnSync(`${command} --no-progress`, {
    cwd: root,
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) {
    console.error(`${command} failed: see its messages above.`);
    process.exit(1);
  }
}
