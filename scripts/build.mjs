// npm run build [web] [android] [ios]: bundles the app into dist/. Without a name it builds all three.
import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { compileEarly } from './compileEarly.mjs';
import { compressFiles } from './compressFiles.mjs';
import { exportApp } from './exportApp.mjs';
import { installMissing, root } from './install.mjs';
import { deferSharedParts } from './sharedParts.mjs';

const platforms = ['web', 'android', 'ios'];
const sources = [
  'src',
  'public',
  'assets',
  'index.ts',
  'package.json',
  'tsconfig.json',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/compileEarly.mjs',
  'scripts/compressFiles.mjs',
  'scripts/exportApp.mjs',
  'scripts/sharedParts.mjs',
];

const isOwnProgram = process.argv[1] === fileURLToPath(import.meta.url);

/** Other programs build the app for the stand-in server. Only `npm run build` writes into dist/. */
const folder = join(root, isOwnProgram ? 'dist' : '.cache/built');

const stampOf = (platform) => join(folder, `${platform}.stamp`);

/** A hash of all files in the bundle. */
function sourceStamp() {
  const hash = createHash('sha256');
  const add = (path) => {
    const file = join(root, path);
    if (!existsSync(file)) return;
    const about = statSync(file);
    if (about.isDirectory()) {
      for (const name of readdirSync(file).sort()) add(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) hash.update(`${path} ${about.size} ${about.mtimeMs}\n`);
  };
  sources.forEach(add);
  return hash.digest('hex');
}

export const isBuilt = (platform) =>
  existsSync(stampOf(platform)) && readFileSync(stampOf(platform), 'utf8') === sourceStamp();

/** Bundles the app for one platform. Resolves, or rejects, with the output of the bundler. */
export async function build(platform) {
  const stamp = sourceStamp();
  const target = join(folder, platform);
  const fresh = `${target}.new`;
  const printed = await exportApp({ platform, output: fresh });
  if (platform === 'web') {
    deferSharedParts(fresh);
    compileEarly(fresh);
    await compressFiles(fresh);
  }
  rmSync(target, { recursive: true, force: true });
  cpSync(fresh, target, { recursive: true });
  rmSync(fresh, { recursive: true, force: true });
  writeFileSync(stampOf(platform), stamp);
  return printed;
}

if (isOwnProgram) {
  installMissing();
  const wanted = process.argv.slice(2);
  for (const platform of wanted.length > 0 ? wanted : platforms) {
    if (!platforms.includes(platform)) throw new Error(`Unknown platform ${platform}`);
    console.log(`Bundling for ${platform} …`);
    await build(platform).catch((error) => {
      console.error(error.message);
      process.exit(1);
    });
    console.log(`dist/${platform}`);
  }
}
